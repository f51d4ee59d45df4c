import { makeAutoObservable, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import { Loadable } from '../../../ground/Loadable';
import { anyId, expected, flag, listOf, number, recordOf, text, unixTime, type Read } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import type { CouponManager } from '../../orders/CouponManager';
import type { ToiletCode } from './toiletCode';

/** What people can test for on a public toilet. There is no choice yet. */
const ITEM = 'urinalysis.urine_13';

const SILENT_SECS = 600;
/** How long a test takes. */
export const TEST_SECS = 300;

const readToilet = recordOf(
  {},
  {
    device: recordOf({}, { status: recordOf({}, { last_update_time: number, mode: text }) }),
    /** Unix seconds. */
    start_time: unixTime,
    is_working: flag,
    /** Lists of stick types by test item. */
    available_sticks: recordOf({}, {}),
    /** Prices in fen. */
    urinalysis_items: listOf(recordOf({ id: anyId }, { unit_price: number, discount_price: number })),
  },
);

type Toilet = Read<typeof readToilet>;

const nowInSecs = () => clock.dayjs().unix();

/** A toilet that anybody can test on: whether it can test now, and what that costs. */
export class PublicToilet {
  availability: 'available' | 'isWorking' | 'unavailable' = 'unavailable';
  /** Seconds until the running test should end. */
  countDown = TEST_SECS;
  hasFreeCoupon = false;
  private readonly toilet: Loadable<Toilet>;
  private hasLeft = false;
  private countDownTimer?: ReturnType<typeof setInterval>;

  constructor(
    private readonly session: Session,
    private readonly couponManager: CouponManager,
    private readonly code: ToiletCode,
  ) {
    this.toilet = new Loadable(() => this.request(), session);
    makeAutoObservable<this, 'session' | 'couponManager' | 'code' | 'countDownTimer' | 'toilet' | 'hasLeft'>(
      this,
      { session: false, couponManager: false, code: false, countDownTimer: false, toilet: false, hasLeft: false },
      { autoBind: true },
    );
  }

  /** What shows is asked for again in silence, until that fails. */
  get state() {
    return this.toilet.progress === 'failed' ? 'failed' : this.toilet.state;
  }

  load() {
    this.hasLeft = false;
    this.toilet.hold(null);
    return this.reload();
  }

  /** Ends the countdown; an answer that is still on its way changes nothing. */
  leave() {
    this.hasLeft = true;
    clearInterval(this.countDownTimer);
  }

  /** Without the coupons the price is what everybody pays. */
  async lookForCoupons() {
    try {
      await this.couponManager.refresh();
      const isFree = this.couponManager.coupons.some(({ type }) => type === 'free_urinalysis');
      runInAction(() => (this.hasFreeCoupon = isFree));
    } catch (error) {
      console.warn('Cannot read the coupons', error);
    }
  }

  /** What a test costs now, and where there is a discount, what it costs otherwise: in yuan, as far as the server says. */
  get price() {
    const { unit_price, discount_price } = this.toilet.value?.urinalysis_items?.find(({ id }) => id === ITEM) ?? {};
    const inYuan = (fen?: number) => (fen === undefined ? undefined : fen / 100);
    return {
      now: this.hasFreeCoupon ? 0 : inYuan(discount_price ?? unit_price),
      before: discount_price === undefined ? undefined : inYuan(unit_price),
    };
  }

  /** What the toilet would test with, when it can test now. */
  get stickType() {
    const sticks: unknown = (this.toilet.value?.available_sticks as Record<string, unknown> | undefined)?.[ITEM];
    const first = Array.isArray(sticks) ? text(sticks[0]) : undefined;
    return this.availability === 'available' && first ? first : undefined;
  }

  private async reload() {
    clearInterval(this.countDownTimer);
    const toilet = await this.toilet.load();
    if (toilet && !this.hasLeft) this.show(toilet);
  }

  private async request() {
    const answer = await this.session.requestHealthCenterApi(this.code.path, {
      request: { params: { device_token: this.code.deviceToken } },
    });
    return expected(readToilet(answer), 'toilet');
  }

  private show(toilet: Toilet) {
    if (!isReady(toilet)) this.availability = 'unavailable';
    else if (toilet.is_working) this.countDownTo((toilet.start_time ?? nowInSecs()) + TEST_SECS);
    else this.availability = 'available';
  }

  /** One second after its end the toilet is asked again. */
  private countDownTo(end: number) {
    const count = () => runInAction(() => (this.countDown = Math.max(Math.ceil(end - clock.now() / 1000), 0)));
    this.availability = 'isWorking';
    count();
    this.countDownTimer = setInterval(() => {
      if (this.countDown > 0) count();
      else void this.reload();
    }, 1000);
  }
}

function isReady({ device, available_sticks = {} }: Toilet) {
  const { last_update_time = 0, mode } = device?.status ?? {};
  return nowInSecs() - last_update_time <= SILENT_SECS && mode === 'URINE_TEST' && Object.keys(available_sticks).length > 0;
}
