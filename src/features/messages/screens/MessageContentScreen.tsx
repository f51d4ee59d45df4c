/*
 * Opens the address from the route in a web screen; one that is missing or unreadable becomes an
 * empty string.
 */
import { text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';

/** The page that a message leads to. */
const MessageContentScreen = ({ route }: ScreenProps<'MessageContentScreen'>) => (
  <WebScreen url={text(route.params?.url) ?? ''} />
);

export default MessageContentScreen;
