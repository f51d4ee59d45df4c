/** What a healthy person's test shows, by index. */
export type Values = Record<string, string>;

const urine: Values = {
  MA: '8',
  PRO_SQ: '-',
  BLD_SQ: '-',
  LEU_SQ: '-',
  NIT_SQ: '-',
  GLU_SQ: '-',
  KET_SQ: '-',
  BIL_SQ: '-',
  CA: '3.2',
  CR: '9.8',
  PH: '6.2',
  SG: '1.015',
  VC: '1.4',
  ACR: '7.2',
};

/** The tests that a toilet makes, by the type of their reports. `ver` 1 sums up in a score, 3 in counts of levels. */
export const testKinds = {
  BasicUrinalysisReportV3: { category: 'urinalysis', title: '基础健康报告', label: '尿检', ver: 3, healthy: urine },
  OfficeHealthReportV2: { category: 'urinalysis', title: '办公压力报告', label: '压力', ver: 3, healthy: urine },
  OfficeHealthReportV3: { category: 'urinalysis', title: '办公压力报告', label: '压力', ver: 3, healthy: urine },
  PregnancyPreparationReport: { category: 'urinalysis', title: '备孕报告', label: '备孕', ver: 3, healthy: urine },
  EcgReport: {
    category: 'ecg',
    title: '生物电检测报告',
    label: '生物电',
    ver: 1,
    healthy: { HeartRate: '72', RR: '16' } as Values,
  },
};

export type ReportType = keyof typeof testKinds;
