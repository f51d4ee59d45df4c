import type { ActionWithTerm } from '../actionsOn';

const kinds = [
  { state: 'active', title: '今日待办', note: '' },
  { state: 'done', title: '已完成', note: '' },
  { state: 'expired', title: '已过期', note: '' },
  { state: 'planned', title: '未来待办', note: '不可提前完成' },
];

/** The actions of a day by their state. One in which none is has no section. */
export const sectionsOf = (actions: readonly ActionWithTerm[]) =>
  kinds
    .map((kind) => ({ ...kind, actions: actions.filter(({ action }) => action.state === kind.state) }))
    .filter(({ actions }) => actions.length);
