/**
 * Types the parameters of the message screens and merges them into React Navigation's global list,
 * against which navigation calls are checked.
 */
export interface MessageRoutes {
  DefaultMessageBox: { channelId: string; title: string };
  MessageContentScreen: { url: string; title: string };
  MessageCenter: undefined;
  MessageServiceScreen: { id: string; title: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MessageRoutes {}
  }
}
