import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../common/components/text/typography';
import { formatCalendar } from '../../ground/dates';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { LifeRecord } from '../tags/LifeRecord';

interface SelectedReadingProps {
  record: ResultDataRecord;
  timeFormat?: string;
  /** Its values. */
  children: ReactNode;
}

/** The reading that is selected in a chart, and what mattered then. */
export const SelectedReading = observer(function SelectedReading({ record, timeFormat, children }: SelectedReadingProps) {
  return (
    <View style={styles.reading}>
      <BodyTextV2 color="gray70">{timeFormat ? dayjs(record.at).format(timeFormat) : formatCalendar(record.at)}</BodyTextV2>
      {children}
      <LifeRecord record={record} />
    </View>
  );
});

const styles = StyleSheet.create({ reading: { paddingHorizontal: 16, paddingTop: 16, gap: 12 } });
