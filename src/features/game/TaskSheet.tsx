/*
 * Lists the tasks of the game as cards in a modal sheet, in the order in which the game holds
 * them. Collecting is left to the cards, which get save passed through, while the way to another
 * screen goes through navigate here, because the sheet has to close first.
 */
import { observer } from 'mobx-react-lite';
import { ScrollView, StyleSheet, useWindowDimensions } from 'react-native';

import { SlidableModal } from '../../common/components/sheets/SlidableModal';
import { BodyTextV2 } from '../../common/components/text/typography';
import type { Navigation } from '../../navigation/routeTypes';
import type { GameState } from './GameState';
import { TaskCard } from './TaskCard';

/**
 * What the sheet gets for closing before another screen opens.
 */
const CLOSING_MS = 1000;

interface TaskSheetProps {
  game: GameState;
  isOpen: boolean;
  onClose: () => void;
  navigation: Navigation;
  save: () => void;
}

/** How to earn fertilizer. */
export const TaskSheet = observer(function TaskSheet({ game, isOpen, onClose, navigation, save }: TaskSheetProps) {
  const { height } = useWindowDimensions();

  function navigate(route: 'ToiletUrinalysisTrigger') {
    onClose();
    // The focus is asked for after the wait, not before: who has left the garden in the meantime
    // is not taken elsewhere.
    setTimeout(() => navigation.isFocused() && navigation.navigate(route), CLOSING_MS);
  }

  return (
    <SlidableModal visible={isOpen} onClose={onClose} onBack={onClose}>
      <ScrollView style={{ height: height / 2 }} contentContainerStyle={styles.list}>
        {game.tasks.map((task) => (
          <TaskCard key={task.id} task={task} navigate={navigate} save={save} />
        ))}
        <BodyTextV2 color="gray50" style={styles.footer}>
          更多活动，敬请期待!
        </BodyTextV2>
      </ScrollView>
    </SlidableModal>
  );
});

const styles = StyleSheet.create({
  list: { gap: 12, paddingHorizontal: 16, paddingBottom: 24 },
  footer: { marginTop: 8, textAlign: 'center' },
});
