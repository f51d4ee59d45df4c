import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { ensureManager } from '../../../health_data/ensureManager';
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
  const { hud, save } = useRecordSaving(screen, record && (() => model.remove(record.id)));

  const Form = id === 'drinking' ? DrinkingRecordForm : MedicineRecordForm;
  return (
    <>
      <Hud ref={hud} />
      <Form
        key={record?.id}
        options={options}
        details={record}
        onSubmit={(written) =>
          void save(() => (record ? model.add(written, record) : unsentReadings.add({ id: newId, pannelId, written })))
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
  const { hud, save } = useRecordSaving(screen, record && (() => model.remove(record.id)));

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
function useRecordSaving(screen: Pick<AddRecordProps, 'navigation' | 'route'>, remove?: () => Promise<void>) {
  const saving = useSaving(screen, '操作失败');
  useHeaderButton(screen.navigation, remove && '删除', () => void (remove && saving.remove(remove)), { color: 'white' });
  return saving;
}

/** What the server offers to choose from; nothing while it loads. Without it, the forms do with what they know. */
function useOptions(session: Session, id: 'drinking' | 'medical') {
  const options = useLoadable(
    async () => (await session.requestHealthCenterApi<unknown[]>(`/records/${id}/options`, forList())) ?? [],
  );
  return options.state === 'failed' ? [] : (options.value ?? undefined);
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
