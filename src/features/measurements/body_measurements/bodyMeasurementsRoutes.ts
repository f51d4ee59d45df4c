import { TransitionPresets } from '@react-navigation/stack';

import { IconNames } from '../../../common/components/icons/Icon';
import { lazyScreen } from '../../../common/lazyScreen';
import { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';

export const bodyMeasurementsRoutes = {
  BodyMeasurementsDetail: {
    screen: lazyScreen(() => import('./BodyMeasurementsDetail')),
    options: appStackNavigationOptions({ title: '身体数值' }),
  },
  BodyMeasurementsCreate: {
    screen: lazyScreen(() => import('./BodyMeasurementsCreate')),
    options: appStackNavigationOptions(({ route }) => ({
      title: route.params?.record instanceof ResultDataRecord ? '修改身体数值' : '录入身体数值',
      backIcon: IconNames.CLOSE,
      ...TransitionPresets.ModalSlideFromBottomIOS,
    })),
  },
};
