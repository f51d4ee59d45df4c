export interface FamilyRoutes {
  FamilyAgreement: undefined;
  /** Which of the account's families, by its place in the list. */
  FamilyMembers: { idx: number };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends FamilyRoutes {}
  }
}
