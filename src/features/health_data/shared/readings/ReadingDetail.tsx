/*
 * Draws a chart of readings with the details of the selected one below it, and offers ways to add,
 * correct and list readings. The chart reports its selection through onSelect, and that record
 * fills the lower part. A new reading comes back from the input form to createRecord, which stores
 * it, notifies the model and passes its id to the chart as firstId. A correction takes another
 * path: the form's result goes straight to the selected record.
 */
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState, type ComponentProps, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/Icon';
import { SafeScrollView } from '../../../../common/components/SafeLists';
import { DataText, DataUnitText, Footnote1TextV2, HeadTextV2, Title2TextV2 } from '../../../../common/components/typography';
import { NavigationIconButton } from '../../../../navigation/headerButtons';
import type { Navigation } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import type { ResultDataPannelModel } from '../../pannels/ResultDataPannelModel';
import type { ResultDataDocument } from '../../result_data/ResultDataDocument';
import type { ResultDataRecord } from '../../result_data/ResultDataRecord';
import { ReadingChart } from './ReadingChart';
import type { ReadingInputParams } from './ReadingForm';
import { isNormalReading } from './readingFacts';
import { SelectedReading } from './SelectedReading';
import { useReadingSeries } from './useReadingSeries';

type ChartProps = ComponentProps<typeof ReadingChart>;

/**
 * The picked props are those that pass untouched to ReadingChart through the rest object, so a new
 * chart setting needs its name here and nothing more. Each norm serves as its own React key, so
 * the texts must differ from one another.
 */
interface ReadingDetailProps extends Pick<ChartProps, 'series' | 'valueRange' | 'yLabels' | 'yGrids' | 'tintColor'> {
  model: ResultDataPannelModel;
  navigation: Navigation;
  title: string;
  unit: string;
  /**
   * Its result is shown as it is and also read aloud in the label of the edit button, so it has to
   * be finished text without the unit.
   */
  valueOf: (record: ResultDataRecord) => string;
  /** What is normal, in words. */
  norms: readonly string[];
  openInput: (params: ReadingInputParams) => void;
  openHistory: () => void;
  /** What chooses the series. */
  children?: ReactNode;
}

/** The screen of a kind of reading that people type in: a chart, and the reading that is selected in it. */
export const ReadingDetail = observer(function ReadingDetail({
  model,
  navigation,
  title,
  unit,
  valueOf,
  norms,
  openInput,
  openHistory,
  children,
  ...chart
}: ReadingDetailProps) {
  const scrollProps = useHeaderScroll(navigation);
  const readings = useReadingSeries(model.dataAdapter);
  // Stays null until the chart selects a record, and the whole lower part is left out until then.
  const [selected, setSelected] = useState<ResultDataRecord | null>(null);
  const [createdId, setCreatedId] = useState<string>();

  // The write is awaited first, so when it fails the model hears nothing, createdId keeps its
  // value, and the rejection reaches whoever called onFinish.
  const createRecord: ReadingInputParams['onFinish'] = async (written) => {
    const json = written as ResultDataDocument; // a new one is whole
    await model.writer.create(json);
    model.notifyUpdate(json);
    // Set before older records are asked for, so the chart may learn of an id that is not loaded
    // yet. The start_time is multiplied by 1000 for loadOlder: 1700000000 becomes 1700000000000.
    setCreatedId(json._id);
    // One of long ago lies before all that is loaded.
    if (!readings.collector.records.some(({ id }) => id === json._id)) void readings.loadOlder(json.start_time * 1000);
  };

  // Sets the header before the screen is painted, so the buttons do not pop in late. It runs again
  // only for another navigation object, so the buttons keep the functions of the render in which
  // it ran.
  useLayoutEffect(() => {
    const add = () => openInput({ onFinish: createRecord });
    navigation.setOptions({ headerRight: () => <HeaderButtons onAdd={add} onOpenHistory={openHistory} /> });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the first of these functions do as well as the latest
  }, [navigation]);

  // The text for no data waits for ready, since an empty list before that only means that loading
  // has not finished.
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
        <SelectedReading record={selected} tintColor={chart.tintColor}>
          <View style={styles.row}>
            <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
            <Value
              text={valueOf(selected)}
              unit={unit}
              isNormal={isNormalReading(selected)}
              onPress={() => openInput({ record: selected, onFinish: (json) => selected.correct(json) })}
            />
          </View>
          <View>
            {norms.map((norm) => (
              <Footnote1TextV2 key={norm} color="gray70">
                {norm}
              </Footnote1TextV2>
            ))}
          </View>
        </SelectedReading>
      )}
    </SafeScrollView>
  );
});

const HeaderButtons = ({ onAdd, onOpenHistory }: { onAdd: () => void; onOpenHistory: () => void }) => (
  <View style={styles.row}>
    <NavigationIconButton icon={IconNames.ADD} accessibilityLabel="添加" onPress={onAdd} />
    <NavigationIconButton right icon={IconNames.HISTORY} accessibilityLabel="历史" onPress={onOpenHistory} />
  </View>
);

interface ValueProps {
  text: string;
  unit: string;
  isNormal: boolean;
  /** Lets people correct it. */
  onPress: () => void;
}

/**
 * The whole value is one button, so its label joins number, unit and action: with "5.6" and
 * "mmol/L" it reads "5.6 mmol/L，修改". The icon is small, and hitSlop widens the touch area by 8 on
 * each side.
 */
function Value({ text, unit, isNormal, onPress }: ValueProps) {
  const color = isNormal ? 'gray' : 'alert';
  return (
    <Button accessibilityLabel={`${text} ${unit}，修改`} hitSlop={8} style={styles.value} onPress={onPress}>
      <DataText color={color}>{text}</DataText>
      <DataUnitText color={color}>{unit}</DataUnitText>
      <Icon icon={IconNames.EDIT} size={16} color="gray50" />
    </Button>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingBottom: 48 },
  row: { flexDirection: 'row', alignItems: 'center' },
  title: { flex: 1 },
  nothing: { marginTop: 16, textAlign: 'center' },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
