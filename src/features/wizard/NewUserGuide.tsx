import { useState } from 'react';

import { kyvCreateStackNavigator } from '../../navigation/kyvCreateStackNavigator';
import { GuideComplete, type GuideCompleteParams } from './guide/GuideComplete';
import { GuidePage } from './guide/GuidePage';
import { GUIDE_PAGES } from './guide/guidePages';

/** Presents the ring of health services once, before the new tabs show for the first time. */
function NewUserGuide(params: GuideCompleteParams) {
  const [Guide] = useState(() =>
    kyvCreateStackNavigator(
      {
        ...Object.fromEntries(GUIDE_PAGES.map(({ name }) => [name, { screen: GuidePage }])),
        Complete: { screen: GuideComplete, initialParams: params },
      },
      { initialRouteName: 'Guide1', screenOptions: { headerShown: false, cardStyle: { backgroundColor: 'rgba(19,19,19,1)' } } },
    ),
  );
  return <Guide />;
}

export default NewUserGuide;
