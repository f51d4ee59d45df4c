/**
 * Declares the game's screen, without parameters, for React Navigation's global types.
 */
export interface PlantGameRoutes {
  PlantGame: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PlantGameRoutes {}
  }
}
