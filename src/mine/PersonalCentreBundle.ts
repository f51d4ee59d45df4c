/*
 * Adds routes to the app's registry when the app is created: the sign-in routes first, then a
 * placeholder screen under each name listed here.
 */
import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';
import { signInRoutes } from '../app/sign_in/signInRoutes';

/** The screens of the personal centre. */
export const PersonalCentreBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    // A person who is signed in can add a further account.
    routes.register(signInRoutes);
    // A later `register` wins for the same name, so a name listed here that `signInRoutes` also
    // has would lose its sign-in screen to the placeholder.
    routes.register(
      comingRoutes(
        'About',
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
    );
  },
};
