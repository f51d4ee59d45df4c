import { MainButton } from '../../../common/components/controls/MainButton';
import { IconNames } from '../../../common/components/icons/Icon';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { ToiletNotStarted } from '../../../common/img/scenes/PublicToilets';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { SamplingPortPicture } from '../components/SamplingPortPicture';
import { Stage } from '../components/Stage';
import { START_FAILED, type StartFailure } from '../testing/startFailure';

/** Tells whether the test has started. */
export default function ToiletUrinalysisTriggerResult({ navigation, route }: ScreenProps<'ToiletUrinalysisTriggerResult'>) {
  const { goHome, error } = route.params ?? {};
  // A link can open it, too, but then nothing was started.
  if (typeof goHome !== 'function') return null;

  if (!error) {
    return (
      <Stage
        picture={<SamplingPortPicture />}
        title="启动成功，请尽快如厕"
        text={['为了提高采样率，如厕时请尽量靠近检测口，', '结果将在检测后通知您']}
      >
        <MainButton title="返回首页" onPress={() => void goHome()} />
      </Stage>
    );
  }
  const { title, message, timeout } = error as StartFailure;
  return (
    <Stage
      picture={timeout ? <TimeoutEmblem /> : <ToiletNotStarted />}
      title={title === START_FAILED ? '启动失败, 再试一次' : title}
      titleColor="alert"
      text={message}
    >
      <MainButton title="再试一次" onPress={() => closeScreen(navigation, route.key)} />
    </Stage>
  );
}

const TimeoutEmblem = () => <IconDisc icon={IconNames.TIMEOUT} size={180} iconSize={100} color="main" ground="#36C3BF1A" />;
