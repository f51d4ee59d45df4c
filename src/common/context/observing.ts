import { observer } from 'mobx-react-lite';
import type { FunctionComponent } from 'react';

/** The component as one that follows what it reads. Those that do already are no functions any more. */
export const observing = <Props extends object>(component: FunctionComponent<Props>): FunctionComponent<Props> =>
  typeof component === 'function' ? observer(component) : component;
