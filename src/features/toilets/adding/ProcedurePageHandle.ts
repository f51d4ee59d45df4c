import type { ToiletBleConnection } from '../../../bluetooth/ToiletBleConnection';
import { Latch } from '../../../ground/async';

/** What a page of the procedure works with. It settles once: a second tap changes nothing, nor does a late answer. */
export class ProcedurePageHandle {
  /** For the button with which a page gives up. */
  readonly cancelText = '重新添加设备';
  private readonly outcome = new Latch<unknown>();

  constructor(
    readonly bleDevice: ToiletBleConnection,
    private readonly giveUp: () => void,
  ) {}

  get settled() {
    return this.outcome.isFree();
  }

  /** What the page has found out. */
  get result() {
    return this.outcome.waitForFree();
  }

  /** The page is done. */
  next = (value?: unknown) => this.outcome.free(value);

  /** The person wants no more of it. */
  cancel = () => {
    if (!this.settled) this.giveUp();
  };
}

/** The handle that a page was opened with. A link can open it with anything in its place. */
export function liveHandle(params: unknown) {
  const procedure = (params as { procedure?: unknown } | undefined)?.procedure;
  return procedure instanceof ProcedurePageHandle ? procedure : undefined;
}
