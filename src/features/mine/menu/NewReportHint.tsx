import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { TimeSeriesDataCollector } from '../../../health_data/collectors';
import { useRecordPages } from '../../../health_data/lists/useRecordPages';
import type { Navigation } from '../../../navigation/routeTypes';
import type { TestReportPannelModel } from '../../urinalysis/results/reports/TestReportPannelModel';

interface NewReportHintProps {
  model: TestReportPannelModel;
  navigation: Navigation;
}

/** Leads to the newest report until it has been read. */
export const NewReportHint = observer(function NewReportHint({ model, navigation }: NewReportHintProps) {
  const { colors } = useTheme();
  const { collector } = useRecordPages(() => new TimeSeriesDataCollector(model.dataAdapter, { fulfil: 'week' }));
  const report = collector.records.at(-1);
  if (!report?.isNew) return null;
  return (
    <Button
      style={[styles.hint, { borderTopColor: colors.white10 }]}
      onPress={() => navigation.navigate('UrinalysisReport', { title: report.title ?? '', reportId: report.id })}
    >
      <BodyTextV2 color="white75">
        有新的报告未读，<BodyTextV2 color="main">点击查看</BodyTextV2>
      </BodyTextV2>
    </Button>
  );
});

const styles = StyleSheet.create({
  hint: { minHeight: 48, marginHorizontal: 16, paddingVertical: 8, borderTopWidth: StyleSheet.hairlineWidth },
});
