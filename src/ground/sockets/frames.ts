/** What travels in either direction, as JSON: an event by its name, with its data. */
export interface SocketFrame {
  n?: string;
  d?: unknown;
  /** The connection's headers, in the first frame alone. */
  h?: Record<string, string>;
}

export const FIELD_NAME = 'n';
export const FIELD_DATA = 'd';

export const MESSAGE_NAME_HB = '_hb';
export const MESSAGE_NAME_SYS_ERR = '_sys_err';
