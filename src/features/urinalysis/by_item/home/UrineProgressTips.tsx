import { useNavigation } from '@react-navigation/native';
import { useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title1TextV2 } from '../../../../common/components/text/typography';
import type { ColorName } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { urineTestItem } from '../../../toilets/toiletRecords';
import { urineReportOf } from '../urineReport';

const tipColors: Readonly<Record<string, ColorName | undefined>> = { alert: 'alert', warn: 'warn' };

/** What the server says of the urinalysis that runs now. */
export const UrineProgressTips = withAppContext(['channels', 'healthDataManager'])(function UrineProgressTips({
  channels,
  healthDataManager,
}: FromAppContext<'channels' | 'healthDataManager'>) {
  const navigation = useNavigation<Navigation>();
  const report = urineReportOf(channels);
  const { test_item_info, action_id: actionId } = report?.procs?.at(-1) ?? {};
  const reportBefore = useMemo(
    () => healthDataManager.getPannelModel('toilet_urinalysis_report')?.latestRecord?.id ?? null,
    // The report of this test can arrive while the test still seems to run.
    // eslint-disable-next-line react-hooks/exhaustive-deps
    [actionId],
  );
  if (!report) return null;

  const { message, forward } = report;
  const tips = [report.tips ?? []]
    .flat()
    .map((tip) => (typeof tip === 'string' ? { text: tip, color: undefined } : tip))
    .filter(({ text }) => text);
  const openProgress = () =>
    navigation.navigate('ToiletUrinalysisProgress', {
      urineItem: urineTestItem(test_item_info) ?? false,
      actionId,
      reportBefore,
    });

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
