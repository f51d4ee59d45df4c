/*
 * Sets up two top tabs, one with all questionnaires and one with the person's own results. The
 * tabs are lazy, so each mounts, and sends its first request, when it is first shown. Going back
 * does not step through the tabs visited before.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';

import { topTabBarOptions } from '../../../../navigation/topTabBarOptions';
import { AllEvaluations } from './AllEvaluations';
import { MyEvaluations } from './MyEvaluations';

/**
 * Created once outside the component: a navigator made during a render would be a new component
 * type each time, and its tabs would lose their state.
 */
const Tabs = createMaterialTopTabNavigator();

const INDICATOR_WIDTH = 16;

/** All questionnaires, and what came of those that the person has answered. */
const HealthEvaluation = () => (
  <Tabs.Navigator
    backBehavior="none"
    screenOptions={topTabBarOptions(({ theme: { colors } }) => ({
      lazy: true,
      tabBarActiveTintColor: '#1A1F2B',
      tabBarInactiveTintColor: '#1A1F2B59',
      tabBarIndicatorStyle: {
        width: INDICATOR_WIDTH,
        height: 4,
        marginHorizontal: 'auto',
        borderRadius: 2,
        backgroundColor: '#36C3BF',
      },
      tabBarStyle: { backgroundColor: colors.white },
      sceneStyle: { backgroundColor: colors.lightGray },
    }))}
  >
    <Tabs.Screen name="AllHealthEvaluationTab" options={{ title: '全部测评' }} component={AllEvaluations} />
    <Tabs.Screen name="MyHealthEvaluationTab" options={{ title: '我的测评' }} component={MyEvaluations} />
  </Tabs.Navigator>
);

export default HealthEvaluation;
