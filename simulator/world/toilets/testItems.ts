import type { UrineTestItem } from '../../../src/features/toilets/toiletRecords';

const urinalysis = { module: 'urinalysis', type: 'toilet_dipstick_v60' };

export const testItems: UrineTestItem[] = [
  {
    id: 'basic_urinalysis',
    name: '尿常规',
    subtitle: '了解肾脏、代谢和泌尿健康',
    type: 'urinalysis',
    duration: 180,
    for_people: '所有人',
    report_type: 'BasicUrinalysisReportV3',
    modules: [urinalysis],
    item_available_state: { available: true },
  },
  {
    id: 'urinalysis_ecg',
    name: '尿检 + 生物电',
    subtitle: '同时了解心脏和泌尿健康',
    type: 'ecg',
    duration: 180,
    for_people: '关注心脏健康的人',
    report_type: 'OfficeHealthReportV2',
    modules: [urinalysis, { module: 'ECG' }],
    item_available_state: { available: true },
  },
  {
    id: 'pregnancy',
    name: '孕期检测',
    subtitle: '孕期里的尿酮和尿蛋白',
    type: 'urinalysis',
    duration: 240,
    for_people: '孕期女性',
    report_type: 'BasicUrinalysisReportV3',
    modules: [{ module: 'urinalysis', type: 'toilet_dipstick_v70' }],
    item_available_state: { available: false },
  },
];
