import { isWebAddress } from '../../platform/webAddress';
import { CONFIG } from '../requests/config';
import { WebSocketConnection, type ConnectionOptions } from './WebSocketConnection';

export type SocketOptions = Pick<ConnectionOptions, 'params' | 'headers'>;

export const createHealthCenterSocketConnector =
  () =>
  (path: string, { params, headers, session }: SocketOptions & { session?: { token?: string } } = {}) => {
    const url = `${socketBase()}${CONFIG.api_root}/health_center${path}`;
    const connection = new WebSocketConnection(url, {
      params,
      headers: session?.token ? { ...headers, Authorization: `Bearer ${session.token}` } : headers,
    });
    connection.on('err', ({ data }) => console.error(`Socket error for connection: ${url}, error: ${JSON.stringify(data)}`));
    return connection;
  };

function socketBase() {
  const { api_endpoint } = CONFIG;
  if (!isWebAddress(api_endpoint)) throw new Error('api_endpoint must starts with http:// or https://');
  return api_endpoint.replace(/^http/i, 'ws');
}
