import { useRef, useState } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '../../common/components/controls/Button';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { BodyText } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { closeScreen } from '../../navigation/closeScreen';
import type { ScreenProps } from '../../navigation/routeTypes';
import { phone } from '../../platform/phone';
import { GuideCard, type GuidePicture } from './GuideCard';
import { journeyGuide } from './journeyGuide';
import { journeyJoinedGuide } from './journeyJoinedGuide';
import { spectrumGuide } from './spectrumGuide';

type Size = { width: number; height: number };

interface Guide {
  pictures: (window: Size) => readonly GuidePicture[];
  /** Where each stands, so that it points at the right thing. */
  places: (window: Size) => ViewStyle[];
}

/** The pictures of each guide, and where they stand. `UserGuideManager` knows who has seen it. */
const guides = {
  spectrum: {
    pictures: spectrumGuide,
    places: ({ width, height }) => [
      { bottom: 4, left: (width - 250) / 4 + 15 },
      { top: 40 + (height - 310) / 13, right: 0 },
      { bottom: 92, right: 0 },
    ],
  },
  journey: { pictures: () => journeyGuide, places: () => [{ bottom: 4, right: 29 }] },
  journeyJoined: {
    pictures: journeyJoinedGuide,
    places: ({ width }) => [
      { bottom: 4, right: 29 },
      { top: 68, right: 16 },
      { top: 152 + (192 * (width - 32)) / 343, right: 16 },
    ],
  },
} satisfies Record<string, Guide>;

export type OverlayGuide = keyof typeof guides;

/** Where it can lead. A link that names another page ends on the first one. */
const PAGES = ['HealthLine', 'AppTab#HealthLine', 'JourneyHome'] as const;
export type PageAfterGuide = (typeof PAGES)[number];

/** Before Android 9 no shadow falls around what a card points at, so all of the screen lies in the shade. */
const lacksShadows = () => phone.platformName === 'android' && parseInt(phone.deviceInformation.systemVersion) < 9;

const isGuide = (category: unknown): category is OverlayGuide => typeof category === 'string' && Object.hasOwn(guides, category);

/** Pictures over a screen that point at its parts, the first time that somebody sees it. */
const UserGuide = withAppContext(['userGuideManager'])(function UserGuide({
  userGuideManager,
  navigation,
  route: { key, params },
}: ScreenProps<'UserGuide'> & FromAppContext<'userGuideManager'>) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const window = useWindowDimensions();
  const [shown, setShown] = useState(0);
  const hasEnded = useRef(false);
  const category = isGuide(params?.category) ? params.category : 'spectrum';
  const { places, ...guide } = guides[category];
  const pictures = guide.pictures(window);

  async function end() {
    if (hasEnded.current) return;
    hasEnded.current = true;
    setShown(pictures.length - 1);
    navigation.navigate(PAGES.find((page) => page === params?.nextPage) ?? PAGES[0]);
    // It would wait below a page that was not open yet.
    closeScreen(navigation, key);
    await userGuideManager.updateData(category);
    void userGuideManager.refresh();
  }

  return (
    <View style={[styles.overlay, { paddingTop: top, backgroundColor: lacksShadows() ? colors.gray70 : undefined }]}>
      <Pressable
        accessibilityRole="button"
        style={styles.area}
        onPress={() => (shown < pictures.length - 1 ? setShown(shown + 1) : void end())}
      >
        <View style={[styles.picture, places(window)[shown]]}>
          <GuideCard {...pictures[shown]!} />
        </View>
      </Pressable>
      <Button style={[styles.skip, { top: top + 44 }]} onPress={() => void end()}>
        <BodyText color="white">跳过</BodyText>
        <Icon icon={IconNames.RIGHT_ARROW} size={12} color="white" />
      </Button>
    </View>
  );
});

export default UserGuide;

const styles = StyleSheet.create({
  overlay: { flex: 1 },
  area: { flex: 1 },
  picture: { position: 'absolute' },
  skip: {
    position: 'absolute',
    right: 27,
    flexDirection: 'row',
    gap: 2,
    width: 74,
    height: 32,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 16,
  },
});
