/*
 * Tells phones over sockets that a channel has changed, and lets them fetch its advices or
 * messages by GET. A socket gets such an event once its sign-in is accepted, so a phone that
 * connects late still learns that there is something to read.
 */
import { collection, done, resource } from '../server/answers';
import { anyone, signedIn, type ResourceGroup } from '../server/routes';
import { advicePath, messagePath } from '../world/Channels';

export const channels: ResourceGroup = ({ channels, sockets }) => {
  sockets.serve('/users/:uid/channels/:name', (socket) => {
    const { last_update_time } = channels.stateAt(socket.path);
    socket.send('channel_changed', { last_update_time });
  });
  sockets.serve('/users/:uid/user_message_channels/:name', (socket) => socket.send('channel_changed'));

  return [
    // From the phone page, where somebody plays the server.
    anyone('POST /simulator/messages', ({ body: { uid, channel, title, message } }) => {
      channels.writeMessage(String(uid), String(channel), { title: String(title), message: String(message) });
      return done;
    }),

    signedIn('GET /api/health_center/users/:uid/channels/:name', ({ params: { uid, name } }) => {
      const { advices } = channels.stateAt(advicePath(uid, name));
      return resource({ advices });
    }),

    signedIn('GET /api/health_center/users/:uid/user_message_channels/:name', ({ params: { uid, name }, query }) => {
      // Query values come as texts, hence the Number calls below. Both time bounds are exclusive:
      // after=5 and before=9 keep 6 to 8.
      const { after = -Infinity, before = Infinity, limit = Infinity, reverse } = query;
      const messages = channels
        .messagesAt(messagePath(uid, name))
        .filter(({ created_time }) => created_time > Number(after) && created_time < Number(before));
      // Turned round before the cut, so reverse=true with limit=2 gives the last two of the list,
      // the very last first.
      return collection((reverse === 'true' ? messages.toReversed() : messages).slice(0, Number(limit)));
    }),
  ];
};
