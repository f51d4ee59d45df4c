import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { inToast } from '../../../common/components/dialogs/runUnderHud';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { day } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import type { DataAdapter, DataRecord } from '../../../health_data/collectors';
import { ensureManager } from '../../../health_data/ensureManager';
import { useNewReadingId } from '../../../health_data/useNewReadingId';
import { useTellOnceLeft } from '../../../health_data/useTellOnceLeft';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';
import { useSaving } from '../../../navigation/useSaving';
import type { RecordSubmission } from '../pannels/RecordsPannelModel';
import { RECORD_TYPE } from '../recordTypes';
import { DrinkingRecordForm } from './DrinkingRecordForm';
import { MeasuredRecordForm } from './MeasuredRecordForm';
import { MedicineRecordForm } from './MedicineRecordForm';
import { DAYS_BACK } from './TimeRow';

type AddRecordProps = FromAppContext<'healthDataManager'> & ScreenProps<'AddRecord'>;

/** Adds, corrects or deletes a record that people write down themselves. */
function AddRecord(props: AddRecordProps) {
  const { colors } = useTheme();
  const { id = 'drinking' } = props.route.params ?? {};
  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      {(id === 'drinking' || id === 'medical') && <TakenRecord key={id} {...props} id={id} />}
      {(id === 'weight' || id === 'blood_pressure') && <MeasuredRecord key={id} {...props} id={id} />}
    </View>
  );
}

export default ensureManager(AddRecord, { dark: true });

/** A drink or a medicine. */
function TakenRecord({ id, ...props }: AddRecordProps & { id: 'drinking' | 'medical' }) {
  const pannelId = RECORD_TYPE[id].modelId;
  const model = props.healthDataManager.getPannelModel(pannelId)!;
  const options = useOptions(model.session, id);
  const { hud, record, startAt, save } = useRecord(props, pannelId, model, (record, written: RecordSubmission) =>
    model.correct(record, written),
  );

  const Form = id === 'drinking' ? DrinkingRecordForm : MedicineRecordForm;
  return (
    <>
      <Hud ref={hud} />
      <Form key={record?.id} options={options} details={record} startAt={startAt} onSubmit={save} />
    </>
  );
}

/** Values that somebody read from a scale or a meter. */
function MeasuredRecord({ id, ...props }: AddRecordProps & { id: 'weight' | 'blood_pressure' }) {
  const pannelId = RECORD_TYPE[id].modelId;
  const model = props.healthDataManager.getPannelModel(pannelId)!;
  const { hud, record, startAt, save } = useRecord(props, pannelId, model, (record, written) => record.correct(written));

  return (
    <>
      <Hud ref={hud} />
      <MeasuredRecordForm key={record?.id} id={id} details={record} startAt={startAt} onSubmit={save} />
    </>
  );
}

/** The record that the screen was opened with, with "删除" in the header, and how to save what its form says, or a new one. */
function useRecord<Written extends object, Item extends DataRecord>(
  { healthDataManager, ...screen }: AddRecordProps,
  pannelId: string,
  model: { dataAdapter: DataAdapter<Item>; remove: (id: string) => Promise<void> },
  correct: (record: Item, written: Written) => Promise<unknown>,
) {
  const { unsentReadings } = healthDataManager;
  const { isEdit, details, date } = screen.route.params ?? {};
  const record = isEdit && model.dataAdapter.isAdapterRecord(details) ? details : undefined;
  const newId = useNewReadingId(healthDataManager);
  const saving = useSaving(screen, inToast('操作失败'));
  const tellOnceLeft = useTellOnceLeft(healthDataManager);

  const change = (work: () => Promise<unknown>) => unsentReadings.change(record!, work).catch(tellOnceLeft);
  const remove = () => void saving.remove(() => change(() => model.remove(record!.id)));
  useHeaderButton(screen.navigation, record && '删除', remove, { color: 'white' });

  const save = (written: Written) =>
    void saving.save(() =>
      record ? change(() => correct(record, written)) : unsentReadings.add({ id: newId, pannelId, written }),
    );
  return { hud: saving.hud, record, startAt: record?.at ?? timeOn(date), save };
}

/** What the server offers to choose from; nothing while it loads. Without it, the forms do with what they know. */
function useOptions(session: Session, id: 'drinking' | 'medical') {
  const options = useLoadable(
    async () => (await session.requestHealthCenterApi<unknown[]>(`/records/${id}/options`, forList())) ?? [],
  );
  return options.state === 'failed' ? [] : (options.value ?? undefined);
}

/** This hour of an earlier day, as far back as people may write something down; nothing for any other. */
function timeOn(date: unknown) {
  const chosen = day(date);
  if (!chosen) return undefined;
  const now = clock.dayjs();
  const at = dayjs(chosen).hour(now.hour()).minute(now.minute());
  return at.isBefore(now, 'day') && now.diff(at, 'day') <= DAYS_BACK ? at.valueOf() : undefined;
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
