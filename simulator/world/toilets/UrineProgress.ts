import type { Simulator } from '../../Simulator';
import type { TestStart } from './HealthTests';

const CHANNEL = 'quorvel';
const ADVICE = 'urine_progress';
/** How long people can read how a test has ended. */
const END_MILLIS = 15_000;

const words = {
  triggering: { message: '检测正在进行中', tips: '马桶正在准备' },
  collecting: { message: '正在采样', tips: '请靠近采样口如厕' },
  analyzing: { message: '正在检测', tips: '可以离开马桶了' },
  success: { message: '检测完成', tips: '报告已生成' },
  failed: { message: '检测失败', tips: [{ text: '请重新启动检测', color: 'alert' }] },
};

/** Tells the phones of an account how its urinalysis goes. */
export class UrineProgress {
  private end?: NodeJS.Timeout;

  constructor(
    private readonly simulator: Simulator,
    private readonly uid: string,
  ) {}

  show(status: keyof typeof words, { actionId, item }: TestStart, error?: string) {
    clearTimeout(this.end);
    const hasEnded = status === 'success' || status === 'failed';
    const report = {
      ...words[status],
      forward: hasEnded ? undefined : 'latest_urine_progress',
      procs: [{ status, action_id: actionId, test_item_info: item }],
      error: error && { message: error },
    };
    this.simulator.channels.writeAdvice(this.uid, CHANNEL, { type: 'urine_report', controls: [report] }, ADVICE);
    const forget = () => this.simulator.channels.removeAdvice(this.uid, CHANNEL, ADVICE);
    if (hasEnded) this.end = setTimeout(forget, END_MILLIS).unref();
  }
}
