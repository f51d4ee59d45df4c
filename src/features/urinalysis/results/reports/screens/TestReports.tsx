import { createMaterialTopTabNavigator } from '@react-navigation/material-top-tabs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingView } from '../../../../../common/components/placeholders/LoadingView';
import { useTheme } from '../../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../../common/context/withAppContext';
import { sleep } from '../../../../../ground/async';
import { topTabBarOptions } from '../../../../../navigation/topTabBarOptions';
import { FamilyBar } from '../components/FamilyBar';
import { TestReportList } from '../components/TestReportList';

/** Long enough to see that the reports are those of somebody else now. */
const SWITCH_MS = 500;

const allVersions = (type: string) => ['', 'V2', 'V3'].map((version) => type + version).join();

const tabs = [
  { name: 'All', title: '全部' },
  { name: 'Basic', title: '基础报告', types: allVersions('BasicUrinalysisReport') },
  { name: 'Office', title: '压力报告', types: allVersions('OfficeHealthReport') },
  { name: 'Pregnancy', title: '备孕报告', types: 'PregnancyPreparationReport' },
  { name: 'Ecg', title: '生物电检测报告', types: 'EcgReport' },
];

const Tabs = createMaterialTopTabNavigator();

/** Every test report of the account and of its family. */
const TestReports = withAppContext(['session', 'userFamilyManager'])(function TestReports({
  session,
  userFamilyManager,
}: FromAppContext<'session' | 'userFamilyManager'>) {
  const { colors } = useTheme();
  const [chosen, setChosen] = useState(session.uid);
  const [isSwitching, setIsSwitching] = useState(false);
  const [family] = userFamilyManager.user_families;
  // The reports of somebody who has left the family would pass for one's own.
  const uid = family?.members.includes(chosen) ? chosen : session.uid;

  async function choose(member: string) {
    setChosen(member);
    setIsSwitching(true);
    await sleep(SWITCH_MS);
    setIsSwitching(false);
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      {family && family.members.length > 1 && (
        <FamilyBar session={session} family={family} chosen={uid} onChoose={(member) => void choose(member)} />
      )}
      {isSwitching ? <LoadingView bgColor="dark" /> : <ReportTabs key={uid} uid={uid} />}
    </View>
  );
});

export default TestReports;

function ReportTabs({ uid }: { uid: string }) {
  const { colors } = useTheme();
  const options = topTabBarOptions(({ theme }) => ({
    lazy: true,
    tabBarScrollEnabled: true,
    tabBarActiveTintColor: theme.colors.white,
    tabBarInactiveTintColor: theme.colors.white30,
    tabBarItemStyle: { width: 'auto', padding: 0, paddingHorizontal: 16 },
    tabBarIndicatorStyle: { width: 18, marginHorizontal: 'auto', backgroundColor: theme.colors.white },
    tabBarStyle: { borderBottomWidth: 0 },
    sceneStyle: { backgroundColor: theme.colors.dark },
  }));
  return (
    <Tabs.Navigator backBehavior="none" style={{ backgroundColor: colors.dark }} screenOptions={options}>
      {tabs.map(({ name, title, types }) => (
        <Tabs.Screen key={name} name={name} options={{ title }}>
          {() => <TestReportList uid={uid} types={types} />}
        </Tabs.Screen>
      ))}
    </Tabs.Navigator>
  );
}

const styles = StyleSheet.create({ screen: { flex: 1 } });
