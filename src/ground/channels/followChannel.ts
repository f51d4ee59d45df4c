import type { Session } from '../session';
import { SocketReconnector } from '../sockets';

const SILENCE_MS = 5000;

/**
 * Opens the line of a channel. The server names the time of each change. What has changed before the line stood it need not
 * announce, so silence counts as a change at a time that nobody knows.
 */
export function followChannel(session: Session, path: string, onChange: (time: unknown) => unknown) {
  return new SocketReconnector(() => {
    const connection = session.connectHealthCenterSocket(path);
    let silence: ReturnType<typeof setTimeout> | undefined;
    connection.on('connect', () => (silence = setTimeout(() => void onChange(Symbol('unknown')), SILENCE_MS)));
    connection.on<{ last_update_time?: unknown } | undefined>('channel_changed', ({ data }) => {
      clearTimeout(silence);
      return onChange(data?.last_update_time);
    });
    connection.on('close', () => clearTimeout(silence));
    return connection;
  });
}
