/*
 * Lists the examples in one scrolling page, each under its title. The Hud stands outside the
 * scroll view, so it does not move with the content, and its ref goes to every example. Titles
 * serve as keys and must differ.
 */
import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Hud } from '../../common/components/dialogs/Hud';
import { Title2Text } from '../../common/components/text/typography';
import { examples } from './examples';

/** Every piece of the kit in each of its states, for developers and browser tests. */
function KitExamples() {
  // Null until the Hud has mounted, so examples must read it when pressed, not while they render.
  const hud = useRef<Hud>(null);
  return (
    <View style={styles.screen}>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        {examples.map(({ title, Examples }) => (
          <View key={title} style={styles.piece}>
            <Title2Text style={styles.title}>{title}</Title2Text>
            <View style={styles.states}>
              <Examples hud={hud} />
            </View>
          </View>
        ))}
      </ScrollView>
    </View>
  );
}

export default KitExamples;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { padding: 16 },
  piece: { marginBottom: 24 },
  title: { marginBottom: 12 },
  states: { flexDirection: 'row', flexWrap: 'wrap' },
});
