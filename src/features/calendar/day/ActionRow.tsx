import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { RowSwipe } from '../../../common/components/gestures/RowSwipe';
import { SwipeRow } from '../../../common/components/gestures/SwipeRow';
import { Icon, IconNames, type IconName } from '../../../common/components/icons/Icon';
import { Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { ActionWithTerm } from '../actionsOn';
import { isComplete } from '../calendarDays';
import { isMeasurement } from '../openAction';
import { ActionCard } from '../shared/ActionCard';
import { SunlightTip } from '../shared/SunlightTip';

interface ActionRowProps extends ActionWithTerm {
  onOpen: () => void;
  onEdit: () => void;
  /** Also makes up for an action after its day. */
  onCheckIn: () => void;
  onDelete: () => void;
}

/** An action of the chosen day, with what can be done to it below its ends. */
export function ActionRow({ action, term, onOpen, onEdit, onCheckIn, onDelete }: ActionRowProps) {
  const isFixed = isMeasurement(term.actions?.actionInfo?.type) || isComplete(action);
  const isExpired = action.state === 'expired';
  const canCheckIn = !isFixed && action.state !== 'planned';
  const checkIn = isExpired && canCheckIn ? '补卡' : '打卡';
  return (
    <View>
      <SwipeRow
        onPress={onOpen}
        left={
          <View style={styles.left}>
            <RowButton name="编辑" icon={IconNames.EDIT} disabled={isFixed || isExpired} onPress={onEdit} />
          </View>
        }
        right={
          <View style={styles.right}>
            <RowButton
              name={checkIn}
              icon={checkIn === '打卡' ? IconNames.CALENDAR_RIGHT : undefined}
              color="green"
              disabled={!canCheckIn}
              onPress={onCheckIn}
            />
            <RowButton name="删除" icon={IconNames.DELETE} color="red" onPress={onDelete} />
          </View>
        }
      >
        <ActionCard action={action} term={term} />
      </SwipeRow>
      <SunlightTip action={action} />
    </View>
  );
}

interface RowButtonProps {
  name: string;
  /** In place of the name. */
  icon?: IconName;
  color?: keyof typeof grounds;
  disabled?: boolean;
  onPress: () => void;
}

const grounds = { white: 'rgba(255,255,255,0.1)', green: 'rgba(0,220,202,0.15)', red: 'rgba(250,107,107,0.15)' };

function RowButton({ name, icon, color = 'white', disabled = false, onPress }: RowButtonProps) {
  const { colors } = useTheme();
  const ink = disabled ? colors.white30 : colors[color];
  function press() {
    RowSwipe.closeOpened();
    onPress();
  }
  return (
    <Button
      accessibilityLabel={name}
      disabled={disabled}
      style={[styles.button, { backgroundColor: grounds[disabled ? 'white' : color] }]}
      onPress={press}
    >
      {icon ? (
        <Icon icon={icon} size={icon === IconNames.EDIT ? 24 : 30} color={ink} />
      ) : (
        <Title3TextV2 color={ink}>{name}</Title3TextV2>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  left: { flexDirection: 'row', paddingRight: 8 },
  right: { flexDirection: 'row', gap: 8, paddingLeft: 8 },
  button: { width: 64, borderRadius: 12 },
});
