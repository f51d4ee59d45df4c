import { anyId, flag, listOf, number, recordOf, tableFrom, text, type Read, type Reader } from '../../ground/readers';

const idOrEmpty: Reader<string> = (value) => anyId(value) ?? '';

const readButton = recordOf(
  {},
  {
    button_text: text,
    /** With it, the answer adds something to the plan. */
    cmd: text,
    dialog: recordOf({}, { title: text, text, footText: text }),
  },
);

export type PickButton = Read<typeof readButton>;

/** How an action is carried out while it is in one of its states. */
const readDescriptor = recordOf(
  {},
  {
    /** The kind of screen. */
    type: text,
    /** Of a questionnaire or an article. */
    record_id: anyId,
    /** What people can answer instead of a plain check-in. */
    pick_action: listOf(recordOf({}, { type: text, title: text, subtitle: text, buttons: listOf(readButton) })),
    /** The moods to choose from. */
    buttons: listOf(recordOf({}, { value: text, button_text: text })),
  },
);

/** What an action of a journey is about. */
export const readActionDetail = recordOf(
  { id: idOrEmpty },
  {
    title: text,
    subtitle: text,
    /** "once" for what is done in one go. */
    action_type: text,
    /** The progress that completes it. */
    default_target: number,
    /** "time" in seconds, or "quantity" in millilitres. */
    scale: text,
    /** The amounts that one press adds. */
    input_range: listOf(number),
    tips: listOf(text),
    message: listOf(recordOf({}, { id: anyId, name: text, message: listOf(text) })),
    /** By the state of the action. */
    actions: tableFrom(readDescriptor),
    /** Advice by section, of which some is there in several variants. */
    content: recordOf({}, {}),
  },
);

export type ActionDetail = Read<typeof readActionDetail>;

export const readPlanAction = recordOf(
  {
    /** The id of its detail. */
    type: idOrEmpty,
  },
  {
    /** "planned", "active", "done" or "expired". */
    state: text,
    /** The ids of the journeys that it belongs to. */
    journeys: listOf(anyId),
    progress: number,
    target: number,
    button_text: text,
    /** It wants nothing more of the person. */
    closed: flag,
    desc: recordOf(
      {},
      {
        /** Which variant of the advice is meant for this person, by its path such as "urinalysis-desc". */
        selections: tableFrom(anyId),
      },
    ),
  },
);

export type PlanAction = Read<typeof readPlanAction>;

export const readJourneyPlans = recordOf(
  {},
  { plan: listOf(recordOf({ date: text }, { actions: listOf(readPlanAction) })), details: listOf(readActionDetail) },
);

export type JourneyPlans = Read<typeof readJourneyPlans>;
