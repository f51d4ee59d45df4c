/*
 * Draws the garden of one GameState and turns presses into moves on it. The plant decides which
 * button stands beside the one for tasks: sow without a plant, feed while it is unripe, harvest
 * once it is mature. A move changes the game at once and then calls save, which stores the
 * snapshot through the model without holding up the screen. The task sheet gets the same save,
 * because collecting changes the stock too.
 */
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Title3TextV2 } from '../../common/components/text/typography';
import type { Navigation } from '../../navigation/routeTypes';
import { Drawing } from '../../platform/views/Drawing';
import type { GameState } from './GameState';
import { GROWING_MS } from './pictures/animations';
import { foreground } from './pictures/sceneDrawings';
import * as signs from './pictures/signs';
import type { PlantGameChannelModel } from './PlantGameChannelModel';
import { PlantView } from './PlantView';
import { SignButton } from './SignButton';
import { TaskSheet } from './TaskSheet';
import { useBubble } from './useBubble';

interface GardenProps {
  model: PlantGameChannelModel;
  game: GameState;
  navigation: Navigation;
}

export const Garden = observer(function Garden({ model, game, navigation }: GardenProps) {
  const [tasksVisible, setTasksVisible] = useState(false);
  const [isGrowing, setIsGrowing] = useState(false);
  // A ref, not state: it holds from the moment it is set, so a second press before the next render
  // already sees it.
  const isFeeding = useRef(false);
  const plant = game.currentPlant;
  const { bubbleText, showBubble } = useBubble(plant !== null);

  // No press handler waits for the promise, so a failure has to be caught here. It is only logged.
  const save = () => void model.saveClientSnapshot().catch((error: unknown) => console.warn('Cannot store the garden', error));

  function sow() {
    // Only the first kind described can be sown. Without any, the press does nothing.
    const [kind] = game.plantDescriptions;
    if (!kind) return;
    game.seed(kind.name);
    save();
  }

  function feed() {
    if (!plant) return;
    const amount = plant.progressFertilizer;
    // Asked before isFeeding, so the bubble about the empty stock also comes while the plant is
    // still growing.
    if (game.fertilizerAmount < amount) return showBubble('肥料不够了，快去做任务获取肥料吧');
    if (isFeeding.current) return;
    isFeeding.current = true;
    // One timer ends both the animation and the pause in feeding, so no portion is given while the
    // last one is still being shown.
    setTimeout(() => {
      isFeeding.current = false;
      setIsGrowing(false);
    }, GROWING_MS);
    // Has to come before animate is read, since it is the feeding that can bring the plant to its
    // next step.
    game.fertilize(amount);
    // Right now: the next answer of the server brings another plant.
    setIsGrowing(plant.animate);
    plant.finishAnimate();
    save();
  }

  function harvest() {
    game.harvest();
    save();
  }

  return (
    <>
      <View style={styles.foreground}>
        <Drawing viewBox="0 0 360 160" body={foreground} />
      </View>
      <PlantView plant={plant} bubbleText={bubbleText} isGrowing={isGrowing} />
      <View style={styles.harvest}>
        <View style={styles.basket}>
          <Drawing viewBox={signs.SIGN_VIEW_BOX} body={signs.basket} />
        </View>
        <Title3TextV2>{game.harvestBasketes[0]?.amount ?? 0}棵</Title3TextV2>
      </View>
      <View style={styles.buttons} pointerEvents="box-none">
        <SignButton sign={signs.collectFertilizer} label="领取肥料" onPress={() => setTasksVisible(true)} />
        {!plant && <SignButton key="sow" sign={signs.sow} label="播种" onPress={sow} />}
        {plant && !plant.mature && (
          <SignButton key="feed" sign={signs.fertilize} label={`${game.fertilizerAmount} g`} onPress={feed} />
        )}
        {plant?.mature && <SignButton key="harvest" sign={signs.harvest} label="收割" onPress={harvest} />}
      </View>
      <TaskSheet game={game} isOpen={tasksVisible} onClose={() => setTasksVisible(false)} navigation={navigation} save={save} />
    </>
  );
});

const styles = StyleSheet.create({
  foreground: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 360 / 160 },
  harvest: {
    position: 'absolute',
    top: 64,
    right: 16,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingLeft: 8,
    paddingRight: 16,
    paddingVertical: 4,
    borderRadius: 28,
    backgroundColor: '#FFFFFFCC',
  },
  basket: { width: 40, height: 40 },
  buttons: {
    position: 'absolute',
    bottom: 16,
    left: 20,
    right: 20,
    flexDirection: 'row',
    alignItems: 'flex-end',
    justifyContent: 'space-between',
  },
});
