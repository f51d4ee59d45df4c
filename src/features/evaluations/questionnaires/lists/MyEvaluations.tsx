/*
 * Lists the person's reports and fetches more as the end of the list nears. Mounting loads the
 * first ones, pulling asks for newer ones and scrolling for older ones; all of them are read back
 * from the store. A count kept between the requests tells when the older ones have run out, and
 * the footer then gives the total. Subtitles are looked up in the list of all questionnaires, so
 * they are absent while that list lacks the entry.
 */
import dayjs from 'dayjs';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { EvaluationReportRecord } from '../reports';
import { EvaluationCard } from './EvaluationCard';
import { EvaluationList } from './EvaluationList';

/** So few reports fit the first page of the server. */
const SHORT_HISTORY = 9;

type Props = { navigation: Navigation } & FromAppContext<'healthEvaluationManager'>;

/** What came of the questionnaires that the person has answered. */
export const MyEvaluations = withAppContext(['healthEvaluationManager'])(function MyEvaluations({
  healthEvaluationManager: store,
  navigation,
}: Props) {
  const { allHElist, doneHElist: reports } = store;
  const [isUpdating, setUpdating] = useState(false);
  // Whether the oldest report has been reached. It is never reset: newer reports can push 9 up to
  // 12, but the older end stays reached.
  const [isWhole, setWhole] = useState(false);
  // The number of reports after the last newer or older request. It is a ref because a change
  // needs no render.
  const counted = useRef(0);
  const isShort = reports.length > 0 && reports.length <= SHORT_HISTORY;

  useEffect(() => void store.queryFinished(), [store]);
  useEffect(() => {
    if (isShort) setWhole(true);
  }, [isShort]);

  async function refresh() {
    // With nothing loaded there is no report to be newer than, so the first request is repeated
    // instead.
    if (!reports.length) return store.queryFinished();
    setUpdating(true);
    await store.queryNewerReports();
    // Counts the newer reports in, so that they are not taken for older ones. With 20 counted and
    // 2 new, this stores 22; if the next older request finds nothing, 22 equals 22 and the end is
    // known at once.
    counted.current = store.doneHElist.length;
    setUpdating(false);
  }

  async function loadOlder() {
    if (!reports.length) return;
    setUpdating(true);
    await store.queryOlderReports();
    // Read from the store again, since `reports` belongs to the render in which the request began.
    const { length } = store.doneHElist;
    if (length === counted.current) setWhole(true);
    counted.current = length;
    setUpdating(false);
  }

  return (
    <EvaluationList
      state={store.state}
      onRetry={() => store.queryFinished()}
      data={reports}
      emptyText="暂无历史问卷"
      footer={isWhole ? `共回答过${reports.length}次测评` : undefined}
      isUpdating={isUpdating}
      onRefresh={refresh}
      onEndReached={loadOlder}
      renderItem={({ item }) => (
        <EvaluationCard
          qnrId={item.qnr_id}
          title={item.title}
          subtitle={allHElist.find(({ id }) => id === item.qnr_id)?.subtitle}
        >
          <Completion report={item} onOpen={() => navigation.navigate('EvaluationReport', { id: item.id })} />
        </EvaluationCard>
      )}
    />
  );
});

/**
 * The time is in seconds, as `dayjs.unix` expects: 86400 reads 1970年01月02日 on a device set to UTC.
 * A report without a time leaves the text blank, but the element stays and keeps the link at the
 * right edge.
 */
function Completion({ report: { updated_time: time }, onOpen }: { report: EvaluationReportRecord; onOpen: () => void }) {
  const { colors, spacings } = useTheme();
  return (
    <View style={[styles.completion, { borderTopWidth: spacings.thinLineWidth, borderTopColor: colors.lineGray }]}>
      <Footnote1TextV2 color="gray70">{time && `完成时间：${dayjs.unix(time).format('YYYY年MM月DD日')}`}</Footnote1TextV2>
      <Button style={styles.link} hitSlop={8} onPress={onOpen}>
        <BodyTextV2 color="main">查看报告</BodyTextV2>
        <Icon icon={IconNames.FORWARD} size={16} color="main" />
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  completion: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    flexWrap: 'wrap',
    marginTop: 16,
    paddingTop: 12,
  },
  link: { flexDirection: 'row', gap: 2 },
});
