import { anyId, listOf, number, recordOf, text, type Read } from '../../ground/readers';
import { tableOf } from '../../ground/tableOf';

const texts = listOf(text);

const readContent = recordOf(
  {},
  {
    summary: recordOf({}, { title: text, desc: text }),
    solution: recordOf({}, { title: text, text, pics: texts }),
    knowledge: recordOf({}, { record_id: anyId }),
    /** Anything at all: then the doctors are offered. */
    consult: (value) => value ?? undefined,
    /** Who needs it. */
    crowd: texts,
    /** What it does in the body. */
    effects: texts,
    /** Products of the shop. */
    purchase: texts,
    warm_tip: recordOf({}, { tip: recordOf({}, { text }), desc: text }),
    /** The article of a short read. */
    record_id: anyId,
  },
);

export type ActionContent = Read<typeof readContent>;

const readButton = recordOf(
  {},
  {
    /** The name of a command of the calendar. */
    btn_cmd: text,
    cmd_settings: recordOf({}, { create_params: recordOf({}, {}) }),
    /** How much one press adds. */
    input: number,
  },
);

const readDescriptor = recordOf(
  {},
  {
    /** The kind of screen on which people do it. */
    type: text,
    /** Of a questionnaire. */
    record_id: anyId,
    content_btn: recordOf({}, { items: listOf(readButton) }),
    content: readContent,
  },
);

export type ActionDescriptor = Read<typeof readDescriptor>;

/** By the state of an action. */
export const readActions = recordOf(
  {},
  { active: readDescriptor, done: readDescriptor, planned: readDescriptor, expired: readDescriptor },
);

/** The kinds of screens that show a done action as they showed the active one, unless told otherwise. */
const ActionCopy: readonly (string | undefined)[] = [
  'punch_the_clock',
  'time_progress',
  'short_science_popularization',
  'quantity_progress',
];

/** What an action offers in each of its states. */
export class ActionTermActions {
  private readonly states;

  constructor(states: Read<typeof readActions>) {
    this.states = tableOf<ActionDescriptor | undefined>(states);
  }

  /** For whoever does not care about the state. */
  get actionInfo() {
    return this.states.active;
  }

  action(state = '') {
    const { active, done } = this.states;
    const saysNothing = done && done.type === active?.type && Object.keys(done).length === 1;
    return state === 'done' && saysNothing && ActionCopy.includes(done.type) ? active : this.states[state];
  }
}
