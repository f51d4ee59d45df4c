/*
 * Registers the screens of the personal centre with the app's routes, together with those for
 * signing in. Eight-odd screens have their own table entry, with a module that is imported through
 * a function and the options of its header, while the remaining names are spread in from
 * comingRoutes. The names are what other code navigates to, so a renamed key has to change in
 * PersonalCentreRoutes and at its callers, too.
 */
import type { FeatureBundle } from '../../navigation/Hooks';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import { lazyScreen } from '../../common/lazyScreen';
import { signInRoutes } from '../sign_in/signInRoutes';
import type { PersonalCentreRoutes } from './routes';

/** The screens of the personal centre. */
export const PersonalCentreBundle: FeatureBundle = {
  // Both registrations go into the same routes object, so a name used here must not clash with one
  // in signInRoutes.
  onAppCreate({ routes }) {
    // A person who is signed in can add a further account.
    routes.register(signInRoutes);
    // Each import() stands inside a function, so registering the table loads no screen. The module
    // is fetched when lazyScreen calls that function.
    routes.register<PersonalCentreRoutes>({
      About: {
        screen: lazyScreen(() => import('./screens/About')),
        options: appStackNavigationOptions({ title: '关于我们' }),
      },
      UserProfile: {
        screen: lazyScreen(() => import('./profile/UserProfile')),
        options: appStackNavigationOptions({ title: '个人信息' }),
      },
      UserProfileEdit: {
        screen: lazyScreen(() => import('./profile/UserProfileEdit')),
        options: appStackNavigationOptions({ title: '' }),
      },
      Settings: {
        screen: lazyScreen(() => import('./settings/Settings')),
        options: appStackNavigationOptions({ title: '设置' }),
      },
      NotificationSettings: {
        screen: lazyScreen(() => import('./settings/NotificationSettings')),
        options: appStackNavigationOptions({ title: '新消息通知' }),
      },
      SwitchAccount: {
        screen: lazyScreen(() => import('./account/SwitchAccount')),
        options: appStackNavigationOptions({ title: '我的账号' }),
      },
      UserAccount: {
        screen: lazyScreen(() => import('./account/UserAccount')),
        options: appStackNavigationOptions({ title: '我的账号' }),
      },
      CancelAccount: {
        screen: lazyScreen(() => import('./account/CancelAccount')),
        options: appStackNavigationOptions({ title: '账号注销' }),
      },
      VeriCancelAccount: {
        screen: lazyScreen(() => import('./account/VeriCancelAccount')),
        options: appStackNavigationOptions({ title: '身份验证', showBorder: false }),
        // The answer ignores the link's parameters, so no form of link gets through. The screen is
        // reached by navigation inside the app.
        acceptsLink: () => false, // it sends an SMS as soon as it opens
      },
      ...comingRoutes(
        'UserHealthInfo',
        'UserHobby',
        'DietaryHabit',
        'HealthHistory',
        'DiseaseDetail',
        'Orders',
        'Payment',
        'Coupons',
        'CouponChoosing',
        'MineHealthData',
        'UserGuide',
        'BindToilet',
        'MineHealthRecordScreen',
        'MineHealthRecordDetailScreen',
        'MineHealthRecordPublishScreen',
      ),
    });
  },
};
