import type { ComponentType } from 'react';

import { assert } from '../../../ground/async';
import { text } from '../../../ground/readers';
import { goBackFrom } from '../../../navigation/goBackFrom';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';

/** What a document is shown with. It can lead further into the documents and back, and nowhere else. */
export interface DocNavigation extends Navigation {
  navigation: Navigation;
  /** Closes all pages that have led here from the first one. */
  quit(): void;
  toDoc(id: string, type: string, title: string, screenProps?: object): void;
  toComponent<Props extends object>(view: ComponentType<Props>, title: string, screenProps?: Props): void;
}

type Page = Pick<ScreenProps<'HealthDocReader'>, 'navigation' | 'route'>;

/** The key of the first page, unless this is the first. A link can name any, so only one that is open counts. */
export function quitPageKeyOf({ navigation, route }: Page) {
  const key = text(route.params?.quitPageKey);
  return navigation.getState().routes.some((open) => open.key === key) ? key : undefined;
}

export function docNavigationOf(page: Page): DocNavigation {
  const { navigation, route } = page;
  const quitPageKey = quitPageKeyOf(page) ?? route.key;
  const refuse = () => console.warn('It is not allowed to navigate other page from HealthDocReader');
  return {
    ...navigation,
    navigation,
    quit: () => goBackFrom(navigation, quitPageKey),
    toDoc: (docId, docType, docTitle, screenProps = {}) =>
      navigation.push('HealthDocReader', { docId, docType, docTitle, screenProps, quitPageKey }),
    toComponent(component, docTitle, screenProps) {
      assert(isComponent(component), 'Only a component can be a page');
      navigation.push('HealthDocReader', { component, docTitle, screenProps: screenProps ?? {}, quitPageKey });
    },
    navigate: refuse,
    push: refuse,
    replace: refuse,
    popTo: refuse,
    dispatch(action) {
      if (typeof action === 'object' && action.type === 'GO_BACK') navigation.dispatch(action);
      else console.warn('Only BACK action allowed in HealthDocReader');
    },
  };
}

/** Those that are wrapped are objects with a mark that no JSON can bring. */
export const isComponent = (value: unknown): value is ComponentType<object> =>
  typeof value === 'function' || typeof (value as { $$typeof?: unknown } | null | undefined)?.$$typeof === 'symbol';
