import { useLayoutEffect, useRef, useState } from 'react';

import { IconNames } from '../../../common/components/icons/Icon';
import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { text } from '../../../ground/readers';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import type { WebPageHandle } from '../../../platform/views/WebPage';

/** The shop. The way back leads through its pages first. */
export default function JovuMall({ navigation, route }: ScreenProps<'JovuMall'>) {
  const uri = text(route.params?.uri);
  const page = useRef<WebPageHandle>(null);
  const [canGoBack, setCanGoBack] = useState(false);
  const goBack = () => page.current?.goBack();

  useLayoutEffect(() => {
    const close = () => closeScreen(navigation, route.key);
    const headerLeft = () => (
      <NavigationIconButton left icon={IconNames.BACKWARD} accessibilityLabel="返回" onPress={canGoBack ? goBack : close} />
    );
    const headerRight = () => <NavigationIconButton right icon={IconNames.CLOSE} accessibilityLabel="关闭" onPress={close} />;
    navigation.setOptions({ headerLeft, headerRight });
  }, [navigation, route.key, canGoBack]);

  if (!uri) return <NothingToShow />;
  return (
    <>
      {canGoBack && <DeviceBack onPress={goBack} />}
      <WebScreen key={uri} ref={page} url={uri} onCanGoBack={setCanGoBack} />
    </>
  );
}
