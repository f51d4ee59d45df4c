import type { FeatureBundle } from '../../navigation/Hooks';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { comingRoutes } from '../../navigation/comingRoutes';
import { lazyScreen } from '../../common/lazyScreen';
import { signInRoutes } from '../sign_in/signInRoutes';
import type { PersonalCentreRoutes } from './routes';

/** The screens of the personal centre. */
export const PersonalCentreBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // A person who is signed in can add a further account.
    routes.register(signInRoutes);
    routes.register<PersonalCentreRoutes>({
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
