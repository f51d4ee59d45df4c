import { useLayoutEffect, useRef } from 'react';

import { HeadTextV2 } from '../../../common/components/typography';
import { NavigationButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';

/** "完成" in the header of a form. */
export function useFinishButton(navigation: Navigation, onFinish: () => void, isEnabled: boolean) {
  // An effect event would keep its first values: the forms are observers.
  const finish = useRef(onFinish);
  useLayoutEffect(() => void (finish.current = onFinish));
  useLayoutEffect(() => {
    const headerRight = () => (
      <NavigationButton right disabled={!isEnabled} onPress={() => finish.current()}>
        <HeadTextV2 fixedScale color={isEnabled ? 'gray' : 'gray35'}>
          完成
        </HeadTextV2>
      </NavigationButton>
    );
    navigation.setOptions({ headerRight });
  }, [navigation, isEnabled]);
}
