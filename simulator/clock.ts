import dayjs from 'dayjs';

/** Tests replace `Date.now` to move the phone's clock, not this one. */
const machineTime = Date.now;

/** What time it is in the world around the phone, which the app follows. Only tests set it. */
class WorldClock {
  private lead = 0;
  /** While a test moves it together with the phone's, no answer may tell the time: the phone would take it for its own error. */
  isMoving = false;

  /** In milliseconds. */
  now() {
    return machineTime() + this.lead;
  }

  /** In whole seconds, as servers count them. */
  unix() {
    return this.dayjs().unix();
  }

  /** To reckon with. */
  dayjs() {
    return dayjs(this.now());
  }

  /** From then on it goes as before. */
  set(time: dayjs.ConfigType) {
    this.lead = dayjs(time).valueOf() - machineTime();
  }

  reset() {
    this.lead = 0;
  }
}

export const clock = new WorldClock();
