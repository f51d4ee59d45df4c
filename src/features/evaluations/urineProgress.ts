import { anyId, listOf, recordOf, text, type Read, type Reader } from '../../ground/readers';

const colored = recordOf({ text }, { color: text });
const tip: Reader<string | Read<typeof colored>> = (value) => text(value) ?? colored(value);
const tips: Reader<string | Read<typeof tip>[]> = (value) => text(value) ?? listOf(tip)(value);

/** How the urinalysis goes that a toilet makes now. */
export const readUrineProgress = recordOf(
  {},
  {
    message: text,
    /** A colour is "alert" or "warn". */
    tips,
    /** Where a link leads: "latest_urine_progress" is the progress screen. */
    forward: text,
    /**
     * The newest last. The status is "triggering", "collecting", "analyzing", "success" or "failed"; the action is the
     * start that it goes back to.
     */
    procs: listOf(recordOf({}, { status: text, action_id: anyId, test_item_info: recordOf({}, {}) })),
    error: recordOf({}, { message: text }),
  },
);

export type UrineProgressReport = Read<typeof readUrineProgress>;
