/*
 * Draws a header button whose badge and spoken label both follow the unread count of
 * messageCenter. With 3 unread the label is "消息，3 条未读"; with 0 it is just "消息". A press only
 * navigates and leaves the count alone.
 */
import { useNavigation } from '@react-navigation/native';

import { NavigationIconButton } from '../../../navigation/headerButtons';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { IconNames } from '../../../common/components/Icon';
import type { Navigation } from '../../../navigation/routeTypes';

/** Opens the message centre, and says how much waits there. */
export const MessageButton = withAppContext(['messageCenter'])(function MessageButton({
  messageCenter: { unreadNum },
}: FromAppContext<'messageCenter'>) {
  const navigation = useNavigation<Navigation>();
  return (
    <NavigationIconButton
      right
      icon={IconNames.MESSAGE_BOX}
      badge={unreadNum}
      accessibilityLabel={unreadNum ? `消息，${unreadNum} 条未读` : '消息'}
      onPress={() => navigation.navigate('MessageCenter')}
    />
  );
});
