import { anyId, expected, listOf, number, recordOf, text, type Read, type Reader } from '../../ground/readers';
import { createHealthCenterAPIRequestor, forList } from '../../ground/requests';
import { tableOf } from '../../ground/tableOf';
import { ActionTermActions, readActions } from './ActionTermActions';

const readTerm = recordOf(
  { id: anyId },
  {
    action_type: text,
    title: text,
    subtitle: text,
    /** In `unit`; "second" means that people read minutes. */
    default_target: number,
    unit: text,
    time_range: text,
    actions: readActions,
  },
);

/** A kind of action that people can plan. */
export class ActionTerm {
  readonly actions: ActionTermActions | null;

  constructor(readonly json: Read<typeof readTerm>) {
    this.actions = json.actions ? new ActionTermActions(json.actions) : null;
  }

  get id() {
    return this.json.id;
  }

  get actionType() {
    return this.json.action_type;
  }

  get title() {
    return this.json.title ?? '';
  }

  get subtitle() {
    return this.json.subtitle ?? '';
  }

  get default_target() {
    return this.json.default_target;
  }

  get unit() {
    return this.json.unit ?? '';
  }

  /** When in the day it can be done. */
  get timeRange() {
    return this.json.time_range ?? '[00:00, 24:00]';
  }

  /** What people adjust when they change its target. */
  get scale() {
    const type = this.actions?.actionInfo?.type;
    return type === 'time_progress' ? 'time' : type === 'quantity_progress' ? 'quantity' : null;
  }
}

/** Screens hand each other a term, while a page of the server or a link brings its plain record. */
export const anyActionTerm: Reader<ActionTerm> = (value) => {
  if (value instanceof ActionTerm) return value;
  const json = readTerm(value);
  return json && new ActionTerm(json);
};

/** By id. The terms are the same for everybody, so no token goes along. */
export async function fetchActionTerm() {
  const answer = await createHealthCenterAPIRequestor()('/action_items', forList());
  const terms = expected(listOf(anyActionTerm)(answer), 'kinds of actions');
  return tableOf(Object.fromEntries(terms.map((term) => [term.id, term])));
}
