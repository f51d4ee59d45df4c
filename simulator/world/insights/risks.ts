import { type Level } from '../reports/levels';

interface Risk {
  id: string;
  name: string;
  /** The indices that tell of it. */
  indices: string[];
  provider: { id: string; name: string };
  desc: string;
  advice: string;
}

const urinalysis = { id: 'test_01', name: '基础尿检' };
const ecg = { id: 'test_02', name: '心电检测' };

/** What the server concludes from several indices together. */
export const risks: Risk[] = [
  {
    id: 'urinary_infection',
    name: '泌尿系统感染',
    indices: ['LEU_SQ', 'NIT_SQ', 'BLD_SQ'],
    provider: urinalysis,
    desc: '细菌进入尿路后引起的炎症，常见表现为尿频、尿急和尿痛。',
    advice: '多喝水，不憋尿；如有发热或腰痛，请及时就医。',
  },
  {
    id: 'kidney_function',
    name: '肾功能损伤',
    indices: ['PRO_SQ', 'MA', 'ACR'],
    provider: urinalysis,
    desc: '尿中蛋白持续增多，提示肾脏的过滤功能可能受到影响。',
    advice: '清淡饮食，控制血压；两周内再测几次，仍有异常请咨询医生。',
  },
  {
    id: 'glucose_metabolism',
    name: '糖代谢异常',
    indices: ['GLU_SQ', 'KET_SQ'],
    provider: urinalysis,
    desc: '尿糖或酮体升高，可能与血糖波动或饮食过少有关。',
    advice: '规律进餐，少吃甜食，近期查一次空腹血糖。尿糖和酮体都是阳性时，请当天就诊。',
  },
  {
    id: 'dehydration',
    name: '饮水不足',
    indices: ['SG'],
    provider: urinalysis,
    desc: '尿液偏浓，说明身体可能缺水。',
    advice: '少量多次饮水，每天约 1500 至 1700 毫升。',
  },
  {
    id: 'arrhythmia',
    name: '心率异常',
    indices: ['HeartRate', 'RR'],
    provider: ecg,
    desc: '静息心率长期过快或过慢，会增加心脏的负担。',
    advice: '保证睡眠，避免过量咖啡；如有心慌胸闷，请及时就医。',
  },
];

export const verdicts: Record<Level, string> = { good: '低风险', alert: '中风险', poor: '较高风险', dangerous: '高风险' };
