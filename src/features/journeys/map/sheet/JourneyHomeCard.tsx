/*
 * Draws a horizontal row of cards: one for each journey the person is on, with the progress of
 * today's actions, an invitation when there is no such journey, and a closing card that stands
 * there in both cases. The data is put together by renderData, which joins the manager's running
 * journeys, its catalogue, its reports and its day models by journey id; the component only lays
 * out the result. Whichever card is pressed, the same screen opens.
 */
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { DeviceWidth } from '../../../../common/components/edges/deviceSize';
import { Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import type { Navigation } from '../../../../navigation/routeTypes';
import { Drawing } from '../../../../platform/views/Drawing';
import type { JourneyManager } from '../../JourneyManager';
import { headerOf } from '../../shared/reports/journeyReport';
import { joiningJourney, newJourney } from './sheetDrawings';

/**
 * Scale against a layout that is 375 wide: on a device of 430, 240 * UNIT gives about 275. It is
 * worked out once, when the module loads. Gaps, paddings and radii are not multiplied by it and
 * keep their size on any device.
 */
const UNIT = DeviceWidth / 375;

interface JourneyHomeCardProps {
  journeyManager: JourneyManager;
  navigation: Navigation;
}

/** The journeys that the person is on, and the ways to others. */
export const JourneyHomeCard = observer(function JourneyHomeCard({ journeyManager, navigation }: JourneyHomeCardProps) {
  // Shared by all cards, so the screen is not told which journey was pressed.
  const open = () => navigation.navigate('JourneyHome');
  // Must be called while rendering: the observer tracks what is read from the manager in here and
  // redraws the row when it changes.
  const journeys = renderData(journeyManager);
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.list}>
      {journeys.map(({ id, title, start_days, actionTodaySum, actionTodayActive }) => (
        <Card key={id} title={title} days={start_days} onPress={open}>
          <View>
            <View style={styles.row}>
              <Footnote1TextV2 color="white50">今日行动进度</Footnote1TextV2>
              <Footnote1TextV2 color="green">去行动</Footnote1TextV2>
            </View>
            <JourneyHomeCardProgressBar done={actionTodaySum - actionTodayActive} sum={actionTodaySum} />
          </View>
        </Card>
      ))}
      {!journeys.length && (
        <Card title="加入健康旅程" subTip="开启您的生命健康之旅" onPress={open}>
          <View style={styles.joinPicture}>
            <Drawing {...joiningJourney} />
          </View>
          <View style={styles.join}>
            <Footnote1TextV2 color="white">去加入旅程</Footnote1TextV2>
          </View>
        </Card>
      )}
      <Card title="查看旅程" subTip="去探索新旅程" isNarrow onPress={open}>
        <View style={styles.newPicture}>
          <Drawing {...newJourney} />
        </View>
      </Card>
    </ScrollView>
  );
});

/** One that has left the catalogue has no card. */
function renderData(journeyManager: JourneyManager) {
  // A report may give no header, hence the `header?.id` in the search below.
  const headers = journeyManager.journeyReports.map(headerOf);
  // With flatMap an entry can drop out by returning an empty list, while a returned object becomes
  // one card. The cards keep the order of joiningJourneyList.
  return journeyManager.joiningJourneyList.flatMap(({ id }) => {
    const journey = journeyManager.journeyList.find((known) => known.id === id);
    if (!journey) return [];
    const { actions } = journeyManager.getModel(id);
    // The spread comes first so that the three derived fields win over any of the same name in the
    // catalogue. With 5 actions of which 2 are done, the sum is 5, 3 are active, and the bar gets
    // done = 2. Without a matching header start_days stays undefined.
    return {
      ...journey,
      start_days: headers.find((header) => header?.id === id)?.start_days,
      actionTodaySum: actions.length,
      actionTodayActive: actions.filter(({ state }) => state !== 'done').length,
    };
  });
}

interface CardProps {
  title?: string;
  subTip?: string;
  /** Today is this day of the journey. */
  days?: number;
  isNarrow?: boolean;
  onPress: () => void;
  children: ReactNode;
}

/**
 * Heading and children are pushed to the top and bottom edges of the card. The day tag is tested
 * against undefined, not for truth, so a day 0 would still be shown. The narrow style follows the
 * card style in the array, which lets its width win.
 */
const Card = ({ title, subTip, days, isNarrow = false, onPress, children }: CardProps) => (
  <Button style={[styles.card, isNarrow && styles.narrow]} onPress={onPress}>
    <View>
      <View style={styles.heading}>
        <Title3TextV2 color="white" style={styles.title}>
          {title}
        </Title3TextV2>
        {days !== undefined && (
          <View style={styles.tag}>
            <Footnote1TextV2 color="green">第{days}天</Footnote1TextV2>
          </View>
        )}
      </View>
      {subTip && <Footnote1TextV2 color="white50">{subTip}</Footnote1TextV2>}
    </View>
    {children}
  </Button>
);

/**
 * Dividing by `sum || 1` keeps a journey without actions at 0% instead of NaN%. Done 2 of 5 fills
 * 40%.
 */
const JourneyHomeCardProgressBar = ({ done, sum }: { done: number; sum: number }) => (
  <View style={styles.bar}>
    <View style={[styles.fill, { width: `${(100 * done) / (sum || 1)}%` }]} />
  </View>
);

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16, paddingBottom: 16 },
  card: {
    alignItems: 'stretch',
    justifyContent: 'space-between',
    gap: 12,
    width: 240 * UNIT,
    minHeight: 150 * UNIT,
    padding: 16,
    borderRadius: 12,
    backgroundColor: '#262727',
    overflow: 'hidden',
  },
  narrow: { width: 126 * UNIT },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flexShrink: 1 },
  tag: { paddingHorizontal: 6, paddingVertical: 1, borderRadius: 4, backgroundColor: 'rgba(0,220,202,0.14)' },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  bar: { height: 6, marginTop: 14, borderRadius: 3, backgroundColor: 'rgba(255,255,255,0.08)', overflow: 'hidden' },
  fill: { height: 6, borderRadius: 3, backgroundColor: '#00DCCA' },
  joinPicture: { position: 'absolute', right: 0, bottom: 0, width: 88 * UNIT, height: 88 * UNIT },
  join: {
    alignSelf: 'flex-start',
    paddingHorizontal: 14,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.5)',
    borderRadius: 16,
  },
  newPicture: { alignSelf: 'flex-start', width: 84 * UNIT, height: 63 * UNIT },
});
