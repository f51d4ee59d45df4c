import { TransitionPresets } from '@react-navigation/stack';

import { IconNames } from '../../common/components/icons/Icon';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { RouteMap } from '../../navigation/RouteRegistry';
import { agreementRoute } from '../agreements/agreementRoute';
import type { AgreementRoutes } from '../agreements/routes';
import { Login } from './Login';
import type { SignInRoutes } from './routes';
import { VeriCode } from './VeriCode';

const floating = { title: '', float: true, showBorder: false };

/** They stand alone while nobody is signed in, and among all other screens to add a further account. */
export const signInRoutes: RouteMap<keyof (SignInRoutes & AgreementRoutes)> = {
  Login: {
    screen: Login,
    options: appStackNavigationOptions(({ navigation }) => ({
      ...floating,
      ...TransitionPresets.ModalSlideFromBottomIOS,
      backIcon: IconNames.CLOSE,
      // Without a way back it would be empty.
      headerShown: navigation.canGoBack(),
    })),
  },
  VeriCode: {
    screen: VeriCode,
    options: appStackNavigationOptions(floating),
    acceptsLink: () => false, // it sends an SMS as soon as it opens
  },
  Agreement: agreementRoute,
};
