import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceHeight, DeviceWidth } from '../../../common/components/edges/deviceSize';
import { HeadlineTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { useLatest } from '../../../platform/views/useLatest';
import { Video } from '../../../platform/views/Video';
import { restingFireworks } from './mapDrawings';
import fireworks from './videos/fireworks.webm';

const FIREWORKS_MS = 5000;
const SETTLE_MS = 2000;
/** The words come up with the last part of the way. */
const WORDS_AFTER_MS = 1400;

const CARD_HEIGHT = 308;
const PICTURE_BOX = 200;
const settled = { scale: 0.5, translateY: -108 };

interface JourneyDayCompleteOverlayProps {
  journeyName: string;
  /** Whether the day was celebrated before. Then the card stands there at once. */
  journeyFinished: boolean;
  markFinishedJourney: (isFinished: boolean) => void;
}

/** All of the day is done: fireworks, and the card that they settle into. */
export function JourneyDayCompleteOverlay({ journeyName, journeyFinished, markFinishedJourney }: JourneyDayCompleteOverlayProps) {
  const [wasFinished] = useState(journeyFinished);
  const [visible, setVisible] = useState(!journeyFinished);

  useEffect(() => {
    if (!visible) return;
    const timer = setTimeout(() => setVisible(false), FIREWORKS_MS);
    return () => clearTimeout(timer);
  }, [visible]);

  return (
    <>
      <ModalLayer visible={visible} animationType="fade">
        <View style={styles.sky}>
          <Video source={fireworks} />
        </View>
      </ModalLayer>
      {!visible && <Card journeyName={journeyName} isSettled={wasFinished} onSettle={() => markFinishedJourney(true)} />}
    </>
  );
}

interface CardProps {
  journeyName: string;
  isSettled: boolean;
  onSettle: () => void;
}

function Card({ journeyName, isSettled, onSettle }: CardProps) {
  const [picture] = useState(() => new Motion(isSettled ? settled : { scale: 1, translateY: 0 }));
  const [words] = useState(() => new Motion({ opacity: isSettled ? 1 : 0 }));
  const tell = useLatest(onSettle);

  useEffect(() => {
    if (isSettled) return;
    let isShown = true;
    void words.glideTo({ opacity: 1 }, SETTLE_MS - WORDS_AFTER_MS, 'inOut', WORDS_AFTER_MS);
    void picture.glideTo(settled, SETTLE_MS, 'inOut').then(() => isShown && tell.current());
    return () => void (isShown = false);
  }, [isSettled, picture, words, tell]);

  return (
    <View style={[StyleSheet.absoluteFill, styles.ground]}>
      <View style={styles.card}>
        <View style={styles.pictureBox}>
          <MovingView motion={picture} style={styles.picture}>
            <Drawing {...restingFireworks} />
          </MovingView>
        </View>
        <MovingView motion={words} accessibilityLiveRegion="polite" style={styles.words}>
          <HeadlineTextV2 color="white">今日任务已完成!</HeadlineTextV2>
          <HeadTextV2 color="rgba(255,255,255,0.6)">{journeyName}</HeadTextV2>
        </MovingView>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  sky: { flex: 1, backgroundColor: 'black' },
  ground: { backgroundColor: 'rgba(0,0,0,0.8)' },
  card: {
    position: 'absolute',
    top: (DeviceHeight - CARD_HEIGHT) / 2,
    right: 16,
    left: 16,
    alignItems: 'center',
    height: CARD_HEIGHT,
    borderRadius: 8,
    backgroundColor: 'rgba(30,30,30,0.9)',
    boxShadow: '0 0 10px rgba(0,0,0,0.8)',
  },
  pictureBox: { top: 54, width: PICTURE_BOX, height: PICTURE_BOX, pointerEvents: 'none' },
  picture: {
    position: 'absolute',
    top: (PICTURE_BOX - DeviceWidth) / 2,
    left: (PICTURE_BOX - DeviceWidth) / 2,
    width: DeviceWidth,
    height: DeviceWidth,
  },
  words: { alignItems: 'center', gap: 14 },
});
