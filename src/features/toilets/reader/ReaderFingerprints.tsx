import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import { whenInFront } from '../../../navigation/whenInFront';
import { DeviceSettingRows } from '../shared/DeviceSettingRow';
import { chooseTestItems } from './chooseTestItems';
import type { ReaderPartProps } from './ReaderPart';
import { TestItemsStrip } from './TestItemsStrip';

type Fingerprint = ReaderPartProps['reader']['fingerprints'][number];

/** The person's own fingers. */
export function ReaderFingerprints({ device, reader, run, navigation }: ReaderPartProps & { navigation: Navigation }) {
  async function add() {
    const testItems = await chooseTestItems(device);
    if (testItems) whenInFront(navigation, () => navigation.navigate('FingerprintRegister', { device, testItems }));
  }
  async function update({ id, test_items }: Fingerprint) {
    const items = await chooseTestItems(device, test_items);
    if (items) await run(() => device.updateFingerprint(id, items), '修改失败');
  }
  async function remove({ id, title = '' }: Fingerprint) {
    const answer = await Dialog.confirm({ title: '删除指纹', message: `确认删除“${title}”` });
    if (answer === 'confirm') await run(() => device.removeFingerprint(id), '删除失败');
  }

  return (
    <View style={styles.section}>
      <DeviceSettingRows>
        {reader.fingerprintsForUser(device.session.uid).map((finger) => (
          <View key={finger.id} style={styles.row}>
            <View style={styles.finger}>
              <Title3TextV2>{finger.title}</Title3TextV2>
              <TestItemsStrip items={finger.test_items} onPress={() => void update(finger)} />
            </View>
            <Button style={styles.end} onPress={() => void remove(finger)}>
              {!finger.ready && (
                <Footnote1TextV2 color="gray50" style={styles.syncing}>
                  正在同步到马桶
                </Footnote1TextV2>
              )}
              <Icon icon={IconNames.DELETE} size={16} color="gray50" accessibilityLabel="删除指纹" />
            </Button>
          </View>
        ))}
        <Button style={[styles.row, styles.add]} onPress={() => void add()}>
          <Icon icon={IconNames.ADD} size={20} color="main" />
          <BodyTextV2 color="main">添加指纹</BodyTextV2>
        </Button>
      </DeviceSettingRows>
    </View>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 16, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 64, paddingVertical: 12 },
  /** What the finger starts stands below its name where it does not fit beside it. */
  finger: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  end: { flexDirection: 'row', justifyContent: 'flex-end', gap: 6, maxWidth: '35%', minWidth: 44, minHeight: 44 },
  syncing: { flexShrink: 1, textAlign: 'right' },
  add: { justifyContent: 'center', gap: 6 },
});
