import { TransitionPresets } from '@react-navigation/stack';

import { IconNames } from '../../../common/components/icons/Icon';
import { lazyScreen } from '../../../common/lazyScreen';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';

export const bloodPressureRoutes = {
  BloodPressureDetail: {
    screen: lazyScreen(() => import('./BloodPressureDetail')),
    options: appStackNavigationOptions({ title: '血压' }),
  },
  BloodPressureHistory: {
    screen: lazyScreen(() => import('./BloodPressureHistory')),
    options: appStackNavigationOptions({ title: '血压历史' }),
  },
  BloodPressureInput: {
    screen: lazyScreen(() => import('./BloodPressureInput')),
    options: appStackNavigationOptions({
      title: '录入血压',
      backIcon: IconNames.CLOSE,
      ...TransitionPresets.ModalSlideFromBottomIOS,
    }),
  },
};
