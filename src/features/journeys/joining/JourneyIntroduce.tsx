import { useRef } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { anyId } from '../../../ground/readers';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { whenInFront } from '../../../navigation/whenInFront';
import { Drawing } from '../../../platform/views/Drawing';
import type { OnSubmit } from '../../evaluations/routes';
import { BottomButton } from '../components/BottomButton';
import { journeyLookOf } from '../journeyTypes';
import { introPictures } from './introPictures';
import { useJoining } from './useJoining';

type Props = ScreenProps<'JourneyIntroduce'> & FromAppContext<'journeyManager'>;

/** What a journey is about, and the way into it. */
function JourneyIntroduce({ navigation, route, journeyManager }: Props) {
  const { colors } = useTheme();
  const scroll = useHeaderScroll(navigation);
  const { hud, join } = useJoining(navigation, journeyManager);
  /** Kept until the person has joined, so that nobody has to answer twice. */
  const answers = useRef<object>(undefined);
  const journeyId = anyId(route.params?.journeyId) ?? '';
  const qnrId = anyId(route.params?.qnrId);
  const offersToJoin = route.params?.isHideButton !== true;
  if (!journeyId) return <NothingToShow />;
  if (offersToJoin && journeyManager.catalogueState !== 'loaded') {
    return <LoadGuard state={journeyManager.catalogueState} onRetry={() => journeyManager.refresh()} />;
  }

  const isOn = journeyManager.isOn(journeyId);
  // From noon on, people choose whether they begin today.
  const isLate = () => clock.dayjs().hour() > 11;
  const joinToday = (result?: object) => join({ journeyId, start_date: clock.today, result });

  function begin() {
    if (qnrId && !answers.current) {
      navigation.navigate('EvaluationQuestions', { qnrId, qnrTitle: '定制旅程', onSubmit });
    } else if (isLate()) {
      navigation.navigate('SetJourneyTime', { journeyId, homePage: 'AppTab#Calendar', settings: answers.current });
    } else {
      void joinToday(answers.current);
    }
  }

  // Whoever has left the questions does not want to join.
  const onSubmit: OnSubmit = (report, questions) =>
    whenInFront(questions, () => {
      const settings = { ...report };
      answers.current = settings;
      if (isLate()) return questions.replace('SetJourneyTime', { journeyId, homePage: 'AppTab#Calendar', settings });
      questions.goBack();
      void joinToday(settings);
    });

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      <Animated.ScrollView {...scroll}>
        {journeyLookOf(journeyId).introPicArr.map((name) => {
          const { width, height, body, text } = introPictures[name];
          return (
            <View key={name} accessibilityRole="image" accessibilityLabel={text} style={{ aspectRatio: width / height }}>
              <Drawing viewBox={`0 0 ${width} ${height}`} body={body} />
            </View>
          );
        })}
      </Animated.ScrollView>
      {offersToJoin && (
        <BottomButton
          key={String(isOn)}
          title={isOn ? '进行中...' : '加入旅程'}
          onPress={isOn ? () => navigation.navigate('JourneyHome') : begin}
        />
      )}
    </View>
  );
}

export default renewedBy(['journeyId'], withAppContext(['journeyManager'])(JourneyIntroduce));

const styles = StyleSheet.create({ screen: { flex: 1 } });
