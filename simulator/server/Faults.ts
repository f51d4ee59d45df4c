import { error, plain, type Answer } from './answers';
import { isRequestTo, type ApiRequest, type RequestFilter } from './ApiRequest';

/** What goes wrong. `spoil` sees to what is in the answer, and `serveApi` to whether and when it arrives. */
export interface Fault {
  /** How many requests it meets; one unless given, and `Infinity` for all. */
  times?: number;
  only?: RequestFilter;
  /** Answers with this status, and leaves undone what was asked. Below 400 there is nothing in the answer. */
  status?: number;
  properties?: object;
  /** Answers with a web page, as the sign-in of a hotel's network does, and leaves undone what was asked. */
  webPage?: boolean;
  /** Answers with this instead, as other networks do, and leaves undone what was asked. */
  json?: object;
  /** Puts these values into the answer, and into each member of a list: `{ name: { first: '悦' } }`. */
  fields?: Record<string, unknown>;
  /** Puts an object in the place of every text. */
  objectsForTexts?: boolean;
  /** Does not say how long the answer is, as servers that compress do. */
  withoutLength?: boolean;
  /** Ends the connection without an answer, and leaves undone what was asked. */
  cut?: boolean;
  /** Does what was asked, and ends the connection without an answer. */
  lost?: boolean;
  /** Does what was asked at once, but answers only after so many milliseconds. */
  delay?: number;
  /** Does what was asked at once, but keeps the answer back until `release`, or for ever. */
  hold?: boolean;
}

const signInPage: Answer = {
  status: 200,
  type: 'text/html; charset=utf-8',
  body: '<!DOCTYPE html><title>欢迎入住</title><h1>请登录酒店网络</h1>',
};

/** What the fault puts in the place of the answer, or makes of it. */
export async function spoil(fault: Fault, answer: () => Promise<Answer>): Promise<Answer> {
  const { status, properties, webPage, json } = fault;
  if (webPage) return signInPage;
  if (json) return plain(json);
  if (status && status < 400) return { status };
  if (status) return error(status, { code: 'Fault', message: 'The simulator was told to fail', ...properties });
  return withOtherValues(await answer(), fault);
}

function withOtherValues(answer: Answer, { fields, objectsForTexts }: Fault): Answer {
  if (!answer.body || !answer.type?.includes('json')) return answer;
  const document: unknown = JSON.parse(String(answer.body), (name, value: unknown) => {
    if (objectsForTexts && typeof value === 'string') return { text: value };
    return fields && name === 'properties' ? { ...Object(value), ...fields } : value;
  });
  return { ...answer, body: JSON.stringify(document) };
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
