import { action, makeObservable, observable, observableRef } from 'mobx';

import { sleep } from '../../../../ground/async';
import type { Session } from '../../../../ground/session';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { UrineTestItem } from '../../../toilets/toiletRecords';
import { recall, remember } from '../../remembered';
import { tryToStart, type StartFailure } from '../../testing/startFailure';
import { urinalysisModule } from '../urinalysisModule';

const GUIDE_READ_KEY = 'first_urine_test_guide';
/** The button stays as it is until the next screen covers it. */
const SCREEN_MS = 1000;

const ABOUT_LIGHT = [
  '请依据马桶仓门运行状态指示灯判断',
  '绿灯闪烁表示设备已经开始工作，请及时排尿',
  '绿灯常亮表示设备暂未收到检测任务，若设备长时间没有反应请重新启动检测',
];

interface Parts {
  session: Session;
  /** Asks whether to start. */
  confirm: (device: ToiletDevice, item: UrineTestItem) => Promise<boolean>;
  isBleMissing: () => boolean;
  showFailure: (failure: StartFailure) => void;
  newestReportId: () => string | undefined;
  openProgress: (test: ReactNavigation.RootParamList['ToiletUrinalysisProgress']) => void;
}

/**
 * The way from the tap to a running test. Each test uses up a chip, so a tap while one is on its way, questions included,
 * does nothing.
 */
export class ItemTrigger {
  step: 'idle' | 'asking' | 'requesting' = 'idle';
  /** The first test has a guide, which goes on once it is closed. */
  guide: { modules: (string | undefined)[]; close: () => void } | null = null;
  bleShow = false;
  private hasLeft = false;

  constructor(private readonly parts: Parts) {
    makeObservable<this, 'go'>(this, {
      step: observable,
      guide: observableRef,
      bleShow: observable,
      go: action,
      showGuide: action,
      setBleShow: action,
    });
  }

  /** The screen is there; a screen can come back, too. */
  enter = () => {
    this.hasLeft = false;
    return () => void (this.hasLeft = true);
  };

  async trigger(device: ToiletDevice, item: UrineTestItem) {
    if (this.step !== 'idle') return;
    this.go('asking');
    try {
      if (!(await this.parts.confirm(device, item))) return;
      await this.explainFirst(item);
      if (this.hasLeft) return;
      if (this.parts.isBleMissing()) return this.setBleShow(true);
      this.go('requesting');
      await this.start(device, item);
    } finally {
      this.go('idle');
    }
  }

  setBleShow(isShown: boolean) {
    this.bleShow = isShown;
  }

  showGuide(guide: ItemTrigger['guide']) {
    this.guide = guide;
  }

  private go(step: ItemTrigger['step']) {
    this.step = step;
  }

  private async explainFirst({ modules = [] }: UrineTestItem) {
    const { kvStore } = this.parts.session;
    if (await recall(kvStore, GUIDE_READ_KEY)) return;
    await new Promise<void>((close) => this.showGuide({ modules: modules.map(({ module }) => module), close }));
    this.showGuide(null);
    void remember(kvStore, GUIDE_READ_KEY, 1);
  }

  private async start(device: ToiletDevice, item: UrineTestItem) {
    const reportTypes = item.report_type ? [item.report_type] : undefined;
    const wishes = { dipstickType: urinalysisModule(item)?.type, reportTypes };
    // A phone that is put away can sleep through the whole test, and wake up when the report is there.
    const reportBefore = this.parts.newestReportId();
    const { failure, actionId } = await tryToStart(device, wishes, ABOUT_LIGHT);
    if (this.hasLeft) return;
    if (failure) this.parts.showFailure(failure);
    if (failure?.isRefused) return;
    this.parts.openProgress({ urineItem: item, actionId, reportBefore });
    await sleep(SCREEN_MS);
  }
}
