import type { FeatureBundle } from '../../navigation/Hooks';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import { lazyScreen } from '../../common/lazyScreen';
import { signInRoutes } from '../sign_in/signInRoutes';

/** The screens of the personal centre. */
export const PersonalCentreBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register({
      // A person who is signed in can add a further account.
      ...signInRoutes,
      About: {
        screen: lazyScreen(() => import('./screens/About')),
        options: appStackNavigationOptions({ title: '关于我们' }),
      },
      ...comingRoutes(
        'UserHealthInfo',
        'UserHobby',
        'DietaryHabit',
        'HealthHistory',
        'DiseaseDetail',
        'UserAccount',
        'UserProfile',
        'UserProfileEdit',
        'SwitchAccount',
        'CancelAccount',
        'VeriCancelAccount',
        'Settings',
        'NotificationSettings',
        'Orders',
        'Payment',
        'Coupons',
        'CouponChoosing',
        'TestReports',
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
