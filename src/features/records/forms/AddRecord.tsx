import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import type { DataRecord } from '../../../health_data/collectors';
import { ensureManager } from '../../../health_data/ensureManager';
import type { UnsentReadings } from '../../../health_data/UnsentReadings';
import { useNewReadingId } from '../../../health_data/useNewReadingId';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';
import { useSaving } from '../../../navigation/useSaving';
import { RECORD_TYPE } from '../recordTypes';
import { DrinkingRecordForm } from './DrinkingRecordForm';
import { MeasuredRecordForm } from './MeasuredRecordForm';
import { MedicineRecordForm } from './MedicineRecordForm';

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
function TakenRecord({ id, healthDataManager, ...screen }: AddRecordProps & { id: 'drinking' | 'medical' }) {
  const { unsentReadings } = healthDataManager;
  const pannelId = RECORD_TYPE[id].modelId;
  const model = healthDataManager.getPannelModel(pannelId)!;
  const { isEdit, details } = screen.route.params ?? {};
  const record = isEdit && model.dataAdapter.isAdapterRecord(details) ? details : undefined;
  const options = useOptions(model.session, id);
  const newId = useNewReadingId(healthDataManager);
  const { hud, save } = useRecordSaving(unsentReadings, screen, record, (id) => model.remove(id));

  const Form = id === 'drinking' ? DrinkingRecordForm : MedicineRecordForm;
  return (
    <>
      <Hud ref={hud} />
      <Form
        key={record?.id}
        options={options}
        details={record}
        onSubmit={(written) =>
          void save(() => (record ? model.correct(record, written) : unsentReadings.add({ id: newId, pannelId, written })))
        }
      />
    </>
  );
}

/** Values that somebody read from a scale or a meter. */
function MeasuredRecord({ id, healthDataManager, ...screen }: AddRecordProps & { id: 'weight' | 'blood_pressure' }) {
  const { unsentReadings } = healthDataManager;
  const pannelId = RECORD_TYPE[id].modelId;
  const model = healthDataManager.getPannelModel(pannelId)!;
  const { isEdit, details } = screen.route.params ?? {};
  const record = isEdit && model.dataAdapter.isAdapterRecord(details) ? details : undefined;
  const newId = useNewReadingId(healthDataManager);
  const { hud, save } = useRecordSaving(unsentReadings, screen, record, (id) => model.remove(id));

  return (
    <>
      <Hud ref={hud} />
      <MeasuredRecordForm
        key={record?.id}
        id={id}
        details={record}
        onSubmit={(written) =>
          void save(() => (record ? record.correct(written) : unsentReadings.add({ id: newId, pannelId, written })))
        }
      />
    </>
  );
}

/** With "删除" in the header, for a record that is there already. */
function useRecordSaving(
  unsentReadings: UnsentReadings,
  screen: Pick<AddRecordProps, 'navigation' | 'route'>,
  record: DataRecord | undefined,
  remove: (id: string) => Promise<void>,
) {
  const saving = useSaving(screen, '操作失败');
  const change = (work: () => Promise<unknown>) => (record ? unsentReadings.change(record, work) : work());
  const removeRecord = () => void saving.remove(() => change(() => remove(record!.id)));
  useHeaderButton(screen.navigation, record && '删除', removeRecord, { color: 'white' });
  return { hud: saving.hud, save: (work: () => Promise<unknown>) => saving.save(() => change(work)) };
}

/** What the server offers to choose from; nothing while it loads. Without it, the forms do with what they know. */
function useOptions(session: Session, id: 'drinking' | 'medical') {
  const options = useLoadable(
    async () => (await session.requestHealthCenterApi<unknown[]>(`/records/${id}/options`, forList())) ?? [],
  );
  return options.state === 'failed' ? [] : (options.value ?? undefined);
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
