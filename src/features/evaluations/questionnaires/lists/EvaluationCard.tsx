/*
 * Draws one white card for a questionnaire: the picture on the left, the texts beside it, then
 * whatever badge and children the caller passes. Picture and colour are derived from the id alone,
 * so callers supply no image.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { Drawing } from '../../../../platform/views/Drawing';
import { evaluationTypeOf } from '../evaluationTypes';

interface EvaluationCardProps {
  qnrId?: string;
  title?: string;
  subtitle?: string;
  /** Beside the title. */
  badge?: ReactNode;
  /** Below the texts. */
  children?: ReactNode;
}

/** A questionnaire in a list. */
export const EvaluationCard = ({ qnrId, title, subtitle, badge, children }: EvaluationCardProps) => (
  <View style={styles.card}>
    <View style={styles.intro}>
      <QnrImage qnrId={qnrId} />
      <View style={[styles.texts, Boolean(badge) && styles.belowBadge]}>
        <Title3TextV2>{title}</Title3TextV2>
        <BodyTextV2 color="gray70">{subtitle}</BodyTextV2>
      </View>
    </View>
    {badge}
    {children}
  </View>
);

/**
 * The id may be missing and is passed on as it is, so `evaluationTypeOf` has to return a drawing
 * and a colour for undefined too.
 */
function QnrImage({ qnrId }: { qnrId?: string }) {
  const { bgIcon, color } = evaluationTypeOf(qnrId);
  return (
    <View style={styles.picture}>
      <Drawing body={bgIcon} viewBox="0 0 78 78" color={color} />
    </View>
  );
}

/**
 * `overflow` clips the square drawing to the rounded corners of `picture`. `belowBadge` moves the
 * texts down by 20 only on cards with a badge.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', padding: 16, borderRadius: 16, backgroundColor: 'white' },
  intro: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  picture: { width: 78, height: 78, borderRadius: 12, overflow: 'hidden' },
  texts: { flex: 1, gap: 4 },
  belowBadge: { paddingTop: 20 },
});
