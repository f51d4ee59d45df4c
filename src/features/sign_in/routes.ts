export interface SignInRoutes {
  Login: undefined;
  VeriCode: { mobile: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends SignInRoutes {}
  }
}
