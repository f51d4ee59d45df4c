import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { anyId, flag, listOf, number, recordOf, text, textOrNumber, type Read, type Reader } from '../../ground/readers';
import type { Session } from '../../ground/session';

const anything: Reader<unknown> = (value) => value;
const record = recordOf({}, {});

export const readFormAdvice = recordOf(
  {
    content: recordOf(
      {},
      {
        type: text,
        name: text,
        controls: listOf(record),
        /** "not_evaluated" while no risk at all has been assessed. */
        evaluated_status: text,
      },
    ),
  },
  {
    /** The server gets it back as it came. */
    _id: textOrNumber,
    /** Unix seconds. */
    advise_time: number,
    channel: text,
  },
);

const readControl = recordOf(
  { id: anyId },
  {
    /** "Select" or "NumInput". */
    type: text,
    name: text,
    /** The text of each can be just a number. */
    options: listOf(recordOf({ value: anyId }, { id: anything })),
    /** It is asked only when the controls with these ids have these answers. */
    conditions: listOf(recordOf({ id: anyId }, { expect_value: anything })),
  },
);

export type FormControl = Read<typeof readControl>;

/** How far somebody has come with a form. */
export const readFormResult = recordOf(
  {},
  {
    /** The answers, each by the id of its control, in the order in which they were given. */
    controlResults: listOf(record),
    currentIdx: number,
    deleteForm: flag,
  },
);

type ControlResult = Record<string, unknown>;

interface FormParts {
  session: Session;
  result?: Read<typeof readFormResult>;
  /** Reads the channel again. */
  refreshChannel: () => Promise<unknown>;
}

/** Something that the server asks, or shows, in one of its channels. What it asks can be left, and taken up again. */
export class ChannelForm {
  controlResults: readonly ControlResult[];
  /** The place of the control that is asked; the number of controls once all are answered. */
  currentIdx: number;

  constructor(
    readonly advice: Read<typeof readFormAdvice>,
    private readonly parts: FormParts,
  ) {
    this.controlResults = parts.result?.controlResults ?? [];
    this.currentIdx = parts.result?.currentIdx ?? 0;
    makeObservable(this, { controlResults: observableRef, currentIdx: observable });
  }

  get type() {
    return this.advice.content.type;
  }

  get name() {
    return this.advice.content.name;
  }

  /** What it consists of. Each type of form has controls of its own. */
  get controls(): readonly object[] {
    return this.advice.content.controls ?? [];
  }

  get advise_time() {
    return this.advice.advise_time ?? 0;
  }

  get currentControl() {
    return readControl(this.controls[this.currentIdx]);
  }

  /**
   * Completes once the server has stored the answer, which is when the next control shows. It does not while `isLast` says
   * that somebody has corrected the answer meanwhile.
   */
  nextStep(answer: ControlResult, isLast?: () => boolean) {
    return this.move(1, [...this.controlResults, answer], isLast);
  }

  preStep() {
    return this.move(-1, this.controlResults.slice(0, -1));
  }

  /** Ends the form. The channel lists it no more. */
  close() {
    const { controlResults, currentIdx } = this;
    return this.saveResult({ controlResults, currentIdx, deleteForm: true });
  }

  async saveResult(
    content: { controlResults: readonly ControlResult[]; currentIdx: number; deleteForm?: true },
    isLast = () => true,
  ) {
    const { session, refreshChannel } = this.parts;
    const { _id, channel = '' } = this.advice;
    await session.requestHealthCenterApi(`/users/${session.uid}/channels/${encodeURIComponent(channel)}/results`, {
      request: { method: 'PUT', params: { is_delete_advice: content.deleteForm }, body: { ...this.advice, content } },
      config: { changes: anyId(_id) },
    });
    if (!isLast()) return;
    const { controlResults, currentIdx } = content;
    runInAction(() => Object.assign(this, { controlResults, currentIdx }));
    // The channel may have read an older result meanwhile, and would show that to whoever comes back.
    void refreshChannel();
  }

  /** To the nearest control that fits the answers. The first and the last one fit all. */
  private move(step: 1 | -1, controlResults: readonly ControlResult[], isLast?: () => boolean) {
    const answers = Object.assign({}, ...controlResults) as ControlResult;
    const last = this.controls.length - 1;
    let currentIdx = this.currentIdx + step;
    while (currentIdx > 0 && currentIdx < last && !fits(this.controls[currentIdx]!, answers)) currentIdx += step;
    return this.saveResult({ controlResults, currentIdx }, isLast);
  }
}

const fits = (control: object, answers: ControlResult) =>
  readControl(control)?.conditions?.every(({ id, expect_value: wanted }) => {
    const given = answers[id];
    if (!Array.isArray(wanted)) return isSame(given, wanted);
    return Array.isArray(given) && wanted.every((value) => given.some((each) => isSame(each, value)));
  }) ?? true;

/** Answers are ids of options, and an id can be a text here and a number there. */
const isSame = (one: unknown, other: unknown) => (anyId(one) ?? one) === (anyId(other) ?? other);
