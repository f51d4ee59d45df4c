import { recordOf, tableFrom, text, type Read } from '../../../../ground/readers';
import type { ActionDetail, PlanAction } from '../../journeyPlans';

const readAdvice = recordOf({}, { title: text, text });

const readSections = tableFrom(
  recordOf({}, { title: text, times: text, desc: readAdvice, basic: readAdvice, lab: readAdvice, auxiliary: readAdvice }),
);

export type Advice = Read<typeof readAdvice>;
export type Section = Read<typeof readSections>[string];

/** The advice of an action, each part in the variant that the server has chosen for this person. */
export function chosenContent({ content = {} }: ActionDetail, action?: PlanAction) {
  const selections = Object.entries(action?.desc?.selections ?? {});
  const chosen = selections.reduce<object>((content, [path, variant]) => choose(content, path.split('-'), variant), content);
  return Object.entries(readSections(chosen) ?? {}).filter(([, section]) => hasFields(section));
}

export const hasFields = (record?: object): record is object => Object.keys(record ?? {}).length > 0;

/** Puts one of the variants at the end of the path in their place. A path that leads nowhere changes nothing. */
function choose(content: object, [key = '', ...rest]: string[], variant: string): object {
  const inner = memberOf(content, key);
  if (!(inner instanceof Object)) return content;
  return { ...content, [key]: rest.length ? choose(inner, rest, variant) : memberOf(inner, variant) };
}

const memberOf = (record: object, key: string): unknown =>
  Object.hasOwn(record, key) ? (record as Record<string, unknown>)[key] : undefined;
