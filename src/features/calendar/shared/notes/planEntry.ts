import { anyId, listOf, number, recordOf, text, type Read } from '../../../../ground/readers';

const readPlannedAction = recordOf(
  {
    /** That of its detail, too. */
    id: anyId,
  },
  {
    /** "done", "active", "planned" or "expired". */
    state: text,
    button_text: text,
    progress: number,
    goal: number,
    /** The name of what its button does. */
    action: text,
  },
);

export type PlannedAction = Read<typeof readPlannedAction>;

export const readPlanEntry = recordOf({}, { plans: listOf(recordOf({ date: text }, { actions: listOf(readPlannedAction) })) });

export const readPlanDetail = recordOf(
  {},
  {
    id: anyId,
    title: text,
    subtitle: text,
    /** "progress" for what is measured against a goal. */
    action_type: text,
  },
);
