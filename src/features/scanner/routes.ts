/**
 * Without params, `Scan` tries the default handlers in their order.
 */
export interface ScannerRoutes {
  Scan: { handlers?: readonly string[] } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends ScannerRoutes {}
  }
}
