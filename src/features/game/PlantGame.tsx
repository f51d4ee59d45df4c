/*
 * Shows the screen of the game: the background at once, and the garden over it when the model has
 * a game and a short wait is over. The first effects start that wait and register the channel
 * model if there is none. The model is then queried when the screen gains focus.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { ScreenProps } from '../../navigation/routeTypes';
import { Drawing } from '../../platform/views/Drawing';
import { Garden } from './Garden';
import { background, SKY } from './pictures/sceneDrawings';
import { PlantGameChannelModel } from './PlantGameChannelModel';

const CHANNEL = 'plant_game';
/** So that the screen comes up smoothly. */
const GROUND_ALONE_MS = 200;

function PlantGame({ channels, navigation }: ScreenProps<'PlantGame'> & FromAppContext<'channels'>) {
  // Undefined on the first visit, until the effect below has registered the model.
  const model = channels.getChannelModel<PlantGameChannelModel>(CHANNEL);
  const [display, setDisplay] = useState(false);

  useEffect(() => {
    const timer = setTimeout(() => setDisplay(true), GROUND_ALONE_MS);
    return () => clearTimeout(timer);
  }, []);
  // Who never plays has neither its socket nor its code.
  useEffect(() => {
    if (!channels.getChannelModel(CHANNEL)) channels.registerChannelModel({ name: CHANNEL, channelModel: PlantGameChannelModel });
  }, [channels]);
  // With model in the dependencies, the query also runs when the model appears while the screen is
  // already in focus. The void keeps the promise from being returned as a cleanup.
  useFocusEffect(useCallback(() => void model?.channel.query(), [model]));

  return (
    <View style={styles.screen}>
      <View style={styles.scene}>
        <Drawing viewBox="0 0 360 640" body={background} />
      </View>
      {model?.gameState && display && <Garden model={model} game={model.gameState} navigation={navigation} />}
    </View>
  );
}

export default withAppContext(['channels'])(PlantGame);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: SKY, overflow: 'hidden' },
  scene: { position: 'absolute', bottom: 0, width: '100%', aspectRatio: 360 / 640 },
});
