/*
 * Puts together four sections of rows, each made by a function that turns stored data into
 * SummaryRow objects for SummarySection. Urine and body values come from healthDataManager, habits
 * and diseases from userHealthInfo, which is loaded when the screen mounts. Rows are built anew at
 * each render, and each carries its own way to a detail page.
 */
import { useEffect } from 'react';

import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { formatCalendar } from '../../../ground/dates';
import { ensureManager } from '../../../health_data/ensureManager';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { ListPage } from '../components/ListPage';
import type { DiseaseEntry, HealthInfo } from '../HealthInfo';
import { bodyRows } from './bodyRows';
import { SummarySection, type SummaryRow } from './SummarySection';

/**
 * One row each, in this order. The term_ref strings are compared exactly with those in stored
 * records, so another spelling would no longer find them.
 */
const diseases: readonly DiseaseEntry[] = [
  { value: '高血压', term_ref: 'health_tags:high_bp' },
  { value: '慢性肾脏疾病', term_ref: 'health_tags:CKD' },
  { value: '糖尿病', term_ref: 'health_tags:diabetes' },
  { value: '泌尿系感染', term_ref: 'health_tags:UTI' },
  { value: '高血脂', term_ref: 'health_tags:hight_tg' },
  { value: '高尿酸', term_ref: 'health_tags:high_uric' },
  { value: '心脏病', term_ref: 'health_tags:CHD' },
];

type MineHealthDataProps = FromAppContext<'healthDataManager' | 'userHealthInfo'> & ScreenProps<'MineHealthData'>;

/** What the app knows of the person's body, with the way to each part of it. */
function MineHealthData({ healthDataManager, userHealthInfo, navigation }: MineHealthDataProps) {
  // Until the archive has been read once it takes no changes, and the app can have started without a line.
  useEffect(() => void userHealthInfo.load(), [userHealthInfo]);
  return (
    <ListPage navigation={navigation}>
      <HeadlineTextV2 accessibilityRole="header">健康数据</HeadlineTextV2>
      <SummarySection title="尿液检测" rows={urineRows(healthDataManager, navigation)} />
      <SummarySection title="生活习惯" rows={habitRows(userHealthInfo, navigation)} />
      <SummarySection title="身体数据" rows={bodyRows(healthDataManager, navigation)} />
      <SummarySection title="慢性疾病" rows={diseaseRows(userHealthInfo, navigation)} />
    </ListPage>
  );
}

/**
 * Only userHealthInfo is asked for here, so healthDataManager has to come from the outer wrapper.
 */
export default ensureManager(withAppContext(['userHealthInfo'])(MineHealthData));

function urineRows(healthDataManager: HealthDataManager, navigation: Navigation): SummaryRow[] {
  // The page counts on this model being there: the exclamation mark only quiets the compiler, and
  // the destructuring needs an object.
  const { latestLabTestRecords, collector } = healthDataManager.getPannelModel('fix_time_record')!;
  // One row for each latest record. The trim drops the space that is left over when one of the two
  // texts is empty. SummarySection uses the names as keys, so they must differ.
  return latestLabTestRecords.map(({ term, id, time, name, valueText, extraValueText }) => ({
    title: name,
    note: formatCalendar(time),
    value: `${valueText} ${extraValueText}`.trim(),
    open: () => navigation.navigate('IndexChart', { term, recordId: id, collector }),
  }));
}

function habitRows({ _healthInfo }: HealthInfo, navigation: Navigation): SummaryRow[] {
  // Without any health info both parts are undefined, and both rows say that nothing is filled in.
  const { hobby, diet_habit: diet } = _healthInfo ?? {};
  // An emptied field says that there is nothing to tell. One that was never touched does not.
  const hasHobby =
    hobby &&
    [hobby.concentration, hobby.drinkingAge, hobby.drinkingAmount, hobby.smokingAge, hobby.smokingAmount].some(
      (typed) => typed !== '',
    );
  // Here a single flag that is set is enough. A diet whose five flags are all false counts as not
  // filled in.
  const hasDiet = diet && (diet.highFat || diet.highPurine || diet.highSalt || diet.highSugar || diet.lightDiet);
  return [
    { title: '烟酒嗜好', hint: hasHobby ? '' : '未填写', open: () => navigation.navigate('UserHobby') },
    { title: '饮食习惯', hint: hasDiet ? '' : '未填写', open: () => navigation.navigate('DietaryHabit') },
  ];
}

/**
 * Goes through the fixed list and not through the records, so a disease that nobody recorded still
 * gets a row, and a record that matches no entry gets none.
 */
const diseaseRows = (userHealthInfo: HealthInfo, navigation: Navigation): SummaryRow[] =>
  diseases.map((disease) => {
    // The first questions of the app store some of them under other names.
    const recorded = userHealthInfo.diseases.find(
      ({ value, term_ref }) => value === disease.value || term_ref === disease.term_ref,
    );
    // The title comes from the list even when the record has another name. An empty hint leaves
    // the right side of the row blank.
    return {
      title: disease.value,
      hint: recorded ? '' : '无',
      // A record is passed on as it was stored, with its own name, and isUpdate is true. Without
      // one the page gets the list entry and false.
      open: () => navigation.navigate('DiseaseDetail', { disease: recorded ?? disease, isUpdate: Boolean(recorded) }),
    };
  });
