export interface WebSocketListener {
  onOpen(): void;
  onMessage(text: string): void;
  /** Comes once for every socket, also for one that never opened. */
  onClose(): void;
}

export interface PhoneWebSocket {
  /** 0 connecting, 1 open, 2 closing, 3 closed. */
  readonly state: number;
  send(text: string): void;
  close(): void;
}

export interface WebSockets {
  open(url: string, listener: WebSocketListener): PhoneWebSocket;
}
