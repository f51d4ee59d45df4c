/*
 * Lays out the page that indices and risks share: a head with icon, name and explanation, then the
 * caller's children, then the disclaimer. One call of `levelOf` decides the ground, the waves and
 * whether the texts are light or dark, so these can't drift apart.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, Footnote1TextV2, HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import { PageGround } from './PageGround';
import { levelOf, type Assessment } from './riskKinds';

interface AssessmentPageProps {
  icon?: IconName;
  assessment: Assessment;
  /** Colours the page by the grade. An index has none of its own. */
  isRisk?: boolean;
  /** What lets the header follow. */
  scrollProps?: object;
  children: ReactNode;
}

/** An index or a risk: what it is, what was found, and that this replaces no doctor. */
export function AssessmentPage({ icon, assessment, isRisk, scrollProps, children }: AssessmentPageProps) {
  const { colors } = useTheme();
  // The grade of an index is left out on purpose. An index with grade 4 would otherwise turn the
  // page to `warn`; with 0 it gets `mainGround` and dark texts, while a risk with grade 4 gets
  // `warn` and white ones.
  const { color, isEvaluated } = levelOf(isRisk ? assessment.grade : 0);
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors[color] }} contentContainerStyle={styles.content}>
      <PageGround level={color} />
      <View style={styles.head}>
        {icon && <Icon icon={icon} size={48} color={isEvaluated ? 'white' : 'indexGround'} />}
        <HeadlineTextV2 role="heading" color={isEvaluated ? 'white' : 'gray'}>
          {assessment.name}
        </HeadlineTextV2>
        <BodyTextV2 color={isEvaluated ? 'white75' : 'gray70'} style={styles.explanation}>
          {assessment.explain}
        </BodyTextV2>
      </View>
      {children}
      <View style={styles.foot}>
        {['本结果仅供参考', '不能代替执业医师当面诊断'].map((line) => (
          <Footnote1TextV2 key={line} color={isEvaluated ? 'white40' : 'gray35'}>
            {line}
          </Footnote1TextV2>
        ))}
      </View>
    </SafeScrollView>
  );
}

/**
 * `flexGrow` on both the content and the foot pushes the disclaimer to the bottom of a short page;
 * on a long one it follows the children. The top padding keeps the head clear of the header.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 16, paddingTop: HEADER_HEIGHT + 8, paddingHorizontal: 24, paddingBottom: 32 },
  head: { gap: 8, marginBottom: 8 },
  explanation: { textAlign: 'justify' },
  foot: { flexGrow: 1, alignItems: 'center', justifyContent: 'flex-end', gap: 2, paddingTop: 16 },
});
