/*
 * Draws one action of a day as a card that can be pressed: icon, title, tags of the journeys it
 * belongs to, and on the right a progress ring or an arrow. The action of the day supplies state
 * and numbers, the detail supplies the texts and the type of button for that state, and the state
 * picks the colours.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { CaptionText, CaptionTextV2, Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { actionIconOf } from '../../../calendar/shared/looks/actionIcons';
import type { ActionDetail, PlanAction } from '../../journeyPlans';
import { JOURNEY_TYPE } from '../../journeyTypes';
import { Card } from './Card';
import { activeCard, cardStyles, emotionCard } from './cardStyles';
import { ProgressRing } from './ProgressRing';

interface JourneyActionCardProps {
  dayAction: PlanAction;
  detail: ActionDetail;
  /** Nothing when there is no screen for it. */
  onPress?: () => void;
}

export function JourneyActionCard({ dayAction, detail, onPress }: JourneyActionCardProps) {
  // Of `button_text` only its presence counts: without it neither ring nor arrow is drawn.
  const { state = '', journeys = [], progress = 0, target = 0, button_text } = dayAction;
  const isDiary = detail.id === 'emotion_diary';
  // The diary has colours of its own only while it is active; in other states it looks like the
  // rest. A state without a style gets the active one.
  const look = isDiary && state === 'active' ? emotionCard : (cardStyles[state] ?? activeCard);
  // A journey that is unknown or has no short name adds no tag.
  const tags = isDiary ? [] : journeys.flatMap((id) => JOURNEY_TYPE[id]?.shortName || []);
  // Rounded down, so 3 of 8 shows 37%. More than the target is shown as it is, 10 of 8 as 125%,
  // while the ring stops at full. A target of 0 gives 0 rather than a division by zero.
  const share = target > 0 ? Math.floor((100 * progress) / target) : 0;

  return (
    <Button disabled={!onPress} style={styles.button} onPress={onPress}>
      <Card ground={look.ground}>
        <Icon icon={actionIconOf(detail.id)} size={20} color={look.ink} />
        <View style={styles.texts}>
          <View style={styles.head}>
            <Title3TextV2 color={look.ink}>{detail.title}</Title3TextV2>
            {tags.map((tag) => (
              <View key={tag} style={[styles.tag, { backgroundColor: look.tagGround }]}>
                <CaptionTextV2 color={look.tag}>{tag}</CaptionTextV2>
              </View>
            ))}
          </View>
          {Boolean(detail.subtitle) && <Footnote1TextV2 color="white30">{detail.subtitle}</Footnote1TextV2>}
        </View>
        {Boolean(button_text) &&
          (detail.actions?.[state]?.type === 'progress' ? (
            <ProgressRing value={Math.min(share / 100, 1)} size={45} millis={2000}>
              <CaptionText color="green" style={styles.share}>
                {share}%
              </CaptionText>
            </ProgressRing>
          ) : (
            <Icon icon={IconNames.RIGHT_ARROW} size={16} color={look.arrow} />
          ))}
      </Card>
    </Button>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: 'stretch' },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  tag: { paddingHorizontal: 6, paddingVertical: 2, borderRadius: 4 },
  share: { fontSize: 10, fontWeight: '600' },
});
