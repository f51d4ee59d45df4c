import type { iconDrawings } from './iconDrawings';
import { iconNames } from './startIcons';

export type IconName = keyof typeof iconDrawings;

type Known = { readonly [Name in IconName]: Name };
type Unknown = Readonly<Record<string, IconName | undefined>>;

/** Every icon by its name. A name that is only known as text is looked up here, and may not exist. */
export const IconNames = Object.fromEntries(iconNames.map((name) => [name, name])) as Known & Unknown;
