import { useEffect } from 'react';

import type { ScreenProps } from '../../navigation/routeTypes';
import { ShareableHealthLine } from '../spectrum/shared/ShareableHealthLine';

/** The life spectrum with all that its header can hold. */
function SpectrumExample(props: ScreenProps<'HealthLine'>) {
  const { navigation } = props;
  useEffect(() => navigation.setParams({ showMainMenu: true, openMenu: () => navigation.navigate('AppTab#Mine') }), [navigation]);
  return <ShareableHealthLine {...props} />;
}

export default SpectrumExample;
