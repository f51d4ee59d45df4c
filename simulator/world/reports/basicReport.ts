import { labTests } from '../health_data/vocabulary';
import { levelOf, summarize, type Level } from './levels';
import type { Values } from './testKinds';

const RANKS: Record<Level, number> = { good: 1, alert: 2, poor: 3, dangerous: 3 };

const states = [
  { id: 'hydration', name: '水分', index: 'SG', explain: '尿液的浓淡反映您喝水够不够。水分充足时，尿液呈淡黄色。' },
  { id: 'VC', name: '维生素C', index: 'VC', explain: '维生素C来自新鲜的蔬菜和水果，身体不能自己合成，需要每天补充。' },
  {
    id: 'vitality',
    name: '活力',
    index: 'KET_SQ',
    explain: '身体缺少糖分时会燃烧脂肪，人容易感到疲倦。按时吃饭有助于保持活力。',
  },
  { id: 'calcium', name: '钙', index: 'CA', explain: '钙让骨骼结实。牛奶、豆制品和绿叶蔬菜里都有。' },
  { id: 'immunity', name: '抵抗力', index: 'LEU_SQ', explain: '白细胞增多，说明身体可能正在对抗炎症。多休息，多喝水。' },
];

const risks = [
  {
    name: '泌尿系统感染',
    indices: ['LEU_SQ', 'NIT_SQ', 'BLD_SQ'],
    suggestion: '多喝水，不憋尿，明天早上再测一次。如果有尿频、尿痛或发热，请尽快去看医生。',
    explain: '根据白细胞、亚硝酸盐和潜血估计。它只是提示，不能代替医院的检查。',
  },
  {
    name: '肾脏负担',
    indices: ['PRO_SQ', 'MA', 'ACR'],
    suggestion: '这两天少吃盐，避免剧烈运动，过几天再测。如果多次异常，请去看肾内科医生。',
    explain: '根据尿液里的蛋白质估计。运动、发热和受凉都会让它暂时升高。',
  },
  {
    name: '糖代谢异常',
    indices: ['GLU_SQ', 'KET_SQ'],
    suggestion: '请在一周内测一次空腹血糖。尿糖和酮体都是阳性时，请当天就诊；还有呕吐、腹痛或特别困倦，请立即去急诊。',
    explain: '根据葡萄糖和酮体估计。想知道准确的情况，需要测血糖。',
  },
  {
    name: '肝胆代谢异常',
    indices: ['BIL_SQ'],
    suggestion: '先不要喝酒，几天内去医院查一次肝功能。',
    explain: '根据胆红素估计。有些药物也会影响结果。',
  },
];

/** The written report on a urinalysis, with the fields that the server gives it. */
export function basicReport(values: Values, time: number) {
  const rankOf = (id: string) => RANKS[levelOf(id, values[id] ?? '-')];
  const rows = Object.entries(values).flatMap(([id, value]) => {
    const term = labTests.find((test) => test.id === id);
    return term ? { section: 'urine_datas', ...term, value, at: time, is_normal: rankOf(id) === 1 } : [];
  });
  const bodyStates = states.map(({ index, ...state }) => ({
    section: 'pysical_states',
    type: 'item',
    ...state,
    state: rankOf(index) === 1 ? '充足' : '不足',
  }));
  const diseaseRisks = risks.map(({ indices, ...risk }) => {
    const grade = Math.max(...indices.map(rankOf));
    return {
      section: 'disease_risks',
      type: 'disease_risks_items',
      ...risk,
      grade,
      state: ['低风险', '中风险', '高风险'][grade - 1],
    };
  });
  const toImprove = bodyStates.filter(({ state }) => state !== '充足').length;
  const found = diseaseRisks.filter(({ grade }) => grade > 1).length;
  const abnormal = rows.filter(({ id, is_normal }) => id !== 'ACR' && !is_normal).length;
  const { score, state } = summarize(values);
  return {
    score,
    state,
    entries: [
      {
        section: 'summary',
        type: 'baisic_urinalysis_report_summary',
        abnormal_items: [
          { value: abnormal, text: '指标异常' },
          { value: found, text: '疾病风险' },
        ],
      },
      {
        section: 'pysical_states',
        type: 'pysical_states_summary',
        name: '身体状态',
        value: toImprove,
        text: toImprove ? '需改善' : '状态良好',
      },
      ...bodyStates,
      { section: 'disease_risks_summary', type: 'disease_risks_summary', name: '疾病风险', value: found },
      ...diseaseRisks,
      { section: 'urine_datas', type: 'urine_datas_summary', name: '指标数据' },
      { section: 'urine_datas', type: 'urine_datas_normal', name: '尿常规13项', value: abnormal, text: '项异常' },
      ...rows.map((row) => ({ ...row, type: row.id === 'ACR' ? 'urine_datas_derive' : 'urine_datas_item' })),
    ],
  };
}
