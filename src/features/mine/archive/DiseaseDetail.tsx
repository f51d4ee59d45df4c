/*
 * Adds a diagnosed disease to the health archive, or changes or removes one that is there. The
 * route's parameters decide which: with a disease and isUpdate, the disease is fixed and can be
 * deleted, otherwise it is chosen from a sheet. Disease and start date stay in local state until
 * the finish button calls finish, which picks between adding and updating by what stored holds.
 */
import { useRef, useState } from 'react';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useSaving } from '../../../navigation/useSaving';
import { DayPicker } from '../components/DayPicker';
import { Caption, ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';
import { useFinishButton } from '../components/useFinishButton';
import { diseaseEntry, type DiseaseEntry } from '../HealthInfo';

/**
 * The term_ref identifies a disease in the archive, and the value is the text shown for it.
 */
const choices: readonly DiseaseEntry[] = [
  { term_ref: 'health_tags:high_bp', value: '高血压' },
  { term_ref: 'health_tags:CKD', value: '慢性肾脏疾病' },
  { term_ref: 'health_tags:diabetes', value: '糖尿病' },
];
const CHOOSE_DISEASE = '请选择确诊疾病';

type DiseaseDetailProps = FromAppContext<'userHealthInfo'> & ScreenProps<'DiseaseDetail'>;

function DiseaseDetail({ userHealthInfo, navigation, route }: DiseaseDetailProps) {
  // Read once, when the screen opens. Later changes of the route's parameters do not overwrite
  // what the person has entered.
  const [given] = useState(() => diseaseEntry(route.params?.disease));
  // Without a usable disease the form falls back to adding, even if isUpdate was passed.
  const isUpdate = given !== undefined && route.params?.isUpdate === true;
  /** The disease that the archive has, also once this form has added it and people went on changing it. */
  const stored = useRef(isUpdate ? given.term_ref : undefined);
  const [disease, setDisease] = useState(given);
  const [startDate, setStartDate] = useState(given?.start_date);
  const [isAskingDate, setAskingDate] = useState(false);
  const { hud, save, remove } = useSaving({ navigation, route }, '该项目已存在或者网络出现错误');
  useFinishButton(navigation, finish);

  function finish() {
    // Nothing is saved without a disease. A start date is optional.
    if (!disease) return hud.current?.show({ title: CHOOSE_DISEASE, duration: Hud.DURATION_SHORT });
    // Spreading undefined adds nothing, so a date that was not chosen leaves no empty start_date
    // in the entry.
    const entry = { ...disease, ...(startDate && { start_date: startDate }) };
    void save(async () => {
      // After adding high_bp, a second press with only the date changed updates it. Choosing CKD
      // instead differs from stored and is added as a new entry.
      await (stored.current === entry.term_ref ? userHealthInfo.updateDisease(entry) : userHealthInfo.addDisease(entry));
      // Set only once the call has succeeded, so a failed adding is tried as an adding again.
      stored.current = entry.term_ref;
    });
  }

  function chooseDisease() {
    const options = [...choices.map(({ value }) => value), '取消'];
    ActionSheet.showActionSheetWithOptions({ title: CHOOSE_DISEASE, options, cancelButtonIndex: choices.length }, (index) => {
      // The cancel option stands at index 3, just past the three choices, so nothing is found
      // there and the form stays as it was.
      if (!choices[index]) return;
      setDisease(choices[index]);
      // The date belonged to the disease chosen before.
      setStartDate(undefined);
    });
  }

  // The button for this shows only when isUpdate holds. A disease was given then and cannot be
  // exchanged, which is why disease! holds.
  function confirmRemove() {
    ActionSheet.showActionSheetWithOptions(
      { title: '确认删除档案？', options: ['确认', '取消'], cancelButtonIndex: 1 },
      (index) => void (index === 0 && remove(() => userHealthInfo.deleteDisease(disease!))),
    );
  }

  return (
    <>
      <Hud ref={hud} />
      <ListPage navigation={navigation}>
        <Caption text="确诊疾病" />
        <RowBlock>
          <ListRow title="确诊疾病" onPress={isUpdate ? undefined : chooseDisease}>
            <HeadTextV2 color="gray70">{disease?.value || CHOOSE_DISEASE}</HeadTextV2>
          </ListRow>
          <ListRow title="开始时间" isLast onPress={() => setAskingDate(true)}>
            <HeadTextV2 color="gray70">{startDate || '请选择确诊时间'}</HeadTextV2>
          </ListRow>
        </RowBlock>
        {isUpdate && (
          <Button style={{ minHeight: 56 }} onPress={confirmRemove}>
            <HeadTextV2 color="alert">删除该档案</HeadTextV2>
          </Button>
        )}
      </ListPage>
      <DayPicker
        visible={isAskingDate}
        title="开始时间"
        day={startDate}
        onCancel={() => setAskingDate(false)}
        onChoose={(day) => {
          // Closes the picker as well as taking the day, since the picker's visibility is governed
          // by this state.
          setAskingDate(false);
          setStartDate(day);
        }}
      />
    </>
  );
}

export default withAppContext(['userHealthInfo'])(DiseaseDetail);
