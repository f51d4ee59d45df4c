import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconNames } from '../../common/components/icons/Icon';
import { SafeScrollView } from '../../common/components/lists/SafeScrollView';
import { HeadTextV2 } from '../../common/components/text/typography';
import { NavigationIconButton } from '../../navigation/headerButtons';
import type { Navigation } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';
import type { ResultDataPannelModel } from '../pannels/ResultDataPannelModel';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { ReadingChart } from './ReadingChart';
import type { WrittenReading } from './ReadingForm';
import { SelectedReading } from './SelectedReading';
import { useReadingSeries } from './useReadingSeries';

type ChartProps = ComponentProps<typeof ReadingChart>;

/** Shows a reading that was just created. */
export type ShowCreated = (written: WrittenReading) => void;

interface ReadingDetailProps extends Pick<ChartProps, 'series' | 'valueRange' | 'yLabels' | 'yGrids' | 'tintColor'> {
  model: ResultDataPannelModel;
  navigation: Navigation;
  /** Opens the form for a new one. */
  openForm: (showCreated: ShowCreated) => void;
  openHistory?: () => void;
  renderReading: (record: ResultDataRecord) => ReactNode;
  /** Of the selected reading; by day as in a calendar unless given. */
  timeFormat?: string;
  /** What chooses the series. */
  children?: ReactNode;
}

/** The screen of a kind of reading that people type in: a chart, and the reading that is selected in it. */
export const ReadingDetail = observer(function ReadingDetail({
  model,
  navigation,
  openForm,
  openHistory,
  renderReading,
  timeFormat,
  children,
  ...chart
}: ReadingDetailProps) {
  const scrollProps = useHeaderScroll(navigation);
  const readings = useReadingSeries(model.dataAdapter);
  const [selected, setSelected] = useState<ResultDataRecord | null>(null);
  const [createdId, setCreatedId] = useState<string>();

  const showCreated: ShowCreated = ({ _id, start_time }) => {
    setCreatedId(_id);
    // One of long ago lies before all that is loaded.
    if (!readings.collector.records.some(({ id }) => id === _id)) void readings.loadOlder(start_time! * 1000);
  };

  useLayoutEffect(() => {
    const add = () => openForm(showCreated);
    navigation.setOptions({ headerRight: () => <HeaderButtons onAdd={add} onOpenHistory={openHistory} /> });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the first of these functions do as well as the latest
  }, [navigation]);

  return (
    <SafeScrollView {...scrollProps} style={styles.screen} contentContainerStyle={styles.content}>
      <ReadingChart {...chart} readings={readings} firstId={createdId} onSelect={setSelected}>
        {children}
      </ReadingChart>
      {readings.collector.ready && !readings.collector.records.length && (
        <HeadTextV2 color="gray50" style={styles.nothing}>
          当前无数据
        </HeadTextV2>
      )}
      {selected && (
        <SelectedReading record={selected} timeFormat={timeFormat}>
          {renderReading(selected)}
        </SelectedReading>
      )}
    </SafeScrollView>
  );
});

const HeaderButtons = ({ onAdd, onOpenHistory }: { onAdd: () => void; onOpenHistory?: () => void }) => (
  <View style={styles.buttons}>
    <NavigationIconButton right={!onOpenHistory} icon={IconNames.ADD} accessibilityLabel="添加" onPress={onAdd} />
    {onOpenHistory && <NavigationIconButton right icon={IconNames.HISTORY} accessibilityLabel="历史" onPress={onOpenHistory} />}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingBottom: 48 },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  nothing: { marginTop: 16, textAlign: 'center' },
});
