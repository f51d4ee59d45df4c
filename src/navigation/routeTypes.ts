import type { ParamListBase } from '@react-navigation/native';
import type { StackNavigationProp } from '@react-navigation/stack';

/** Every route with what it is opened with. Each feature adds its own in its `routes.ts`. */
export type Routes = ReactNavigation.RootParamList;

export type RouteName = keyof Routes;

type Open = <Name extends RouteName>(
  name: Name,
  ...params: undefined extends Routes[Name] ? [params?: Routes[Name]] : [params: Routes[Name]]
) => void;

/** React Navigation's own type checks the same, but answers a mistyped name with pages of text. */
export interface Navigation extends Omit<StackNavigationProp<ParamListBase>, 'navigate' | 'push' | 'replace' | 'popTo'> {
  navigate: Open;
  push: Open;
  replace: Open;
  popTo: Open;
}

type KeyOf<Params> = Params extends object ? keyof Params : never;

/** Callers are held to the declared types. But a link opens every screen with any JSON, so the screen checks each value. */
export type ArrivedParams<Name extends RouteName> = { readonly [Key in KeyOf<Routes[Name]>]?: unknown };

/** What the screen of a route gets. */
export interface ScreenProps<Name extends RouteName> {
  navigation: Navigation;
  route: { key: string; name: string; params?: ArrivedParams<Name> };
}
