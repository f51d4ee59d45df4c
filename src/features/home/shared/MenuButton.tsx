/*
 * Shows the person's avatar as a button at the left of a header and passes taps to `onPress`. It
 * renders nothing until the profile has loaded, so no half-filled picture appears.
 */
import { Avatar } from '../../../common/components/avatars/Avatar';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { NavigationButton } from '../../../navigation/headerButtons';

/** The person's picture, which opens a menu. */
const MenuButton = withAppContext(['userProfile'])(function MenuButton({
  userProfile,
  onPress,
}: FromAppContext<'userProfile'> & { onPress: () => void }) {
  if (!userProfile.loaded) return null;
  return (
    <NavigationButton left accessibilityLabel="菜单" onPress={onPress}>
      <Avatar profile={userProfile} size={28} />
    </NavigationButton>
  );
});

export default MenuButton;
