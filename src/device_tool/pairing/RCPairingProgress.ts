import { problemOf } from '../../bluetooth/procedures/tipsFor';
import { ReaderProcedure } from '../../features/toilets/reader/shared/ReaderProcedure';
import type { ToiletTestTask } from '../toilet_test/ToiletTestTask';

/** Pairs the first reader that speaks up with the toilet of a task. */
export class RCPairingProgress extends ReaderProcedure<{ message: string }> {
  constructor(private readonly parts: { task?: Pick<ToiletTestTask, 'bleMacAddress'> }) {
    super((error) => ({ message: problemOf(error) || '未知错误' }));
  }

  protected async execute() {
    const reader = await this.findReader(undefined, '未找到蓝牙指纹识别仪');
    await this.pair(reader, this.parts.task?.bleMacAddress);
  }

  /** Whoever closes the page has seen no failure. */
  protected override fail(error: unknown) {
    if (this.steps.haveEnded) return this.setStatus('stopped');
    console.error('Cannot pair the reader', error);
    super.fail(error);
  }
}
