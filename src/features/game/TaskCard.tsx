/*
 * Draws one task as a card with its texts and, on the right, what can be done about it. The task's
 * name picks a kind from a table, which gives the colours, the picture and the test for being
 * finished. That test and the available amount then choose the button: a disabled one when
 * finished, one to collect while there is something to take, otherwise one that leads to the place
 * of the task. Collecting changes the game through the task, and save stores it.
 */
import spiralCalendar from '@iconify-icons/fluent-emoji-flat/spiral-calendar';
import star from '@iconify-icons/fluent-emoji-flat/star';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { useSecondTap } from '../../common/components/hooks/useSecondTap';
import { BodyTextV2, Title3TextV2, Title4TextV2 } from '../../common/components/text/typography';
import { tableOf } from '../../ground/tableOf';
import { Drawing } from '../../platform/views/Drawing';
import { fertilizer, SIGN_VIEW_BOX } from './pictures/signs';
import type { FertilizerCollectionTask } from './tasks';

interface TaskKind {
  color: string;
  spot: string;
  picture: { body: string };
  isFinished: (task: FertilizerCollectionTask) => boolean;
  /** Where "去完成" leads. */
  route?: 'ToiletUrinalysisTrigger';
}

const kinds = tableOf<TaskKind>({
  daily_urinalysis: {
    color: '#77C79F',
    spot: '#5ABC8B',
    picture: testTube,
    // Both must hold. After 3 of 3 times with 10 g still waiting the task is open, and it is
    // finished once they are collected. A limit that is missing or 0 counts as 3.
    isFinished: ({ availableAmount, remoteState: { current_collect_times = 0, max_collect_times } }) =>
      !availableAmount && current_collect_times >= (max_collect_times || 3),
    route: 'ToiletUrinalysisTrigger',
  },
  daily_checkin: {
    color: '#FFAF19',
    spot: '#FFC45F',
    picture: spiralCalendar,
    // With something to take the card offers it, and with nothing it is finished. So "去完成" does
    // not appear for this kind, and it needs no route.
    isFinished: ({ availableAmount }) => !availableAmount,
  },
});
/**
 * For names that are not in the table. Such a task counts as finished whatever it has available,
 * so its card has nothing to press.
 */
const otherKind: TaskKind = { color: '#F7644E', spot: '#FF9546', picture: star, isFinished: () => true };

interface TaskCardProps {
  task: FertilizerCollectionTask;
  navigate: (route: NonNullable<TaskKind['route']>) => void;
  save: () => void;
}

export const TaskCard = observer(function TaskCard({ task, navigate, save }: TaskCardProps) {
  const { color, spot, picture, isFinished, route } = kinds[task.name ?? ''] ?? otherKind;
  const finished = isFinished(task);
  // A finished task shows no amount, which also keeps the button for collecting away.
  const amount = finished ? 0 : task.availableAmount;

  // The order matters: save stores the game as it stands, so the amount has to be in the stock
  // before.
  function collect() {
    task.collect();
    save();
  }

  return (
    <View style={[styles.card, { backgroundColor: color }]}>
      <View style={[styles.spot, { backgroundColor: spot }]}>
        <Drawing viewBox="-8 -8 48 48" body={picture.body} />
      </View>
      <View style={styles.texts}>
        <Title3TextV2>{task.title}</Title3TextV2>
        <BodyTextV2>{task.description}</BodyTextV2>
      </View>
      <View style={styles.right}>
        {amount > 0 && (
          <View style={styles.amount}>
            <View style={styles.fertilizer}>
              <Drawing viewBox={SIGN_VIEW_BOX} body={fertilizer} />
            </View>
            <Title4TextV2>× {amount}</Title4TextV2>
          </View>
        )}
        {finished && <TaskButton key="done" text="已领取" ink="gray70" ground={spot} />}
        {amount > 0 && <TaskButton key="collect" text="领取" ink={color} onPress={collect} />}
        {!finished && !amount && <TaskButton key="go" text="去完成" ink={color} onPress={route && (() => navigate(route))} />}
      </View>
    </View>
  );
});

interface TaskButtonProps {
  text: string;
  ink: string;
  ground?: string;
  onPress?: () => void;
}

/**
 * Without onPress it is disabled, as for a finished task or a kind without a route. The different
 * keys in the card make React mount a new button when the stage changes, rather than reuse the
 * last one.
 */
function TaskButton({ text, ink, ground = 'white', onPress }: TaskButtonProps) {
  const isSecondTap = useSecondTap();
  return (
    <Button
      disabled={!onPress}
      hitSlop={6}
      style={[styles.button, { backgroundColor: ground }]}
      onPress={() => isSecondTap() || onPress?.()}
    >
      <Title4TextV2 color={ink}>{text}</Title4TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16 },
  spot: { width: 48, height: 48, borderRadius: 24 },
  texts: { flex: 1, gap: 4 },
  right: { alignItems: 'center', gap: 8 },
  amount: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  fertilizer: { width: 24, height: 24 },
  button: { minWidth: 72, minHeight: 36, paddingHorizontal: 12, borderRadius: 18 },
});
