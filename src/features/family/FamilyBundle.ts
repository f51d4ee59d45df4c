/*
 * Registers the two family screens with their header options when the app is created. Each
 * import() stands inside a function, so a screen's module is not requested until lazyScreen calls
 * that function.
 */
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import type { FeatureBundle } from '../../navigation/Hooks';
import type { FamilyRoutes } from './routes';

export const FamilyBundle: FeatureBundle = {
  onAppCreate({ routes }) {
    routes.register<FamilyRoutes>({
      FamilyAgreement: {
        screen: lazyScreen(() => import('./members/FamilyAgreement')),
        options: appStackNavigationOptions({ title: '添加家庭亲友', dark: true, showBorder: false }),
      },
      FamilyMembers: {
        screen: lazyScreen(() => import('./members/FamilyMembers')),
        options: appStackNavigationOptions({ title: '家庭亲友', dark: true }),
      },
    });
  },
};
