import type { FeatureBundle } from '../app/Hooks';
import { comingRoutes } from '../app/navigation/comingRoutes';

/** The screens of the personal centre. */
export const PersonalCentreBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register(
      comingRoutes(
        'About',
        'Agreement',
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
        'Login',
        'VeriCode',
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
