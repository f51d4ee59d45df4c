import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { CaptionTextV2, Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { NoteEntry } from '../../../../health_data/notes/UserNote';
import { Drawing } from '../../../../platform/views/Drawing';
import type { ResourceFactory } from './DefaultResourceFactory';
import { readPlanDetail, type PlannedAction } from './planEntry';
import { defaultPicture, planPictures } from './planPictures';

interface PlanRowProps {
  action: PlannedAction;
  detail?: NoteEntry;
  resourceFactory: ResourceFactory;
}

export function PlanRow({ action, detail, resourceFactory }: PlanRowProps) {
  const { colors } = useTheme();
  const { id, state, button_text, progress = 0, goal = 0 } = action;
  const { title, subtitle, action_type } = readPlanDetail(detail?.json) ?? {};
  const isActive = state === 'active';
  const handle = resourceFactory.getResource('plan', action.action ?? '');
  const share = goal > 0 ? Math.min(Math.floor((100 * progress) / goal), 100) : 0;

  return (
    <View style={[styles.row, { borderColor: colors.lineGray }, isActive ? styles.active : styles.faint]}>
      <View style={styles.picture}>
        <Drawing viewBox="0 0 44 44" body={planPictures[id] ?? defaultPicture} />
      </View>
      <View style={styles.texts}>
        <Title3TextV2>{title}</Title3TextV2>
        <CaptionTextV2 color="gray50">{subtitle}</CaptionTextV2>
      </View>
      {Boolean(button_text) && (
        <Button disabled={!handle} style={styles.button} onPress={() => handle?.(action_type, action, detail)}>
          <Footnote1TextV2 color={handle ? 'main' : 'gray35'}>{button_text}</Footnote1TextV2>
          <Icon icon={IconNames.FORWARD} size={12} color={handle ? 'main' : 'gray35'} />
        </Button>
      )}
      {isActive && action_type === 'progress' && (
        <View accessibilityRole="progressbar" aria-valuenow={share} style={styles.track}>
          <View style={[styles.bar, { width: `${share}%`, backgroundColor: colors.main }]} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    padding: 16,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    overflow: 'hidden',
  },
  active: { borderWidth: 0, backgroundColor: '#F9FAFB' },
  faint: { opacity: 0.4 },
  picture: { width: 44, height: 44 },
  texts: { flex: 1, gap: 2 },
  button: { flexDirection: 'row', gap: 2, minHeight: 44 },
  track: { position: 'absolute', right: 0, bottom: 0, left: 0, height: 4, backgroundColor: '#DDF3F2' },
  bar: { height: 4 },
});
