import { show } from '../../../common/components/dialogs/toast';
import { reasonOf } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

/** For what nobody waits for: a toast says how it went, wherever the person is by then. */
export async function tellOutcome(work: Promise<unknown>, session: Session, doneText?: string) {
  const outcome = await work.then(
    () => doneText,
    (error: unknown) => reasonOf(error),
  );
  if (outcome && !session.ended) show(outcome);
}
