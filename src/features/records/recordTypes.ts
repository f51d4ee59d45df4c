import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { recordPictures } from './list/recordPictures';
import type { RecordTypeConfig } from './RecordTypeConfig';

/** The kinds of record, in the order in which people see them. Each has its day in `days/`, and may have a form in `forms/`. */
export const RECORD_TYPE = {
  drinking: {
    modelId: 'records_drinking',
    title: '饮酒记录',
    listTitle: '跟踪饮酒记录',
    listSubtitle: '轻松跟踪酒精摄入量\n随时了解自己的饮酒量和饮酒时间',
    listPic: recordPictures.drinking,
    dateIcon: IconNames.RECORD_GLASS,
    emptyIcon: IconNames.RECORD_AMPTY_BEER,
    emptyText: '我们可以帮您记录饮酒的情况。',
    howToAdd: [{ type: 'addRecord' }],
    Content: lazyScreen(() => import('./days/DrinkingRecordList')),
  },
  weight: {
    modelId: 'fat_scale_data',
    title: '体重记录',
    listTitle: '管理体重记录',
    listSubtitle: '观察体重趋势\n避免遗漏、吃重等危险情况',
    listPic: recordPictures.weight,
    dateIcon: IconNames.RECORD_SCALE,
    emptyIcon: IconNames.RECORD_EMPTY_SCALE,
    emptyText: '暂无体重记录，快去测量一下吧！',
    emptyBtn: '测体重',
    howToAdd: [
      { type: 'tpDevice', title: '体脂秤测量', deviceType: 'tsec_fat_scale' },
      { type: 'addRecord', title: '手动输入' },
    ],
    Content: lazyScreen(() => import('./days/WeightRecordList')),
  },
  heart_rate: {
    modelId: 'heart_rate',
    title: '心率记录',
    listTitle: '追踪心率记录',
    listSubtitle: '规律监测心率\n心率数据实时反映心脏健康',
    listPic: recordPictures.heart_rate,
    dateIcon: IconNames.RECORD_HEART_RATE,
    emptyIcon: IconNames.RECORD_EMPTY_HEART_RATE,
    emptyText: '暂无心率记录，快去测量一下吧！',
    Content: lazyScreen(() => import('./days/HeartRateRecordList')),
  },
  medical: {
    modelId: 'records_medical',
    title: '吃药记录',
    listTitle: '安心吃药记录',
    listSubtitle: '轻松记录吃药频次\n避免遗漏、吃重等危险情况',
    listPic: recordPictures.medical,
    dateIcon: IconNames.RECORD_MEDICINE,
    emptyIcon: IconNames.RECORD_AMPTY_MEDICINE,
    emptyText: '暂无吃药记录，健康达人非你莫属',
    howToAdd: [{ type: 'addRecord' }],
    Content: lazyScreen(() => import('./days/MedicalRecordList')),
  },
  sleep: {
    modelId: 'sleep_report',
    title: '睡眠记录',
    listTitle: '管理睡眠记录',
    listSubtitle: '分析睡眠数据\n有助于养成良好的睡眠习惯',
    listPic: recordPictures.sleep,
    dateIcon: IconNames.RECORD_MOON,
    emptyIcon: IconNames.RECORD_EMPTY_SLEEP,
    emptyText: '暂无睡眠记录，请在睡眠时佩戴好手环',
    Content: lazyScreen(() => import('./days/SleepReportRecordList')),
  },
  blood_pressure: {
    modelId: 'blood_pressure',
    title: '血压记录',
    listTitle: '追踪血压记录',
    listSubtitle: '规律监测血压\n帮助医生和自己了解血压状态',
    listPic: recordPictures.blood_pressure,
    dateIcon: IconNames.RECORD_BLOOD_PRESSURE,
    emptyIcon: IconNames.RECORD_EMPTY_BLOOD_PRESSURE,
    emptyText: '暂无血压记录，快去测量一下吧！',
    emptyBtn: '测血压',
    howToAdd: [
      { type: 'tpDevice', title: '血压仪测量', deviceType: 'sphygmomanometer' },
      { type: 'addRecord', title: '手动输入' },
    ],
    Content: lazyScreen(() => import('./days/BloodPressureRecordList')),
  },
  blood_oxygen: {
    modelId: 'blood_oxygen',
    title: '血氧记录',
    listTitle: '追踪血氧记录',
    listSubtitle: '规律监测血氧\n预防心脑血管疾病的突发',
    listPic: recordPictures.blood_oxygen,
    dateIcon: IconNames.RECORD_BLOOD_OXYGEN,
    emptyIcon: IconNames.RECORD_EMPTY_BLOOD_OXYGEN,
    emptyText: '暂无血氧记录，快去测量一下吧！',
    Content: lazyScreen(() => import('./days/BloodOxygenRecordList')),
  },
} as const satisfies Record<string, RecordTypeConfig>;

export type RecordTypeId = keyof typeof RECORD_TYPE;

/** A link can bring anything for the id. */
export const recordTypeOf = (id: unknown): RecordTypeConfig | undefined =>
  typeof id === 'string' && Object.hasOwn(RECORD_TYPE, id) ? RECORD_TYPE[id as RecordTypeId] : undefined;
