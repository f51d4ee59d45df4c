import { listOf, recordOf, text } from '../../ground/readers';
import { createHealthCenterAPIRequestor, transformFromSirenArray } from '../../ground/requests';

const readTerm = recordOf({ id: text }, { title: text, subtitle: text });

/** A kind of action that people can plan. */
export class ActionTerm {
  constructor(readonly json: NonNullable<ReturnType<typeof readTerm>>) {}

  get id() {
    return this.json.id;
  }

  get title() {
    return this.json.title ?? '';
  }

  get subtitle() {
    return this.json.subtitle ?? '';
  }
}

/** The terms are the same for everybody, so no token goes along. */
export async function fetchActionTerm(): Promise<Record<string, ActionTerm | undefined>> {
  const answer = await createHealthCenterAPIRequestor()('/action_items', { config: { transformer: transformFromSirenArray } });
  const terms = listOf(readTerm)(answer) ?? [];
  return Object.fromEntries(terms.map((term) => [term.id, new ActionTerm(term)]));
}
