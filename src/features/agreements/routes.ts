/**
 * Types the params of `Agreement`, also for React Navigation's global list.
 */
export interface AgreementRoutes {
  Agreement: { title: string; url: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AgreementRoutes {}
  }
}
