/*
 * Runs one ToiletStart and shows how far it has got. The object arrives in the route params and is
 * started by an effect after mounting; from then on its observed status picks the stage, the
 * header and whether the device's back button does anything. A failed start can be run again on
 * the same object, while the other outcomes lead back to the first screen of the stack.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useState } from 'react';

import { MainButton } from '../../../../common/components/controls/MainButton';
import { DeviceBack } from '../../../../common/components/phone/DeviceBack';
import { LoadingAnimation } from '../../../../common/components/placeholders/LoadingAnimation';
import { ToiletNotStarted, ToiletStarting } from '../../../../common/img/scenes/PublicToilets';
import { NavigationBackButton } from '../../../../navigation/headerButtons';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { SamplingPortPicture } from '../../components/SamplingPortPicture';
import { Stage } from '../../components/Stage';
import { ToiletStart } from '../ToiletStart';

/** Waits with the person until the public toilet has heard of the test. */
function QRStartTest({ navigation, route }: ScreenProps<'QRStartTest'>) {
  // The first one counts: a second quick tap on the button brings another.
  const [test] = useState(() => (route.params?.start instanceof ToiletStart ? route.params.start : undefined));
  // React takes whatever an effect returns as its cleanup, so void drops the result of start().
  useEffect(() => void test?.start(), [test]);

  // Without a real ToiletStart the status is undefined: nothing is started, the body stays empty
  // and the header keeps its back button.
  const { status } = test ?? {};
  useLayoutEffect(() => {
    const toStart = status === 'failed' ? { onPress: () => navigation.popToTop() } : {};
    // The header button is missing while starting, and also after started and over, where the
    // button in the stage leads home. After a failure it goes to the first screen instead of its
    // default way back.
    const hasWayBack = !status || status === 'failed';
    navigation.setOptions({ headerLeft: () => hasWayBack && <NavigationBackButton {...toStart} /> });
  }, [navigation, status]);

  switch (status) {
    case 'starting':
      return (
        <Stage picture={<ToiletStarting />} text="正在启动检测，请稍等片刻…">
          <>
            {/* Nobody may start a second test, and pay for it, before it is clear what became of the first. */}
            <DeviceBack onPress={() => {}} />
            <LoadingAnimation />
          </>
        </Stage>
      );
    case 'started':
      return (
        <Stage
          picture={<SamplingPortPicture />}
          title="启动成功，请尽快如厕"
          titleColor="main"
          text="为了提高采样率，如厕时请尽量靠近检测口，结果将在检测后通知你"
        >
          <MainButton title="返回首页" onPress={() => navigation.popToTop()} />
        </Stage>
      );
    case 'over':
      return (
        <Stage picture={<SamplingPortPicture />} title="检测已经结束" text={'结果会通知你。\n没有如厕的话，请重新扫码'}>
          <MainButton title="返回首页" onPress={() => navigation.popToTop()} />
        </Stage>
      );
    case 'failed':
      return (
        <Stage picture={<ToiletNotStarted />} title="启动失败" text="请联系工作人员">
          <MainButton title="再试一次" onPress={() => void test?.start()} />
        </Stage>
      );
    default:
      return null;
  }
}

export default observer(QRStartTest);
