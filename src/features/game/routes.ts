export interface PlantGameRoutes {
  PlantGame: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PlantGameRoutes {}
  }
}
