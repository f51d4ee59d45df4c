import { AppNavigationContainer } from '../../../navigation/AppNavigationContainer';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { kyvCreateStackNavigator } from '../../../navigation/kyvCreateStackNavigator';
import { Share } from './Share';

const ShareStack = kyvCreateStackNavigator({
  Share: { screen: Share, options: appStackNavigationOptions({ title: '', showBorder: false }) },
});

/** Apart from the screens of the account beneath, which stay as they are. */
const ShareNavigator = () => (
  <AppNavigationContainer>
    <ShareStack />
  </AppNavigationContainer>
);

export default ShareNavigator;
