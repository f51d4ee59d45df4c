import { ScrollView, StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { HeadlineTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { DropFriend } from '../../../common/img/scenes/DropFriend';
import { movesFrom } from '../../../navigation/movesFrom';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';
import type { OnSubmit } from '../../evaluations/routes';
import { tellOutcome } from './tellOutcome';

const rings = `<g fill="none" stroke="#36c3bf" stroke-width="22">
<circle cx="40" cy="60" r="70" stroke-opacity=".10"/><circle cx="40" cy="60" r="125" stroke-opacity=".06"/>
<circle cx="40" cy="60" r="180" stroke-opacity=".03"/></g>`;

const lines = ['不清楚多久检测一次更科学？', '想要更好地了解自己？', '回答几个问题，朔川将为你定制合适的健康检测计划。'];

type EnterProps = ScreenProps<'UrinePlanQuestionaryEnter'> & FromAppContext<'userSpace'>;

/** Invites to a plan of urine tests, which some answers lead to. */
function UrinePlanQuestionaryEnter({ navigation, route, userSpace }: EnterProps) {
  const { colors } = useTheme();
  const { urinePlanManager, session, userName } = userSpace;

  const onSubmit: OnSubmit = ({ id }, questions) => {
    void tellOutcome(urinePlanManager.makeUrinePlanNote(id), session);
    questions.navigate('AppTab#Calendar');
  };

  function start() {
    const params = { qnrId: 'test_plan', qnrTitle: '定制检测计划', submitText: '生成计划', onSubmit };
    movesFrom(navigation, route.key).replace('EvaluationQuestions', params);
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.mainGround }]}>
      <View style={styles.rings}>
        <Drawing viewBox="0 0 260 260" body={rings} />
      </View>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.friend}>
          <DropFriend />
        </View>
        <HeadlineTextV2 role="heading">{userName ? `Hi, ${userName}` : 'Hi'}</HeadlineTextV2>
        {lines.map((line) => (
          <Title3TextV2 key={line} color="gray70">
            {line}
          </Title3TextV2>
        ))}
        <MainButton title="开始制定我的检测计划" style={styles.start} onPress={start} />
      </ScrollView>
    </View>
  );
}

export default withAppContext(['userSpace'])(UrinePlanQuestionaryEnter);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  rings: { position: 'absolute', top: 0, left: 0, width: 260, height: 260 },
  content: { flexGrow: 1, gap: 10, paddingTop: 132, paddingHorizontal: 24, paddingBottom: 56 },
  friend: { width: 52, height: 75 },
  start: { marginTop: 'auto' },
});
