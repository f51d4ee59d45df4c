import { anyRecord } from '../readers';
import type { Session } from '../session';
import { SocketReconnector } from '../sockets';

const SILENCE_MS = 5000;

/** It equals no other. */
const unknownTime = () => Symbol('unknown');

/**
 * Opens the line of a channel. The server names the time of each change. What has changed before the line stood it need not
 * announce, so silence counts as a change at a time that nobody knows.
 */
export function followChannel(session: Session, path: string, onChange: (time: unknown) => unknown) {
  return new SocketReconnector(() => {
    const connection = session.connectHealthCenterSocket(path);
    let silence: ReturnType<typeof setTimeout> | undefined;
    connection.on('connect', () => (silence = setTimeout(() => void onChange(unknownTime()), SILENCE_MS)));
    connection.on('channel_changed', ({ data }) => {
      clearTimeout(silence);
      const { last_update_time = unknownTime() } = anyRecord(data);
      return onChange(last_update_time);
    });
    connection.on('close', () => clearTimeout(silence));
    return connection;
  });
}
