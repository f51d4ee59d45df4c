/*
 * Moves a line about the sun across a strip below an action's card. The weather is read from the
 * store at each focus, but newer data in `headLineManager` goes before it. The text then runs in a
 * loop between two positions that come from the measured widths of strip and text.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import { WEATHER_KEY } from '../../spectrum/PositionMonitor';
import type { UserAction } from '../calendarDays';
import { sunlightTip } from '../sunlightTip';

/**
 * One run takes this long whatever the length, so a longer text moves faster.
 */
const RUN_MS = 10_000;

/** Runs below the card of an action that wants the sun, and says whether it shines. */
export const SunlightTip = ({ action: { state, type } }: { action: UserAction }) =>
  state === 'active' && type === 'lack_of_sunlight' ? <Tip /> : null;

/**
 * Kept apart from `SunlightTip`, so that other actions never read the store.
 */
const Tip = withAppContext(['session', 'headLineManager'])(function Tip({
  session,
  headLineManager,
}: FromAppContext<'session' | 'headLineManager'>) {
  // Undefined until a read has succeeded. The object around the weather tells an empty store from
  // one that was not read yet.
  const [stored, setStored] = useState<{ weather: unknown }>();
  // Each look asks anew, since the sun goes down.
  const look = useCallback(() => {
    const read = session.kvStore.getItem(WEATHER_KEY);
    read.then((weather) => setStored({ weather })).catch((error: unknown) => console.error('Cannot read the weather', error));
  }, [session]);
  useFocusEffect(look);

  const tip = stored && sunlightTip(headLineManager.spectrumData.env_data ?? stored.weather);
  return tip ? <RunningText text={tip} /> : null;
});

function RunningText({ text }: { text: string }) {
  const { colors } = useTheme();
  const [widths, setWidths] = useState({ strip: 0, text: 0 });
  // From just outside the right edge to just outside the left: a strip of 300 and a text of 180
  // give a run from 300 to -180.
  const frames = useMemo(
    () => [
      { at: 0, translateX: widths.strip },
      { at: 1, translateX: -widths.text },
    ],
    [widths],
  );
  // Both widths arrive on their own, so each is put into the latest state and does not overwrite
  // the other.
  const measure =
    (name: keyof typeof widths) =>
    ({ nativeEvent }: { nativeEvent: { layout: { width: number } } }) =>
      setWidths((widths) => ({ ...widths, [name]: nativeEvent.layout.width }));

  return (
    <View style={[styles.strip, { backgroundColor: colors.white10 }]} onLayout={measure('strip')}>
      <KeyframeView loop frames={frames} millis={RUN_MS} style={styles.text} onLayout={measure('text')}>
        <Icon icon={IconNames.INFO} size={16} color="red" />
        <BodyTextV2 color="white" numberOfLines={1}>
          {text}
        </BodyTextV2>
      </KeyframeView>
    </View>
  );
}

const styles = StyleSheet.create({
  // The card lies over its upper corners.
  strip: {
    zIndex: -1,
    marginTop: -12,
    paddingTop: 12,
    borderBottomLeftRadius: 12,
    borderBottomRightRadius: 12,
    overflow: 'hidden',
  },
  text: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8, minHeight: 32 },
});
