import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { BodyTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';
import type { RecordTypeConfig } from '../RecordTypeConfig';

const PICTURE = (120 / 375) * DeviceWidth;
/** "跟踪", "管理" and the like. */
const VERB = 2;

/** What a kind of record is good for, with its picture. */
export function RecordTile({ type, onPress }: { type: RecordTypeConfig; onPress: () => void }) {
  const { colors } = useTheme();
  const { listTitle, listSubtitle, listPic } = type;
  return (
    <Button activeOpacity={0.7} style={[styles.tile, { backgroundColor: colors.white10 }]} onPress={onPress}>
      <View style={styles.texts}>
        <Title1TextV2 numberOfLines={1} color="white">
          {listTitle.slice(0, VERB)}
          <Title1TextV2 color="green">{listTitle.slice(VERB)}</Title1TextV2>
        </Title1TextV2>
        <BodyTextV2 color="white75">{listSubtitle}</BodyTextV2>
      </View>
      <View style={styles.picture}>
        <Drawing body={listPic} viewBox="0 0 120 120" />
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  tile: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'space-between', borderRadius: 16, overflow: 'hidden' },
  texts: { flex: 1, gap: 10, paddingLeft: 16, paddingVertical: 20 },
  picture: { width: PICTURE, height: PICTURE },
});
