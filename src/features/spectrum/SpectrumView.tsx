import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { Navigation } from '../../navigation/routeTypes';
import { goDetail } from './goDetail';
import { SpectrumDataList } from './lists/SpectrumDataList';
import { SpectrumTypeBar } from './lists/SpectrumTypeBar';
import { SpectrumRings } from './rings/SpectrumRings';
import { SHOWN_TYPES } from './showTypes';
import { SpectrumChoice } from './SpectrumChoice';
import type { SpectrumData, SpectrumItem, SpectrumStatistic } from './spectrumData';
import { SpectrumShowTypeSwithButton } from './SpectrumShowTypeSwithButton';

interface SpectrumViewProps {
  navigation: Navigation;
  data: SpectrumData;
  statisticData: SpectrumStatistic;
  /** Which tips stand below the rings. */
  channel: 'all' | 'focus';
  /** Whether it begins with the rings or with the lists. */
  showRing: boolean;
  /** The unit in which the screen is laid out from top to bottom. */
  layoutStep: number;
  /** Is called once the view is there. */
  load?: () => void;
}

type Props = SpectrumViewProps & FromAppContext<'session' | 'healthDataManager' | 'talvenuManager'>;

/** The life spectrum, as rings or as lists. */
export const SpectrumView = withAppContext(['session', 'healthDataManager', 'talvenuManager'])(function SpectrumView({
  navigation,
  data,
  statisticData,
  channel,
  showRing,
  layoutStep,
  load,
  session,
  healthDataManager,
  talvenuManager,
}: Props) {
  const [choice] = useState(() => new SpectrumChoice(showRing, session.kvStore));
  const openDna = useCallback(() => navigation.navigate('HealthDnaIntro'), [navigation]);
  const openItem = useCallback(
    (item: SpectrumItem, category: string) => {
      // On the overview the names are invisible, and those of the risks lie where people tap the ring.
      if (category !== 'risks' || choice.typeIndex) goDetail(navigation, item, category, healthDataManager);
    },
    [navigation, choice, healthDataManager],
  );
  useEffect(() => load?.(), [load]);
  useEffect(() => choice.follow(talvenuManager), [choice, talvenuManager]);

  return (
    <View style={styles.view}>
      <ChosenType choice={choice} />
      {choice.showRing ? (
        <SpectrumRings {...{ data, choice, channel, layoutStep, openDna }} goDetail={openItem} />
      ) : (
        <SpectrumDataList
          data={data}
          statisticData={statisticData}
          index={choice.position}
          onSnapToItem={choice.selectPosition}
          goDetail={openItem}
          selectType={(category) => (category === 'dna' ? openDna() : choice.selectCategory(category))}
        />
      )}
      <SpectrumShowTypeSwithButton showRing={choice.showRing} onPress={choice.switchMode} />
    </View>
  );
});

/** Observes by itself, so that a choice does not draw the rings again. */
const ChosenType = observer(function ChosenType({ choice }: { choice: SpectrumChoice }) {
  const { bigText, colors } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: colors.dark }]}>
      <SpectrumTypeBar
        bigText={bigText}
        showTypeList={SHOWN_TYPES}
        typeIndex={choice.typeIndex}
        selectTypeCallBack={choice.select}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  view: { flex: 1 },
  // The rings grow, and pass below it.
  bar: { zIndex: 1, alignSelf: 'center', borderRadius: 20 },
});
