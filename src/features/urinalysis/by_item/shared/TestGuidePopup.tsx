/*
 * Shows the steps from guideSteps one page at a time in a modal layer. The caller owns the
 * visibility: each way out ends in handleClosePop, and the popup stays until isVisible turns
 * false. Guide is mounted only while visible, so its pages start afresh at the next showing. It
 * turns dataType and keyArr into steps and draws one Page for each inside the carousel.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { useBottomEdge } from '../../../../common/components/edges/bottomEdge';
import { PageCarousel, type PageCarouselProps } from '../../../../common/components/gestures/PageCarousel';
import { TapsAround } from '../../../../common/components/gestures/TapsAround';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { HeadlineTextV2, HeadTextV2, Title1TextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Drawing } from '../../../../platform/views/Drawing';
import { ModalLayer } from '../../../../platform/views/ModalLayer';
import { guideSteps, type GuideStep, type GuideType } from '../guide/guideSteps';

interface TestGuidePopupProps extends PageCarouselProps {
  isVisible: boolean;
  /** Asks the owner to hide it. */
  handleClosePop: () => void;
  /** Shows "去检测" below the pages, else a cross. */
  isShowButton?: boolean;
  dataType: GuideType;
  /** What the test consists of, for its guide. */
  keyArr?: readonly (string | undefined)[];
  /** A tap beside the pages does nothing. */
  blankCloseDisabled?: boolean;
  onClickButton?: () => void;
}

/** Shows page by page how to test, or how to change a box of chips. */
export function TestGuidePopup({ isVisible, handleClosePop, ...props }: TestGuidePopupProps) {
  // The layer's own request to close goes to the owner too, even where blankCloseDisabled makes
  // taps beside the pages do nothing.
  return (
    <ModalLayer visible={isVisible} animationType="fade" onRequestClose={handleClosePop}>
      {isVisible && <Guide {...props} onClose={handleClosePop} />}
    </ModalLayer>
  );
}

type GuideProps = Omit<TestGuidePopupProps, 'isVisible' | 'handleClosePop'> & { onClose: () => void };

/**
 * What is left in carousel is spread after width and height, so a caller's value for either would
 * win over the one computed here.
 */
function Guide({ onClose, isShowButton, dataType, keyArr, blankCloseDisabled, onClickButton, ...carousel }: GuideProps) {
  const { colors, bigText } = useTheme();
  const { width: screenWidth, height: screenHeight } = useWindowDimensions();
  const edge = useBottomEdge();
  // Leaves 24 points at each side up to a limit: a screen of 390 gives 342, and from 468 on it
  // stays at 420.
  const width = Math.min(screenWidth - 48, 420);
  // The 180 make room for what stands below the pages: the start button takes 52, its margin 24
  // and the bottom padding 40, which is 116. A screen 568 high without an edge gives 388, a tall
  // one the full 420.
  const height = Math.min(bigText ? 500 : 420, screenHeight - edge - 180);

  // The action runs before the closing. Without onClickButton the button just closes, which is
  // enough for an owner that continues on close.
  function go() {
    onClickButton?.();
    onClose();
  }

  return (
    <View style={[styles.layer, { paddingBottom: 40 + edge }]}>
      <TapsAround style={{ backgroundColor: colors.gray70 }} onPress={blankCloseDisabled ? undefined : onClose} />
      <PageCarousel width={width} height={height} {...carousel}>
        {guideSteps(dataType, keyArr).map((step, index) => (
          <Page key={index} step={step} number={index + 1} />
        ))}
      </PageCarousel>
      {isShowButton ? (
        <Button style={[styles.go, { backgroundColor: colors.main }]} onPress={go}>
          <Title2TextV2 color="white">去检测</Title2TextV2>
        </Button>
      ) : (
        <Button accessibilityLabel="关闭" style={styles.cross} onPress={onClose}>
          <Icon icon={IconNames.CLOSE} size={20} color="white" />
        </Button>
      )}
    </View>
  );
}

/**
 * The zero is fixed text, so index 0 reads 01. That suits guides of up to nine steps.
 */
const Page = ({ step: { title, text, pic }, number }: { step: GuideStep; number: number }) => (
  <View style={styles.page}>
    <Title1TextV2 style={styles.title}>{title}</Title1TextV2>
    <View style={styles.box}>
      <HeadlineTextV2 color="main">{`0${number}`}</HeadlineTextV2>
      <HeadTextV2 color="gray70">{text}</HeadTextV2>
      <View style={styles.picture}>
        <Drawing viewBox="0 0 240 180" body={pic} />
      </View>
    </View>
  </View>
);

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'flex-end' },
  page: { flex: 1, gap: 16, padding: 20, borderRadius: 24, backgroundColor: 'white' },
  title: { textAlign: 'center' },
  box: { flex: 1, gap: 4, padding: 16, borderRadius: 16, backgroundColor: '#F1F9F9' },
  picture: { flex: 1, marginTop: 12 },
  go: { width: 200, minHeight: 52, marginTop: 24, borderRadius: 26 },
  cross: { width: 44, height: 44, marginTop: 24, borderWidth: 1.5, borderColor: 'white', borderRadius: 22 },
});
