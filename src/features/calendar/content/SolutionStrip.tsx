import { ScrollView, StyleSheet, View } from 'react-native';

import { Title4TextV2 } from '../../../common/components/text/typography';
import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import { Calendar_Solution, type Solution } from './solutions';

/** Pictures of what people can eat, drink or do. An id that the app does not know has none. */
export const SolutionStrip = ({ ids }: { ids: readonly string[] }) => (
  <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.strip}>
    {ids.map((id) => Calendar_Solution[id] && <SolutionPicture key={id} {...Calendar_Solution[id]} />)}
  </ScrollView>
);

const SolutionPicture = ({ name, hue, main, companion }: Solution) => (
  <View style={[styles.picture, { backgroundColor: `hsl(${hue}, 65%, 94%)` }]}>
    <View style={styles.drawing}>
      <Drawing
        viewBox="0 0 120 130"
        body={`<circle cx="60" cy="68" r="48" fill="#fff" fill-opacity=".7"/>${moved(24, 32, 2.25, main.body)}${companion ? moved(78, 84, 1.1, companion.body) : ''}`}
      />
    </View>
    <Title4TextV2 numberOfLines={2} style={styles.name}>
      {name}
    </Title4TextV2>
  </View>
);

const styles = StyleSheet.create({
  strip: { gap: 12, paddingHorizontal: 16 },
  picture: { width: 120, height: 190, paddingBottom: 8, borderRadius: 16 },
  drawing: { height: 130 },
  name: { flex: 1, textAlign: 'center', textAlignVertical: 'center', paddingHorizontal: 6 },
});
