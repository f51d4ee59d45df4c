/*
 * Draws a day's action list from fixed data instead of the app's journey manager. The plan holds
 * today's actions, and the details hold their titles and tips; an action's type is the id of its
 * detail, so the two lists must agree.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { clock } from '../../ground/clock';
import type { Navigation } from '../../navigation/routeTypes';
import { JourneyDayActionList } from '../journeys/shared/day/JourneyDayActionList';

const detail = (id: string, title: string, type: string, subtitle = '') => ({
  id,
  title,
  subtitle,
  tips: ['慢慢来'],
  scale: 'time',
  actions: { active: { type }, done: { type } },
});
const details = [
  detail('sunbathe', '晒太阳', 'progress', '二十分钟就好'),
  detail('meditation', '冥想', 'progress'),
  detail('take_medicine', '吃药', 'punch_the_clock'),
  detail('emotion_diary', '心情小记', 'choice', '今天过得怎么样'),
];
/**
 * Progress counts towards a target of 4: 'meditation' stands at 3 of 4, the finished
 * 'take_medicine' at 4 of 4.
 */
const action = (type: string, state: string, progress = 0) => ({
  type,
  state,
  progress,
  target: 4,
  journeys: ['researchOnHeartFailure', 'unknown'],
  button_text: '开始',
});

export function JourneyExamples() {
  const navigation = useNavigation<Navigation>();
  const actions = [
    action('sunbathe', 'planned'),
    action('meditation', 'active', 3),
    action('take_medicine', 'done', 4),
    action('emotion_diary', 'active'),
    action('take_medicine', 'active'),
  ];
  // Has just the two members given here. `journeyAction` resolves to true and changes nothing, so
  // the list keeps its states after a press.
  const journeyManager = { journeyPlans: { plan: [{ date: clock.today, actions }], details }, journeyAction: async () => true };
  return (
    <View style={styles.ground}>
      <JourneyDayActionList navigation={navigation} journeyManager={journeyManager} />
    </View>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, paddingVertical: 16, backgroundColor: '#131313' } });
