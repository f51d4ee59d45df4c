import type { WebSocketListener, WebSockets } from './webSockets';

/** What browsers, React Native and Node packages agree on. */
interface StandardWebSocket {
  readonly readyState: number;
  onopen: unknown;
  onmessage: unknown;
  onclose: unknown;
  onerror: unknown;
  send(text: string): void;
  close(): void;
}

const OPEN = 1;
const CLOSED = 3;
/** On a dead line a system can take a minute to notice that nobody answers the closing. */
const CLOSING_MS = 1000;

export const standardWebSockets = (Socket: new (url: string) => StandardWebSocket): WebSockets => ({
  open(url: string, listener: WebSocketListener) {
    const socket = new Socket(url);
    let closed = false;
    let isUnwanted = false;

    function onClosed() {
      if (closed) return;
      closed = true;
      listener.onClose();
    }

    // React Native loses a closing that comes before.
    socket.onopen = () => (isUnwanted ? socket.close() : listener.onOpen());
    socket.onmessage = ({ data }: { data: unknown }) => socket.readyState === OPEN && listener.onMessage(String(data));
    socket.onclose = onClosed;
    socket.onerror = () => {}; // a close follows

    return {
      get state() {
        return closed ? CLOSED : socket.readyState;
      },
      send: (text) => socket.send(text),
      close() {
        isUnwanted = true;
        socket.close();
        setTimeout(onClosed, CLOSING_MS);
      },
    };
  },
});
