/*
 * Two cards, both drawn by Answer, and a skip button offer three ways on from here. The yes card
 * replaces this screen with DeviceDiscovery, so going back from there does not return to the
 * question. The no card hands an address from CONFIG to goWx and skip navigates to a tab, and
 * neither of them replaces the screen. The size of the pictures follows the width of the window.
 */
import type { ComponentType } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { goWx } from '../../../common/components/phone/goWx';
import { BodyTextV2, Footnote1TextV2, HeadlineTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { image_no, image_toilet } from '../../../common/img/scenes/ToiletAnswers';
import { CONFIG } from '../../../ground/requests';
import type { ScreenProps } from '../../../navigation/routeTypes';

/**
 * Both the padding of the content and the width calculation in Answer use this, so the pictures
 * keep their proportion when it changes.
 */
const SIDES = 24;

/** Asks somebody new whether there is a toilet to bind. */
export default function BindToilet({ navigation }: ScreenProps<'BindToilet'>) {
  const { colors } = useTheme();
  // The inset goes into the padding of the content, not of the scroll view, so the background
  // still reaches the top edge of the screen.
  const { top } = useSafeAreaInsets();
  return (
    <ScrollView
      style={[styles.screen, { backgroundColor: colors.lightGray }]}
      contentContainerStyle={[styles.content, { paddingTop: top + 72 }]}
    >
      <HeadlineTextV2 accessibilityRole="header" style={styles.heading}>
        {'您是否已经有了\nTALVEN系列产品？'}
      </HeadlineTextV2>
      <Answer
        picture={image_toilet}
        title="是，立即绑定"
        subtitle="需开启蓝牙以及允许相关权限"
        onPress={() => navigation.replace('DeviceDiscovery')}
      />
      <Answer
        picture={image_no}
        title="否，马上了解"
        subtitle="点击后将跳转至澜栖商城"
        onPress={() => void goWx(CONFIG.wx_official_site)}
      />
      <Button style={styles.skip} onPress={() => navigation.navigate('AppTab#HealthTestHomeTalvenu')}>
        <BodyTextV2 color="gray70">跳过</BodyTextV2>
        <Icon icon={IconNames.FORWARD} size={16} color="gray70" />
      </Button>
    </ScrollView>
  );
}

interface AnswerProps {
  /**
   * A component and not a finished element, because Answer works out the size itself.
   */
  picture: ComponentType<{ size: number }>;
  title: string;
  subtitle: string;
  onPress: () => void;
}

function Answer({ picture: Picture, title, subtitle, onPress }: AnswerProps) {
  // What is left between the two side paddings. A window 375 wide gives 375 - 48 = 327 and a
  // picture of exactly 120; one of 414 gives 366 and about 134. The hook renders the card again
  // when the window changes its size.
  const width = useWindowDimensions().width - 2 * SIDES;
  return (
    <Button style={styles.card} onPress={onPress}>
      <Picture size={(120 * width) / 327} />
      <View style={styles.texts}>
        <View style={styles.title}>
          <Title1TextV2 style={styles.shrinking}>{title}</Title1TextV2>
          <Icon icon={IconNames.RIGHT_ARROW} size={20} />
        </View>
        <Footnote1TextV2 color="gray50">{subtitle}</Footnote1TextV2>
      </View>
    </Button>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, paddingHorizontal: SIDES, paddingBottom: 32 },
  heading: { marginBottom: 24 },
  card: { flexDirection: 'row', borderRadius: 16, backgroundColor: 'white', overflow: 'hidden' },
  texts: { flex: 1, gap: 4, paddingVertical: 12, paddingLeft: 16, paddingRight: 8 },
  title: { flexDirection: 'row', alignItems: 'center' },
  shrinking: { flexShrink: 1 },
  skip: { flexDirection: 'row', alignSelf: 'center', gap: 2, minHeight: 48, marginTop: 16, paddingHorizontal: 24 },
});
