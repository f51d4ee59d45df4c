/*
 * Holds the two result tabs and the one collector they share. The collector is made once when the
 * screen mounts, follows new data while it is mounted, and goes to both tabs with the scroll
 * props, so what one tab loads is there for the other. The route can choose which tab opens first.
 */
import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useEffect, useState } from 'react';

import type { FromAppContext } from '../../../../common/context/withAppContext';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { ensureManager } from '../../../../health_data/ensureManager';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { topTabBarOptions } from '../../../../navigation/topTabBarOptions';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { PANNEL_ID } from '../ToiletUrinalysisPannelModel';
import { LatestTab } from './LatestTab';
import { RecordsTab } from './RecordsTab';

export interface ResultTabProps {
  /** All that the person sees from here on shares it. */
  collector: TimeSeriesDataCollector<ResultDataRecord>;
  scrollProps: object;
}

/**
 * Created outside the component: a navigator made during a render would be a new type each time,
 * and its tabs would lose their state.
 */
const Tabs = createMaterialTopTabNavigator();

type ToiletUrinalysisDetailProps = FromAppContext<'healthDataManager'> & ScreenProps<'ToiletUrinalysisDetail'>;

/** The newest result and all before it. */
function ToiletUrinalysisDetail({ healthDataManager, navigation, route }: ToiletUrinalysisDetailProps) {
  // The initializer runs once per mount, so a redraw keeps the records already loaded. The panel
  // model has to be registered under this id, as the `!` takes it for granted.
  const [collector] = useState(
    () => new TimeSeriesDataCollector(healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter, { fulfil: 'week' }),
  );
  const shared = { collector, scrollProps: useHeaderScroll(navigation) };

  // What `follow` returns becomes the effect's cleanup.
  useEffect(() => collector.follow(), [collector]);

  // With `lazy`, a tab mounts on its first visit, and its first load waits until then. Any `tab`
  // other than 'records' opens the first one.
  return (
    <Tabs.Navigator
      initialRouteName={route.params?.tab === 'records' ? 'ToiletUrinalysisRecordsTab' : undefined}
      backBehavior="none"
      screenOptions={topTabBarOptions({ lazy: true, swipeEnabled: false, sceneStyle: { backgroundColor: 'white' } })}
    >
      <Tabs.Screen name="ToiletUrinalysisLatestTab" options={{ title: '最近检测' }}>
        {() => <LatestTab {...shared} />}
      </Tabs.Screen>
      <Tabs.Screen name="ToiletUrinalysisRecordsTab" options={{ title: '历史检测' }}>
        {() => <RecordsTab {...shared} />}
      </Tabs.Screen>
    </Tabs.Navigator>
  );
}

export default ensureManager(ToiletUrinalysisDetail);
