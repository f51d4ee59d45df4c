export * from './createHealthCenterSocketConnector';
export * from './SocketReconnector';
export * from './WebSocketConnection';
