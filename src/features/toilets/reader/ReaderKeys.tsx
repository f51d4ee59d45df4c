import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { chooseTestItems } from './chooseTestItems';
import type { ReaderPartProps } from './ReaderPart';
import { TestItemsStrip } from './TestItemsStrip';

const WIDE_KEYS = [IconNames.REMOTE_KEY_LEFT_VA, IconNames.REMOTE_KEY_RIGHT_VA];
const ROUND_KEYS = [IconNames.REMOTE_KEY_LEFT_VB, IconNames.REMOTE_KEY_RIGHT_VB];

/** The two keys, which each start the tests of one person. */
export function ReaderKeys(props: ReaderPartProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.section}>
      <View style={styles.heading}>
        <Icon icon={IconNames.KEY_TIPS} size={20} />
        <Title3TextV2 accessibilityRole="header">快捷启动按键</Title3TextV2>
      </View>
      <Footnote1TextV2 color="gray50">快捷启动按键存在误触风险，请尽量使用手机启动</Footnote1TextV2>
      <View style={styles.keys}>
        <ReaderKey {...props} index={1} />
        <View style={[styles.line, { backgroundColor: colors.lineGray }]} />
        <ReaderKey {...props} index={2} />
      </View>
    </View>
  );
}

function ReaderKey({ device, reader, run, index }: ReaderPartProps & { index: 1 | 2 }) {
  const key = reader.keys.find((key) => key.index === index);
  const isOwn = key?.uid === device.session.uid;
  const icons = reader.model === 'toilet-controller-vB' ? ROUND_KEYS : WIDE_KEYS;

  async function bind() {
    const items = await chooseTestItems(device);
    if (items) await run(() => device.bindRemoteControllerKey(index, items), '绑定失败');
  }
  async function update() {
    const items = await chooseTestItems(device, key?.test_items);
    if (items) await run(() => device.updateRemoteControllerKey(index, items), '修改失败');
  }
  async function unbind() {
    const answer = await Dialog.confirm({ message: `是否不再使用按键${index}开启检测` });
    if (answer === 'confirm') await run(() => device.unbindRemoteControllerKey(index), '解除绑定失败');
  }

  return (
    <View role="group" aria-label={`按键 ${index}`} style={styles.key}>
      <Icon icon={icons[index - 1]!} size={48} color="gray70" />
      <BodyTextV2>按键 {index}</BodyTextV2>
      {!key && <KeyButton title="绑定" onPress={bind} />}
      {key && (isOwn ? <KeyButton title="解绑" onPress={unbind} /> : <KeyButton title="已被绑定" />)}
      {isOwn && <TestItemsStrip items={key?.test_items} onPress={() => void update()} />}
    </View>
  );
}

/** Without something to do it is disabled. */
function KeyButton({ title, onPress }: { title: string; onPress?: () => Promise<void> }) {
  const { colors } = useTheme();
  const ink = onPress ? colors.main : colors.gray35;
  return (
    <Button disabled={!onPress} hitSlop={8} style={[styles.button, { borderColor: ink }]} onPress={() => void onPress?.()}>
      <BodyTextV2 color={ink}>{title}</BodyTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  section: { gap: 4, padding: 16, backgroundColor: 'white' },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  keys: { flexDirection: 'row', marginTop: 16 },
  line: { width: StyleSheet.hairlineWidth },
  key: { flex: 1, alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  button: { minHeight: 36, marginTop: 4, paddingHorizontal: 20, borderWidth: 1, borderRadius: 18 },
});
