import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2, Title1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { GLUCOSE_TERM } from './glucoseTerms';

type GlucoseTerm = (typeof GLUCOSE_TERM)[number];

interface GlucoseKindProps {
  term?: GlucoseTerm;
  /** It can only be read. */
  isFixed: boolean;
  onChange: (term?: GlucoseTerm) => void;
}

/** The kind of a blood glucose, and how it is measured; the choice between all kinds while there is none. */
export function GlucoseKind({ term, isFixed, onChange }: GlucoseKindProps) {
  const { colors } = useTheme();
  if (term) {
    return (
      <View style={styles.chosen}>
        <View style={styles.name}>
          <Title1TextV2 color="bloodGlucoseMain">{`${term.name}血糖`}</Title1TextV2>
          {!isFixed && (
            <Button hitSlop={8} style={styles.change} onPress={() => onChange()}>
              <BodyTextV2 color="gray50">修改</BodyTextV2>
              <Icon icon={IconNames.EDIT} size={16} color="gray50" />
            </Button>
          )}
        </View>
        <BodyTextV2 color="gray70">{term.content}</BodyTextV2>
      </View>
    );
  }
  return (
    <View style={styles.chosen}>
      <HeadTextV2 color="gray70">请选择录入的血糖类型</HeadTextV2>
      <View style={styles.grid}>
        {GLUCOSE_TERM.map((one) => (
          <Button
            key={one.termId}
            style={[styles.choice, { backgroundColor: colors.bloodGlucoseGround }]}
            onPress={() => onChange(one)}
          >
            <Title3TextV2>{one.name}</Title3TextV2>
          </Button>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chosen: { gap: 8 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  change: { flexDirection: 'row', gap: 4 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  choice: { flexGrow: 1, flexBasis: '30%', minHeight: 48, borderRadius: 12 },
});
