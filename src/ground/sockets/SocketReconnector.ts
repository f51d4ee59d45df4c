import type { WebSocketConnection } from './WebSocketConnection';

const RECONNECT_MS = 3000;

/** Keeps a line open until `shutdown`: each time that it closes, a new connection follows. */
export class SocketReconnector {
  private connection: WebSocketConnection | null = null;
  private isShutDown = false;
  private readonly reconnectStrategy: () => number;

  constructor(
    /** Gives a new connection, with the caller's handlers on it. */
    private readonly connect: () => WebSocketConnection,
    { reconnectStrategy = () => RECONNECT_MS }: { reconnectStrategy?: () => number } = {},
  ) {
    this.reconnectStrategy = reconnectStrategy;
    this.createConnection();
  }

  shutdown() {
    this.isShutDown = true;
    this.connection?.close();
    this.connection = null;
  }

  /** Says it on the line that is open now. While there is none, it is lost. */
  emit(name: string, data?: unknown) {
    if (this.connection?.isOpen) this.connection.emit(name, data);
  }

  private createConnection() {
    if (this.isShutDown) return;
    const connection = this.connect();
    connection.on('close', () => {
      // A server can name an event of its own so.
      if (!connection.isAlive) setTimeout(() => this.createConnection(), this.reconnectStrategy());
    });
    this.connection = connection;
  }
}
