/*
 * Provides the common frame for a questionnaire's introduction and its result: coloured ground,
 * emblem, heading, the caller's content and an optional fixed footer. It also puts a share button
 * into the navigation header. A tap there only calls `onShare`; the caller changes `isSharing`,
 * and that brings up the panel, which gets the content view to make a picture of. Closing the
 * panel goes back through the same callback.
 */
import { Suspense, useLayoutEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import type { ShareMessage } from '../../../../common/components/sharing/ShareMessage';
import type { ShareForm } from '../../../../common/components/sharing/shareTargets';
import { BodyTextV2, HeadlineTextV2 } from '../../../../common/components/text/typography';
import { lazyScreen } from '../../../../common/lazyScreen';
import { NavigationShareButton } from '../../../../navigation/headerButtons';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import type { Navigation } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { CapturableView, type Capturable } from '../../../../platform/views/CapturableView';
import { Drawing } from '../../../../platform/views/Drawing';
import { evaluationTypeOf } from '../evaluationTypes';

/**
 * Loaded when the panel is first shown, so reading the page does not need its code. `Suspense` has
 * no fallback, so the page simply stays as it is meanwhile.
 */
const EvaluationShare = lazyScreen(() => import('./EvaluationShare'));

interface EvaluationPageProps {
  navigation: Navigation;
  /** The questionnaire's id, by which the page looks. */
  qnrId?: string;
  title?: string;
  caption?: string;
  /** How friends get it; the timeline and the photo library get a picture of the page. */
  shareForm: ShareForm;
  message: ShareMessage;
  isSharing: boolean;
  onShare: (isSharing: boolean) => void;
  /** Below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A page about a questionnaire or its result, in the questionnaire's colours. It can be shared as a picture. */
export function EvaluationPage({ navigation, qnrId, title, caption, children, ...props }: EvaluationPageProps) {
  // The ground picture spans the window and keeps the proportions of its view box: a width of 390
  // gives 390 * 240 / 360 = 260.
  const { width } = useWindowDimensions();
  const scrollProps = useHeaderScroll(navigation);
  // Holds all the scrolling content, including parts out of sight, but not the footer, which lies
  // outside. It is filled once the page has mounted, before anyone can tap the share button.
  const content = useRef<Capturable>(null);
  const look = evaluationTypeOf(qnrId);
  const { shareForm, message, isSharing, onShare, footer } = props;

  // A layout effect sets the button before the screen is painted. `onShare` should keep its
  // identity between renders, as a state setter does; otherwise the button is removed and set
  // again after each render.
  useLayoutEffect(() => {
    navigation.setOptions({ headerRight: () => <NavigationShareButton right onPress={() => onShare(true)} /> });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, onShare]);

  // Used twice: the screen needs it behind the scroll view, and the captured view needs its own
  // because a picture of it does not include what lies behind.
  const ground = { backgroundColor: look.lightBgColor };
  return (
    <View style={[styles.screen, ground]}>
      <SafeScrollView {...scrollProps} style={styles.screen}>
        <CapturableView ref={content} style={[styles.page, ground]}>
          <View style={[styles.ground, { height: (width * 240) / 360 }]}>
            <Drawing body={look.bgImage} viewBox="0 0 360 240" color={look.color} />
          </View>
          <View style={styles.emblem}>
            <Drawing body={look.basicIcon} viewBox="0 0 135 135" color={look.color} />
          </View>
          <View style={styles.heading}>
            <View style={[styles.bar, { backgroundColor: look.color }]} />
            <HeadlineTextV2 role="heading">{title}</HeadlineTextV2>
            <BodyTextV2 color="gray70">{caption}</BodyTextV2>
          </View>
          {children}
        </CapturableView>
      </SafeScrollView>
      {footer}
      {isSharing && (
        <Suspense>
          <EvaluationShare
            shareForm={shareForm}
            message={message}
            viewRef={content.current ?? undefined}
            onClose={() => onShare(false)}
          />
        </Suspense>
      )}
    </View>
  );
}

/**
 * Equal to the emblem's view box, so it is drawn at its natural size. It also sets the heading's
 * least height: the emblem ends at HEADER_HEIGHT - 8 + 135, which is 127 below the header, and the
 * heading at 12 + 119 = 131, so the content starts 4 below the emblem.
 */
const EMBLEM = 135;

const styles = StyleSheet.create({
  screen: { flex: 1 },
  page: { flexGrow: 1, paddingTop: HEADER_HEIGHT + 12, paddingHorizontal: 16, paddingBottom: 24 },
  ground: { position: 'absolute', top: 0, left: 0, right: 0 },
  emblem: { position: 'absolute', top: HEADER_HEIGHT - 8, right: 12, width: EMBLEM, height: EMBLEM },
  heading: { gap: 4, maxWidth: '60%', minHeight: EMBLEM - 16, paddingHorizontal: 4, paddingBottom: 16 },
  bar: { width: 24, height: 4, marginBottom: 8, borderRadius: 2 },
});
