/*
 * Draws a sheet that rises over the page shortly after mounting and can be dragged down by its
 * header or by the bar on its content. `SheetMotion` holds the movement; its `onOpenChange` is
 * passed on to the page, which switches its header and shade accordingly. The figures come from
 * the managers: the risks from the statistic, the actions from today's plan and the last test from
 * the report model. Where a figure is not known, `--` stands in its place and is told apart from
 * 0.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { More } from '../../../../common/components/controls/More';
import { DeviceHeight } from '../../../../common/components/edges/deviceSize';
import { draggedUpAndDown } from '../../../../common/components/gestures/dragUpAndDown';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, HeadlineTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { clock } from '../../../../ground/clock';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import type { Navigation } from '../../../../navigation/routeTypes';
import { Drawing } from '../../../../platform/views/Drawing';
import { MovingView } from '../../../../platform/views/Motion';
import { usePositionMonitor } from '../../../spectrum/usePositionMonitor';
import { RecentReportsCarousel } from '../../../urinalysis/results/shared/RecentReportsCarousel';
import { SheetMotion } from '../../components/SheetMotion';
import type { JourneyManager } from '../../JourneyManager';
import { HealthCircle } from './HealthCircle';
import { JourneyHomeCard } from './JourneyHomeCard';
import { serviceBanner } from './sheetDrawings';
import { SheetUpdates } from './SheetUpdates';

/**
 * What stays in view when the sheet is down: the header of 64 and 16 of the content. A sheet 700
 * high therefore gets a way of 620.
 */
const LOW = 80;
/**
 * The safe area at the bottom is still missing here, because it can be had only from a hook inside
 * the component.
 */
const TALL = DeviceHeight - 78 - NAVIGATION_TOP_AREA_HEIGHT;
const HEADER = 64;
const RISE_AFTER_MS = 500;

/**
 * One list for both the context and the type of the props, so the two cannot drift apart. `as
 * const` keeps the names as literals, which the type needs.
 */
const stores = ['session', 'headLineManager', 'healthDataManager', 'userProfile'] as const;

type Props = FromAppContext<(typeof stores)[number]> & {
  navigation: Navigation;
  journeyManager: JourneyManager;
  /** Told "start" when the sheet begins to uncover the page, and "end" when it lies over it. */
  loadingShadeView: (phase: 'start' | 'end') => void;
};

/** How the person is, in short, and where to go from here. It can be drawn down to the page below. */
export const HomePageSheet = withAppContext(stores)(function HomePageSheet({
  navigation,
  journeyManager,
  loadingShadeView,
  session,
  headLineManager,
  healthDataManager,
  userProfile,
}: Props) {
  const height = TALL - useSafeAreaInsets().bottom;
  // Made once, with the height of the first render, so a drag or glide is not lost when the
  // component draws again.
  const [sheet] = useState(() => new SheetMotion(height - LOW, false));
  const updates = usePositionMonitor(() => new SheetUpdates({ session, headLineManager }));
  // All that counts days is drawn again at midnight.
  const { today } = clock;
  const reports = healthDataManager.getPannelModel('toilet_urinalysis_report');

  useEffect(() => {
    // The cleanup stops the timer if the page is left before the sheet has begun to rise.
    const timer = setTimeout(() => sheet.glide(false), RISE_AFTER_MS);
    return () => clearTimeout(timer);
  }, [sheet]);
  useEffect(() => {
    // Open means that the sheet covers the page, hence "end".
    sheet.onOpenChange = (isOpen) => loadingShadeView(isOpen ? 'end' : 'start');
    // Taken off again, so that a sheet still gliding does not call a page that has gone.
    return () => void (sheet.onOpenChange = undefined);
  }, [sheet, loadingShadeView]);
  // What `followReports` returns is handed to React as the cleanup of the effect. Without a report
  // model there is nothing to follow.
  useEffect(() => (reports ? updates.followReports(reports) : undefined), [reports, updates]);

  const { statisticList, statisticLength = 0 } = headLineManager.spectrumDataStatistic.risks;
  // The first entry is the number shown. With a length of 0 or none the result is `--`; with a
  // list of [3, 5] and a length above 0 it is 3, which colours the figure red. A real 0 stays 0
  // and is white.
  const risks = statisticLength > 0 ? statisticList[0]! : '--';
  return (
    <MovingView motion={sheet.motion} style={[styles.sheet, { height }]}>
      <View {...sheet.handlers} style={[styles.header, draggedUpAndDown]}>
        <View style={styles.pill}>
          <Icon icon={IconNames.MESSAGE_BOX!} size={16} color="white" />
          <Footnote1TextV2 color="white" numberOfLines={2} style={styles.tip}>
            建议去检测获得您的健康状态
          </Footnote1TextV2>
          <Icon icon={IconNames.FORWARD!} size={14} color="white50" />
        </View>
      </View>
      <View style={styles.content}>
        <ScrollView contentContainerStyle={styles.page}>
          <HealthCircle risks={risks} />
          <View style={styles.greeting}>
            <HeadlineTextV2 color="white" numberOfLines={1}>
              Hi，{userProfile.name}
            </HeadlineTextV2>
            <BodyTextV2 color="white50">{latestTestText(reports?.latestRecord?.at)}</BodyTextV2>
          </View>
          <View style={styles.figures}>
            <Figure value={risks} name="异常风险" color={risks === '--' || risks === 0 ? 'white' : 'rgba(247,96,96,1)'} />
            <Figure value={countActions(journeyManager, today)} name="待完成行动" color="white" />
          </View>
          <Section title="旅程" onMore={() => navigation.navigate('JourneyHome')}>
            <JourneyHomeCard journeyManager={journeyManager} navigation={navigation} />
          </Section>
          <View style={styles.reports}>
            <RecentReportsCarousel />
          </View>
          <Section title="推荐服务">
            <View style={styles.banner}>
              <Drawing {...serviceBanner} />
            </View>
          </Section>
        </ScrollView>
        <View {...sheet.handlers} accessibilityLabel="上下拖动" style={[styles.handle, draggedUpAndDown]}>
          <View style={styles.bar} />
        </View>
      </View>
    </MovingView>
  );
});

/** Of those that are to do today, on all journeys. */
function countActions({ joiningJourneyList, journeyPlans: { plan = [] } }: JourneyManager, today: string) {
  // Without a joined journey the number has no meaning, which is shown as `--` and not as 0.
  if (!joiningJourneyList.length) return '--';
  // Counts what is not closed: of three actions with one closed, 2 remain. A plan without an entry
  // for today, or an entry without actions, gives 0.
  return plan.find(({ date }) => date === today)?.actions?.filter(({ closed }) => !closed).length ?? 0;
}

function latestTestText(at?: number) {
  // Whole spans of 24 hours, not dates: a test of yesterday evening gives 0 this morning, and one
  // 25 hours ago gives 1.
  const days = at === undefined ? '--' : clock.dayjs().diff(at, 'day');
  // Without a test the sentence keeps its form, with `--` for the number of days. The second text
  // is for less than a full day.
  return days === '--' || days > 0 ? `距离上次检测已过去${days}天` : '您刚刚进行过检测';
}

/**
 * `value` may be a string, so that `--` fits where a number is not known.
 */
const Figure = ({ value, name, color }: { value: number | string; name: string; color: string }) => (
  <View>
    <HeadlineTextV2 color={color}>{value}</HeadlineTextV2>
    <Footnote1TextV2 color="white50">{name}</Footnote1TextV2>
  </View>
);

/**
 * The link to more appears only when `onMore` is given; the section of services goes without it.
 */
const Section = ({ title, onMore, children }: { title: string; onMore?: () => void; children: ReactNode }) => (
  <View>
    <View style={styles.heading}>
      <Title2TextV2 accessibilityRole="header" color="white">
        {title}
      </Title2TextV2>
      {onMore && <More onPress={onMore} />}
    </View>
    {children}
  </View>
);

/**
 * `handle` covers the top 32 of the content and is drawn after the scroll view, so drags there
 * reach the sheet and do not scroll. The padding of 40 in `page` keeps the greeting clear of it.
 * `content` clips the part of the circle that sticks out. The banner keeps its proportions: on a
 * width of 375 the margins leave 343, which makes it 120 high.
 */
const styles = StyleSheet.create({
  sheet: { position: 'absolute', right: 0, bottom: 0, left: 0 },
  header: { alignItems: 'center', justifyContent: 'center', height: HEADER },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    maxWidth: '92%',
    paddingHorizontal: 16,
    minHeight: 32,
    paddingVertical: 4,
    borderRadius: 20,
    backgroundColor: 'rgba(90,92,94,0.85)',
  },
  tip: { flexShrink: 1, textAlign: 'center' },
  content: { flex: 1, borderTopLeftRadius: 20, borderTopRightRadius: 20, backgroundColor: '#1a1a1a', overflow: 'hidden' },
  handle: { position: 'absolute', top: 0, right: 0, left: 0, alignItems: 'center', height: 32, paddingTop: 8 },
  bar: { width: 40, height: 4, borderRadius: 2, backgroundColor: 'rgba(255,255,255,0.3)' },
  page: { paddingTop: 40, paddingBottom: 24 },
  greeting: { gap: 4, maxWidth: '72%', paddingHorizontal: 16 },
  figures: { flexDirection: 'row', gap: 40, marginTop: 24, paddingHorizontal: 16 },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 16 },
  reports: { height: 206 },
  banner: { marginHorizontal: 16, borderRadius: 12, aspectRatio: 343 / 120, overflow: 'hidden' },
});
