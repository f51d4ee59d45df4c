import { DefaultTheme, ThemeProvider } from '@react-navigation/native';

import { AppNavigationContainer } from '../../navigation/AppNavigationContainer';
import { kyvCreateStackNavigator } from '../../navigation/kyvCreateStackNavigator';
import { agreementRoute } from './agreementRoute';
import { PrivacyDialog } from './PrivacyDialog';

const PrivacyStack = kyvCreateStackNavigator({
  PrivacyDialog: { screen: PrivacyDialog, options: { headerShown: false, cardStyle: { backgroundColor: 'transparent' } } },
  Agreement: agreementRoute,
});

// The app shows through behind the dialog.
const seeThrough = { ...DefaultTheme, colors: { ...DefaultTheme.colors, background: 'transparent' } };

/** The dialog and the agreements that its notice names, which open over it. */
const PrivacyNavigator = () => (
  <AppNavigationContainer>
    <ThemeProvider value={seeThrough}>
      <PrivacyStack />
    </ThemeProvider>
  </AppNavigationContainer>
);

export default PrivacyNavigator;
