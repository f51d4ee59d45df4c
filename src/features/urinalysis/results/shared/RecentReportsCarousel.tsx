import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type LayoutChangeEvent } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { More } from '../../../../common/components/controls/More';
import { LoadingView } from '../../../../common/components/placeholders/LoadingView';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { clock } from '../../../../ground/clock';
import { formatTime } from '../../../../ground/dates';
import type { Navigation } from '../../../../navigation/routeTypes';
import { announce } from '../../../../platform/announce';
import type { TestReport } from '../../TestReport';
import { CardStack } from '../reports/components/CardStack';
import { CARD_HEIGHT, CARD_WIDTH, TestReportCard } from '../reports/components/TestReportCard';
import { UnreadDot } from '../reports/components/UnreadDot';
import { useRecentReports } from '../reports/components/useRecentReports';
import { PANNEL_ID } from '../reports/TestReportPannelModel';

/** With less there is only a line. */
const HEIGHT_FOR_CARDS = 186;

interface RecentReportsCarouselProps {
  /** The reports did not load. */
  onError?: () => void;
}

type Props = RecentReportsCarouselProps & FromAppContext<'healthDataManager'>;

/** The newest test reports, in whatever height the screen leaves them. */
export const RecentReportsCarousel = withAppContext(['healthDataManager'])(function RecentReportsCarousel({
  healthDataManager,
  onError,
}: Props) {
  const [height, setHeight] = useState<number>();
  const { reports, isLoaded } = useRecentReports(healthDataManager.getPannelModel(PANNEL_ID), onError);

  const navigation = useNavigation();
  const [openedAt] = useState(() => clock.now());
  const newsId = reports.find(({ at }) => at > openedAt)?.id;
  useEffect(() => {
    if (newsId && navigation.isFocused()) announce('报告已生成');
  }, [navigation, newsId]);

  // What comes up below can leave it less room than before.
  const measure = ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height);
  if (height === undefined || height < HEIGHT_FOR_CARDS) {
    return (
      <View style={styles.block} onLayout={measure}>
        {height !== undefined && <NewestReport report={reports[0]} />}
      </View>
    );
  }
  const cards = reports.map((report) => <TestReportCard key={report.id} report={report} mode="dark" />);
  return (
    <View style={styles.block} onLayout={measure}>
      <View style={styles.heading}>
        <Title3TextV2 color="white">最近报告</Title3TextV2>
        <MoreReports />
      </View>
      {isLoaded ? (
        <CardStack width={CARD_WIDTH} height={CARD_HEIGHT}>
          {cards.length ? cards : [<TestReportCard key="none" mode="dark" />]}
        </CardStack>
      ) : (
        <LoadingView style={styles.loading} />
      )}
    </View>
  );
});

/** One line that says when the newest report came. */
const NewestReport = observer(function NewestReport({ report }: { report?: TestReport }) {
  const navigation = useNavigation<Navigation>();
  const open = ({ id, title = '' }: TestReport) => navigation.navigate('UrinalysisReport', { title, reportId: id });
  return (
    <View style={styles.heading}>
      <Button disabled={!report} style={styles.newest} onPress={() => report && open(report)}>
        <Title3TextV2 color="white" style={styles.title}>
          最近报告
        </Title3TextV2>
        <BodyTextV2 color="white50" style={styles.time}>
          {report ? formatTime(report.at / 1000) : '暂无报告'}
        </BodyTextV2>
        {report?.isNew && <UnreadDot />}
      </Button>
      <MoreReports />
    </View>
  );
});

function MoreReports() {
  const navigation = useNavigation<Navigation>();
  return <More onPress={() => navigation.navigate('TestReports')} />;
}

const styles = StyleSheet.create({
  title: { flexShrink: 0 },
  block: { flex: 1, justifyContent: 'center' },
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 48, paddingHorizontal: 16 },
  newest: { flexDirection: 'row', flexShrink: 1, gap: 8, minHeight: 48 },
  time: { flexShrink: 1 },
  loading: { flexGrow: 0, height: 128 },
});
