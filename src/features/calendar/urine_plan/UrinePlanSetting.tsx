import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { SwitchButton } from '../../../common/components/controls/SwitchButton';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { CaptionTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { flag, recordOf } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { LAST_WEEK_KEY } from './closePlan';
import { tellOutcome } from './tellOutcome';

const readSettings = recordOf({}, { notify_enabled: flag });
const reminders = ['晨尿提醒时间', '随机尿提醒时间'];

/** Reminders of the planned tests, and the way out of the plan. */
function UrinePlanSetting({ navigation, userSpace }: ScreenProps<'UrinePlanSetting'> & FromAppContext<'userSpace'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const hud = useRef<Hud>(null);
  /** As it was set here. The note can lag behind, or not load again. */
  const [wanted, setWanted] = useState<boolean | null>(null);
  const { urinePlanManager: manager, session } = userSpace;
  const settings = manager.urinePlan?.entries.find(({ sectionName }) => sectionName === 'settings');
  const isOn = wanted ?? readSettings(settings?.json)?.notify_enabled ?? false;

  async function setNotify(notify_enabled: boolean) {
    const isDone = await runUnderHud(hud, () => {
      setWanted(notify_enabled);
      return manager.updateUrinePlan({ notify_enabled });
    });
    if (isDone === false) setWanted(wanted);
  }

  async function quitePlan() {
    const answer = await Dialog.confirm({ title: '退出计划后将无法收到检测提醒，确定要退出吗?', confirmText: '确定' });
    if (answer !== 'confirm') return;
    const ending = manager.cancelUrinePlanNote().then(() => setWanted(null));
    void tellOutcome(ending, session, '已退出计划');
    await session.kvStore.removeItem(LAST_WEEK_KEY);
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <LoadGuard state={manager.state} onRetry={manager.queryUrinePlan}>
        <ScrollView {...scrollProps} contentContainerStyle={styles.content}>
          <CaptionTextV2 color="gray50">推荐检测提醒</CaptionTextV2>
          <View style={styles.card}>
            <View style={styles.row}>
              <Title3TextV2 style={styles.text}>检测提醒系统通知</Title3TextV2>
              <SwitchButton accessibilityLabel="检测提醒系统通知" value={isOn} onValueChange={(value) => void setNotify(value)} />
            </View>
            {isOn &&
              reminders.map((text) => (
                <View key={text} style={[styles.row, styles.lined, { borderColor: colors.lineGray }]}>
                  <Title3TextV2 style={styles.text}>{text}</Title3TextV2>
                </View>
              ))}
          </View>
          <Button style={styles.quit} onPress={() => void quitePlan()}>
            <Title2TextV2 color="alert">退出计划</Title2TextV2>
          </Button>
        </ScrollView>
      </LoadGuard>
    </View>
  );
}

export default withAppContext(['userSpace'])(UrinePlanSetting);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, gap: 8, padding: 16 },
  card: { paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 56 },
  lined: { borderTopWidth: StyleSheet.hairlineWidth },
  text: { flex: 1 },
  quit: { minHeight: 56, marginTop: 'auto', borderRadius: 16, backgroundColor: 'white' },
});
