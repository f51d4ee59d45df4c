import { sleep } from '../../ground/async';
import { anyId, anyRecord, listOf, text, textOrNumber } from '../../ground/readers';
import type { ToiletTestTask, UrinalysisResult } from './ToiletTestTask';

/** What a test can end with. One that was cancelled leaves no trace. */
type Outcome = { message?: string; cancel?: boolean } | void;

export interface ToiletSubTest {
  id: string;
  title: string;
  /** The task counts as done without it, and also when it has failed. */
  ignore_failed?: boolean;
  run(task: ToiletTestTask, argument?: unknown): Promise<Outcome>;
}

const FIRST_LOOK_MS = 15_000;
const NEXT_LOOK_MS = 10_000;
/** Only the pauses count, not the requests. */
const PATIENCE_MS = 600_000;

/** Completes when the toilet is done. */
const pipeline = (execute: (task: ToiletTestTask) => Promise<unknown>) => async (task: ToiletTestTask) => {
  await task.checkIPAndExecute(() => execute(task));
};

/** In the order in which people make them. */
export const SUB_TESTS: readonly ToiletSubTest[] = [
  { id: 'open_cover', title: '开盖测试', run: pipeline((task) => task.executeOpenCover()) },
  { id: 'waterOverflow', title: '溢水测试', run: pipeline((task) => task.executeWaterOverflow()) },
  { id: 'urine', title: '尿检测试', run: testUrine },
  { id: 'toilet_drain', title: '排水：请先打开气源', ignore_failed: true, run: pipeline((task) => task.executeToiletDrain()) },
  { id: 'test_sample', title: '取尿', ignore_failed: true, run: pipeline((task) => task.executeTestSample()) },
  { id: 'test_clean', title: '清洗', ignore_failed: true, run: pipeline((task) => task.executeTestClean()) },
  { id: 'toilet_test_loop', title: '老化', ignore_failed: true, run: pipeline((task) => task.executeTestLoop()) },
];

async function testUrine(task: ToiletTestTask): Promise<Outcome> {
  const testId = await task.checkIPAndExecute(async () => anyId((await task.triggerUrinalysis()).test_id));
  if (!testId) throw new Error('马桶没有开始尿检');
  await sleep(FIRST_LOOK_MS);
  for (let waited = FIRST_LOOK_MS; waited < PATIENCE_MS; waited += NEXT_LOOK_MS) {
    const answer = await task.getUrinalysisResult(testId).catch(notYet);
    if (answer) return { message: `葡萄糖：${glucoseIn(answer)}` };
    await sleep(NEXT_LOOK_MS);
  }
  throw new Error('请求结果超时');
}

/** Without an answer the result is simply asked for again. */
function notYet(error: { status?: number }) {
  if (error.status !== 404) console.warn('Cannot read the result of the urinalysis', error);
  return undefined;
}

function glucoseIn({ status, result }: UrinalysisResult) {
  if (status !== 'OK') throw new Error(text(result) ?? '');
  const value = listOf(anyRecord)(result)?.find(({ term_id }) => term_id === 'GLU_SQ')?.value;
  const glucose = textOrNumber(value);
  if (glucose === undefined) throw new Error('无法在结果中找到葡萄糖值');
  return glucose;
}
