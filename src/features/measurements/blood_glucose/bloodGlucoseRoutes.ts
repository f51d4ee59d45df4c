import { TransitionPresets } from '@react-navigation/stack';

import { IconNames } from '../../../common/components/icons/Icon';
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';

export const bloodGlucoseRoutes = {
  BloodGlucoseDetail: {
    screen: lazyScreen(() => import('./BloodGlucoseDetail')),
    options: appStackNavigationOptions({ title: '血糖' }),
  },
  BloodGlucoseHistory: {
    screen: lazyScreen(() => import('./BloodGlucoseHistory')),
    options: appStackNavigationOptions({ title: '血糖历史' }),
  },
  BloodGlucoseInput: {
    screen: lazyScreen(() => import('./BloodGlucoseInput')),
    options: appStackNavigationOptions({
      title: '录入血糖',
      backIcon: IconNames.CLOSE,
      ...TransitionPresets.ModalSlideFromBottomIOS,
    }),
  },
};
