export interface RecordRoutes {
  RecordsList: object | undefined;
  RecordsHome: object | undefined;
  AddRecord: object | undefined;
  ScaleReport: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends RecordRoutes {}
  }
}
