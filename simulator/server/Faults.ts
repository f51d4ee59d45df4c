import { isRequestTo, type ApiRequest, type RequestFilter } from './ApiRequest';

export interface Fault {
  /** How many requests it meets; one unless given. */
  times?: number;
  only?: RequestFilter;
  /** Answers with this status, and leaves undone what was asked. */
  status?: number;
  properties?: { code?: string; message?: string };
  /** Ends the connection without an answer, and leaves undone what was asked. */
  cut?: boolean;
  /** Does what was asked at once, but answers only after so many milliseconds. */
  delay?: number;
  /** Does what was asked at once, but keeps the answer back until `release`. */
  hold?: boolean;
}

interface PlannedFault extends Fault {
  left: number;
  meets: (request: ApiRequest) => boolean;
  released: Promise<void>;
}

/** What is to go wrong with requests to come. */
export class Faults {
  private readonly planned: PlannedFault[] = [];

  next(method: string, path: string | RegExp, fault: Fault) {
    let letGo = () => {};
    const released = new Promise<void>((resolve) => (letGo = resolve));
    const meets = (request: ApiRequest) => isRequestTo(request, method, path, fault.only);
    const planned = { ...fault, left: fault.times ?? 1, meets, released };
    this.planned.push(planned);
    return {
      /** Ends the fault and lets go of the answers that it holds. */
      release() {
        planned.left = 0;
        letGo();
      },
    };
  }

  take(request: ApiRequest) {
    const fault = this.planned.find(({ left, meets }) => left > 0 && meets(request));
    if (fault) fault.left--;
    return fault;
  }
}
