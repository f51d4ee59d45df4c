import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { Hud } from '../../common/components/dialogs/Hud';
import { HeadTextV2 } from '../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { Navigation } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';
import { useSaving } from '../../navigation/useSaving';
import { FormScrollView } from '../../platform/views/FormScrollView';
import type { ResultDataDocument, ResultEntry, ResultTag } from '../result_data/ResultDataDocument';
import { ResultDataRecord } from '../result_data/ResultDataRecord';
import { HealthTagsPicker } from '../tags/HealthTagsPicker';
import { useNewReadingId } from '../useNewReadingId';
import { useTellOnceLeft } from '../useTellOnceLeft';
import { MeasuredAt } from './MeasuredAt';
import { useEnteredAt } from './useEnteredAt';

/** A new reading whole, or the changed fields of one. */
export type WrittenReading = Pick<ResultDataDocument, '_id' | 'entries' | 'tags'> & Partial<ResultDataDocument>;

/** What the form of a reading is opened with. */
export interface ReadingInputParams {
  /** Saves what the form has made. The form waits for it. */
  onFinish: (json: WrittenReading) => Promise<unknown>;
  /** The reading to correct; none for a new one. */
  record?: ResultDataRecord;
}

interface ReadingFormProps extends FromAppContext<'healthDataManager'> {
  navigation: Navigation;
  /** The form's own. A link can open it with any JSON in the place of `ReadingInputParams`. */
  route: { key: string; params?: { record?: unknown; onFinish?: unknown } };
  /** Saves the reading where whoever opened the form does not. */
  onFinish?: ReadingInputParams['onFinish'];
  /** Called once the form is closed after saving. */
  onGoBack?: () => void;
  /** Of a new document. */
  title?: string;
  category: string;
  /** The measured values, or null as long as they cannot be saved. */
  entries: ResultEntry[] | null;
  /** The fields for them. */
  children: ReactNode;
}

export const readingToCorrect = ({ params }: ReadingFormProps['route']) =>
  params?.record instanceof ResultDataRecord ? params.record : undefined;

/** The form around the values of a reading: when it was measured, what mattered then, and saving it. */
export const ReadingForm = withAppContext(['healthDataManager'])(function ReadingForm({
  healthDataManager,
  navigation,
  route,
  entries,
  children,
  ...props
}: ReadingFormProps) {
  const record = readingToCorrect(route);
  const scrollProps = useHeaderScroll(navigation);
  const { hud, save } = useSaving({ navigation, route }, '保存失败');
  const newId = useNewReadingId(healthDataManager);
  const tellOnceLeft = useTellOnceLeft(healthDataManager);
  const isComplete = entries !== null;
  const [at, setAt] = useEnteredAt(isComplete, record?.at);
  /** None for those that the reading to correct has: they can change while the form is open. */
  const tags = useRef<ResultTag[] | undefined>(record ? undefined : []);

  async function finish() {
    const { onFinish = route.params?.onFinish, title, category } = props;
    if (typeof onFinish !== 'function') throw new Error("onFinish does't exist");
    const json: WrittenReading = { _id: record?.id ?? newId, entries: entries!, tags: tags.current };
    if (record) return healthDataManager.unsentReadings.change(record, () => onFinish(json)).catch(tellOnceLeft);
    const time = Math.floor(at.getTime() / 1000);
    return onFinish({ ...json, start_time: time, end_time: time, title, category });
  }

  async function submit() {
    if (await save(finish)) props.onGoBack?.();
  }

  return (
    <View style={styles.screen}>
      <Hud ref={hud} />
      <FormScrollView {...scrollProps} contentContainerStyle={styles.content}>
        <MeasuredAt at={at} isFixed={Boolean(record)} onChange={setAt} />
        <View style={styles.values}>{children}</View>
        <HeadTextV2 color="gray70" style={styles.label}>
          生活记录
        </HeadTextV2>
        <HealthTagsPicker
          healthTagsSelected={record?.healthTags.map((tag) => tag.id)}
          remark={record?.healthComment?.value}
          onChange={(chosen) => (tags.current = chosen)}
        />
        <MainButton title="完成记录" disabled={!isComplete} style={styles.finish} onPress={() => void submit()} />
      </FormScrollView>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingBottom: 32 },
  values: { paddingHorizontal: 24, paddingBottom: 16, gap: 12 },
  label: { paddingHorizontal: 24 },
  finish: { marginHorizontal: 24 },
});
