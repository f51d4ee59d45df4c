export interface MessageRoutes {
  DefaultMessageBox: { channelId: string; title: string };
  MessageContentScreen: object | undefined;
  MessageCenter: undefined;
  MessageServiceScreen: { id: string; title: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends MessageRoutes {}
  }
}
