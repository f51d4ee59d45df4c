import { observer } from 'mobx-react-lite';
import { createContext, useContext, type ComponentType, type FunctionComponent } from 'react';

import { assert } from '../../ground/async';
import type { AppContext, ContextKey, ContextValues } from './AppContext';
import { observing } from './observing';

const CurrentAppContext = createContext<AppContext | null>(null);

export const AppContextProvider = CurrentAppContext.Provider;

/**
 * Gives a screen the stores that it names, always those of the current account, and draws it again when anything
 * that it reads from them changes. A property that its parent sets wins over a store of the same name.
 */
export function withAppContext<Key extends ContextKey>(keys: readonly Key[]) {
  return <Props extends object>(component: FunctionComponent<Props>) => {
    assert(
      Boolean(component),
      () => `You must pass a component to the function returned by contextual. Instead received ${JSON.stringify(component)}`,
    );
    const name = component.displayName || component.name || 'Component';
    const Observing = observing(component) as ComponentType<object>;

    function Contextual(ownProps: object) {
      const context = useContext(CurrentAppContext);
      assert(context, 'There is no app context above this component');
      return <Observing {...context?.context(keys)} {...ownProps} />;
    }
    Contextual.displayName = `Contextual(${name})`;

    type OwnProps = Omit<Props, Key> & Partial<Pick<Props, Key & keyof Props>>;
    return observer(Contextual) as FunctionComponent<OwnProps>;
  };
}

/** For screens that use `withAppContext(['a', 'b'])`: what it gives them. */
export type FromAppContext<Key extends ContextKey> = Pick<ContextValues, Key>;
