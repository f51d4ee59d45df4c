import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { clock, CLOCK_LAG } from '../../../ground/clock';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { ensureManager } from '../../../health_data/ensureManager';
import type { ResultDataDocument } from '../../../health_data/result_data/ResultDataDocument';
import { useUnsentReading } from '../../../health_data/useUnsentReading';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';
import { useSaving } from '../../../navigation/useSaving';
import { phone } from '../../../platform/phone';
import type { NewRecord, RecordSubmission } from '../pannels/RecordsPannelModel';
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
  const model = healthDataManager.getPannelModel(RECORD_TYPE[id].modelId)!;
  const { isEdit, details } = screen.route.params ?? {};
  const record = isEdit && model.dataAdapter.isAdapterRecord(details) ? details : undefined;
  const options = useOptions(model.session, id);
  const [form] = useState<NewRecord>({});
  const [newId] = useState(() => phone.ids.timeBased());
  const keepWhile = useUnsentReading(healthDataManager, newId);
  const { hud, save } = useRecordSaving(screen, record && (() => model.remove(record.id)));

  function add(written: RecordSubmission) {
    const known = { sent: written, since: clock.now() / 1000 - CLOCK_LAG, ...form };
    return keepWhile(() => model.add(written, form), RECORD_TYPE[id].modelId, written, known);
  }

  const Form = id === 'drinking' ? DrinkingRecordForm : MedicineRecordForm;
  return (
    <>
      <Hud ref={hud} />
      <Form
        key={record?.id}
        options={options}
        details={record}
        onSubmit={(written) => void save(() => (record ? model.save(written, record.id) : add(written)))}
      />
    </>
  );
}

/** Values that somebody read from a scale or a meter. */
function MeasuredRecord({ id, healthDataManager, ...screen }: AddRecordProps & { id: 'weight' | 'blood_pressure' }) {
  const model = healthDataManager.getPannelModel(RECORD_TYPE[id].modelId)!;
  const { isEdit, details } = screen.route.params ?? {};
  const record = isEdit && model.dataAdapter.isAdapterRecord(details) ? details : undefined;
  const [newId] = useState(() => phone.ids.timeBased());
  const keepWhile = useUnsentReading(healthDataManager, newId);
  const { hud, save } = useRecordSaving(screen, record && (() => model.remove(record.id)));

  function add(written: Partial<ResultDataDocument>) {
    const reading = { _id: newId, ...written };
    return keepWhile(() => model.add(reading), RECORD_TYPE[id].modelId, reading);
  }

  return (
    <>
      <Hud ref={hud} />
      <MeasuredRecordForm
        key={record?.id}
        id={id}
        details={record}
        onSubmit={(written) => void save(() => (record ? record.correct(written) : add(written)))}
      />
    </>
  );
}

/** With "删除" in the header, for a record that is there already. */
function useRecordSaving(screen: Pick<AddRecordProps, 'navigation' | 'route'>, remove?: () => Promise<void>) {
  const saving = useSaving(screen, '操作失败');
  useHeaderButton(screen.navigation, remove && '删除', () => void (remove && saving.save(remove)), { color: 'white' });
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
