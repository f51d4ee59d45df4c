import { action, makeObservable, observableRef } from 'mobx';
import { createRef } from 'react';

import type { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import type { ToiletDevice } from '../ToiletDevice';

/** What a control shows in place of what the toilet reports, from the person's choice until the change has ended. */
interface PendingChange {
  showPicker?: boolean;
  nextTime?: string;
  urinalysisNextEnabled?: boolean;
  ecgNextEnabled?: boolean;
}

/** The one change to a toilet that a screen has under way. */
export class ScreenState {
  extra: PendingChange | null = null;
  readonly hud = createRef<Hud>();

  constructor(private readonly device: Pick<ToiletDevice, 'reload'>) {
    makeObservable(this, { extra: observableRef, setExtra: action });
  }

  setExtra(extra: PendingChange | null) {
    this.extra = extra;
  }

  /** The HUD holds the screen meanwhile, and tells of a failure. Without it nothing is done. */
  async doProgress(work: () => Promise<unknown>) {
    if (this.hud.current) await runUnderHud(this.hud, work, undefined, { onTimeout: () => this.readAgain() });
  }

  private readAgain() {
    this.setExtra(null);
    this.device.reload().catch((error: unknown) => console.warn('Cannot read what the toilet has changed', error));
  }
}
