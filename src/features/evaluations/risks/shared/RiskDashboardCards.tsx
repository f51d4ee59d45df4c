/*
 * Turns the first control of the dashboard form into a bar of indices and a grid of risk cards.
 * The server's entries are keyed by id; the lists in `riskKinds` decide which are drawn, in what
 * order and with which icon. Pressing an index hands its whole content to the next screen, while a
 * risk passes on only its id.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon } from '../../../../common/components/icons/Icon';
import { CaptionText, Title3Text } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { anyRecord } from '../../../../ground/readers';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { ChannelForm } from '../../ChannelForm';
import { Computing } from '../Computing';
import { LevelBar } from '../LevelBar';
import { indexKinds, IS_COMPUTED, readAssessment, riskKinds, WAITS_FOR_ANSWERS, type Assessment } from '../riskKinds';

interface RiskDashboardCardsProps {
  riskDashboardForm?: Pick<ChannelForm, 'controls'> | null;
  navigation: Navigation;
}

/** Somebody's indices in one bar, and below it a card for each risk. Its texts have no room to grow. */
export function RiskDashboardCards({ riskDashboardForm, navigation }: RiskDashboardCardsProps) {
  const { colors } = useTheme();
  if (!riskDashboardForm) return null;

  const risks = anyRecord(anyRecord(riskDashboardForm.controls[0]).risks);
  // Entries that can't be read drop out here, as an empty list adds nothing in `flatMap`.
  const known = Object.values(risks).flatMap((risk) => readAssessment(risk) ?? []);
  // True while nothing has a result yet. A missing grade counts as waiting, and a point of 0 as
  // none: grades -1 and undefined without points give true, but a single -2 or a point of 60 gives
  // false. With no entries at all it is true as well.
  const noEvaluation = known.every(({ grade, point }) => (grade ?? WAITS_FOR_ANSWERS) === WAITS_FOR_ANSWERS && !point);
  // Goes through the known kinds, not the server's entries: ids without a kind are left out, and
  // so are kinds the server says nothing about.
  const withContent = (kinds: typeof riskKinds) =>
    kinds.flatMap((kind) => {
      const content = readAssessment(risks[kind.id]);
      return content ? { ...kind, content } : [];
    });

  return (
    <View style={styles.dashboard}>
      <View style={[styles.bar, { backgroundColor: colors.indexGround }]}>
        {withContent(indexKinds).map((indicator, place) => (
          <Fragment key={indicator.id}>
            {place > 0 && <View style={[styles.line, { backgroundColor: colors.white40 }]} />}
            <Button style={styles.cell} onPress={() => navigation.navigate('IndicatorDetail', { indicator, noEvaluation })}>
              <IndexValue index={indicator.content} noEvaluation={noEvaluation} />
              <CaptionText fixedScale color="white">
                {indicator.content.name}
              </CaptionText>
            </Button>
          </Fragment>
        ))}
      </View>
      <View style={styles.risks}>
        {withContent(riskKinds).map(({ id, iconName, content: { name, grade = 0 } }) => (
          <Button
            key={id}
            style={[styles.risk, { backgroundColor: grade >= 5 ? colors.alert : 'white' }]}
            onPress={() => navigation.navigate('RiskDetail', { riskId: id })}
          >
            <View style={styles.name}>
              <Icon icon={iconName} size={32} color={iconColorOf(grade)} />
              <CaptionText fixedScale color={grade >= 5 ? 'white' : grade === 0 ? 'gray35' : 'gray70'}>
                {name}
              </CaptionText>
            </View>
            <LevelBar grade={grade} />
          </Button>
        ))}
      </View>
    </View>
  );
}

/**
 * `noEvaluation` goes before the grade, so that all cells read the same until there is a first
 * result. After that, -2 shows the animation, -1 a text, and any other grade the value itself.
 */
function IndexValue({ index: { grade, point }, noEvaluation }: { index: Assessment; noEvaluation: boolean }) {
  if (!noEvaluation && grade === IS_COMPUTED) return <Computing size={28} color="white" />;
  return (
    <Title3Text fixedScale color="white">
      {noEvaluation ? '未评估' : grade === WAITS_FOR_ANSWERS ? '待评估' : point}
    </Title3Text>
  );
}

/**
 * Grade 5 needs white because its card takes the alert colour. 3 and 4 give `main`, 1 and 2
 * `normal`, and 0 or a negative mark grey.
 */
const iconColorOf = (grade: number) => (grade > 4 ? 'white' : grade > 2 ? 'main' : grade > 0 ? 'normal' : 'gray35');

/**
 * Two cards fit in a row: 276 less the padding of 32 leaves 244, which is 106 + 32 + 106. Changing
 * one of these widths can break the grid into a single column.
 */
const styles = StyleSheet.create({
  dashboard: { alignItems: 'center', gap: 16 },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    minHeight: 56,
    marginHorizontal: 24,
    borderRadius: 16,
  },
  line: { width: 1, height: 16 },
  cell: { flex: 1, minHeight: 56 },
  risks: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 32, rowGap: 16, width: 276, paddingHorizontal: 16 },
  risk: {
    flexDirection: 'row',
    justifyContent: 'space-between',
    width: 106,
    height: 76,
    paddingHorizontal: 10,
    borderRadius: 16,
  },
  name: { alignItems: 'flex-start', gap: 4 },
});
