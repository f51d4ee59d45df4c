/*
 * Shows recent tests as a row of hanging bars, each with a ring for its score, a glow for its
 * level and its date. The planned function pads the reports with blank tests, Column turns a test
 * into a bar, and ScoreRing draws the inside of it. When the journey has started but there are no
 * reports at all, a button to the test screen takes the place of the row.
 */
import dayjs from 'dayjs';
import { useId } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { BodyTextV2, CaptionTextV2, Title1TextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { tableOf } from '../../../../ground/tableOf';
import { Drawing } from '../../../../platform/views/Drawing';
import { Headline } from './Headline';
import type { ReportProps } from './JourneyCard';
import type { JourneyReportHeader } from './journeyReport';

/**
 * Blank tests are empty objects of this type, so whatever reads one has to cope with each field
 * missing.
 */
type Test = NonNullable<JourneyReportHeader['reports']>[number];

/** The worse a test, the lower it hangs. */
const CARD_LEVEL_BG = tableOf({ good: { top: 0 }, alert: { top: 1 }, poor: { top: 2 }, dangerous: { top: 3 } });
/**
 * Uses the same keys as CARD_LEVEL_BG. A level in neither table, as with a blank test, gets a
 * white glow and the lowest place.
 */
const CARD_SHADOW_BG = tableOf({ good: '#00dcca', alert: '#fdc91a', poor: '#ff9500', dangerous: '#fa6b6b' });

/** The last tests, and room for those to come. */
export function ScientificTestPlanningCard({ report, navigation }: ReportProps) {
  // An empty list of reports still counts as reports and keeps the row; just a missing one can
  // bring up the button.
  const { subtitle, subtext, start_days, test_nums, reports } = report;
  return (
    <View style={styles.content}>
      <View style={styles.texts}>
        <Headline title={subtitle} text={test_nums ? undefined : subtext} />
        {Boolean(test_nums) && (
          <BodyTextV2 color="white30">
            最近<Title1TextV2 color="white50">{test_nums}</Title1TextV2>次检测
          </BodyTextV2>
        )}
      </View>
      {!start_days || reports ? (
        <ScrollView horizontal showsHorizontalScrollIndicator={false} style={styles.tests} contentContainerStyle={styles.row}>
          {planned(report).map((test, place) => (
            <Column key={place} {...test} />
          ))}
        </ScrollView>
      ) : (
        <Button style={styles.button} onPress={() => navigation.navigate('HealthTest')}>
          <Title4TextV2 color="white">立即检测</Title4TextV2>
        </Button>
      )}
    </View>
  );
}

/** However many the server names, a card has room for those of a month. */
const MOST = 31;

/** Filled up with tests to come. */
function planned({ reports, test_nums = 0 }: JourneyReportHeader): Test[] {
  // With 3 reports and test_nums of 7, 4 blanks follow; with 5 reports and test_nums of 100, the
  // cap of 31 leaves 26. Without a list there are 4 blanks.
  const missing = reports ? Math.min(test_nums, MOST) - reports.length : 4;
  // More reports than test_nums make missing negative, which Array would reject with a RangeError;
  // the 0 prevents that, and the reports are all kept. The blanks share one object, so they must
  // not be changed.
  return [...(reports ?? []), ...Array<Test>(Math.max(missing, 0)).fill({})];
}

function Column({ date, level = '', score }: Test) {
  // The null makes a missing date invalid, so the caption says that the test is still to come;
  // undefined would give today.
  const day = dayjs(date ?? null);
  return (
    <View style={styles.column}>
      <View style={[styles.bar, { marginTop: CARD_LEVEL_BG[level]?.top ?? 3 }]}>
        <ScoreRing color={CARD_SHADOW_BG[level] ?? '#ffffff'} score={score} />
      </View>
      <CaptionTextV2 color="white50">{day.isValid() ? day.format('M.DD') : '待检测'}</CaptionTextV2>
    </View>
  );
}

const RADIUS = 10;
/**
 * The circumference, about 62.83. A score of 75 draws a dash of 47.12, and the gap after it is a
 * full circle long, so no second dash begins.
 */
const LENGTH = 2 * Math.PI * RADIUS;

/** Fills from its top to the left, in the glow of the result. */
function ScoreRing({ color, score }: { color: string; score?: number }) {
  // The fill finds its gradient by id, so rings that end up in one document need different ids, or
  // they could take each other's colour.
  const glow = useId();
  // A score of 100 or more gets a closed ring without a dash, and a missing one a closed but faint
  // ring. For a partial score the mirroring and the quarter turn make the dash start at the top
  // and run anticlockwise.
  const isPartial = score !== undefined && score < 100;
  const ring = isPartial
    ? `<circle r="${RADIUS}" stroke-opacity=".3"/><circle r="${RADIUS}" stroke-width="3" stroke-dasharray="${(LENGTH * Math.max(score, 0)) / 100} ${LENGTH}" transform="rotate(-90) scale(1 -1)"/>`
    : `<circle r="${RADIUS}" stroke-width="3" stroke-opacity="${score === undefined ? 0.2 : 1}"/>`;
  return (
    <Drawing
      viewBox="0 0 36 76"
      body={`<radialGradient id="${glow}"><stop stop-color="${color}" stop-opacity="${isPartial ? 0.75 : 0.25}"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<circle cx="18" cy="18" r="34" fill="url(#${glow})"/><g transform="translate(18 18)" fill="none" stroke="#fff">${ring}</g>`}
    />
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  texts: { flexShrink: 1, gap: 4 },
  tests: { flexGrow: 1, flexBasis: 0 },
  row: { flexGrow: 1, justifyContent: 'flex-end', gap: 8 },
  column: { alignItems: 'center', gap: 6 },
  bar: { width: 36, height: 76, borderRadius: 18, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.06)' },
  button: {
    minHeight: 40,
    marginLeft: 'auto',
    paddingHorizontal: 16,
    borderWidth: 1,
    borderColor: 'white',
    borderRadius: 20,
  },
});
