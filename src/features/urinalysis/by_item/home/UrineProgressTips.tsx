import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/Icon';
import type { ColorName } from '../../../../common/components/theme';
import { BodyTextV2, Title1TextV2 } from '../../../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { urineTestItem } from '../../../toilets/toiletRecords';
import { urineReportOf } from '../urineReport';

const tipColors: Readonly<Record<string, ColorName | undefined>> = { alert: 'alert', warn: 'warn' };

/** What the server says of the urinalysis that runs now. */
export const UrineProgressTips = withAppContext(['channels'])(function UrineProgressTips({
  channels,
}: FromAppContext<'channels'>) {
  const navigation = useNavigation<Navigation>();
  const report = urineReportOf(channels);
  if (!report) return null;

  const { message, forward, procs = [] } = report;
  const tips = [report.tips ?? []]
    .flat()
    .map((tip) => (typeof tip === 'string' ? { text: tip, color: undefined } : tip))
    .filter(({ text }) => text);
  const { test_item_info, action_id: actionId } = procs.at(-1) ?? {};
  const openProgress = () =>
    navigation.navigate('ToiletUrinalysisProgress', { urineItem: urineTestItem(test_item_info) ?? false, actionId });

  return (
    <View accessibilityLiveRegion="polite" style={styles.tips}>
      <Title1TextV2>{message}</Title1TextV2>
      <View style={styles.line}>
        {tips.map(({ text, color = '' }, index) => (
          <BodyTextV2 key={index} color={tipColors[color] ?? 'gray70'}>
            {text}
          </BodyTextV2>
        ))}
        {forward === 'latest_urine_progress' && (
          <>
            {tips.length > 0 && <BodyTextV2 color="gray70">，</BodyTextV2>}
            <Button accessibilityRole="link" style={styles.details} onPress={openProgress}>
              <BodyTextV2 color="main">查看详情</BodyTextV2>
              <Icon icon={IconNames.FORWARD} size={12} color="main" />
            </Button>
          </>
        )}
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  tips: { marginHorizontal: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  details: { flexDirection: 'row', minHeight: 44, marginVertical: -8 },
});
