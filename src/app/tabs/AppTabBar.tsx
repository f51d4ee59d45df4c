/*
 * Draws the bottom bar from the navigator's own route list. Each route is matched back to its
 * entry in appTabs, which gives the icon and the title, and a press goes to the entry's secondary
 * screen if it names one, otherwise to the tab itself. Which button is lit depends on the
 * navigator's index alone, so the bar keeps no selection that could disagree with it.
 */
import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { Icon } from '../../common/components/icons/Icon';
import { CaptionText } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { appTabs, tabRoute, type AppTab } from './appTabs';

type AppTabBarProps = BottomTabBarProps & FromAppContext<'appSpace'>;

export const AppTabBar = withAppContext(['appSpace'])(function AppTabBar({ state, navigation, appSpace }: AppTabBarProps) {
  const { colors } = useTheme();
  // Read once, when the bar mounts: a later change of the setting does not move the buttons under
  // the person's finger.
  const [flush] = useState(() => appSpace.experimentsSettings.getValue('enableNewTabs'));

  return (
    <View accessibilityRole="tablist" style={[styles.bar, { backgroundColor: colors.dark }]}>
      {state.routes.map((route, index) => {
        // Routes bear the names that tabRoute makes, such as "AppTab#Mine" for the tab "Mine".
        // Each route of this navigator must therefore have its entry in appTabs.
        const tab = appTabs.find((candidate) => tabRoute(candidate) === route.name)!;
        return (
          <TabButton
            key={route.key}
            tab={tab}
            selected={index === state.index}
            paddingBottom={flush ? 0 : 10}
            onPress={() => navigation.navigate(tab.secondary ?? route.name)}
          />
        );
      })}
    </View>
  );
});

interface TabButtonProps {
  tab: AppTab;
  selected: boolean;
  paddingBottom: number;
  onPress: () => void;
}

function TabButton({ tab, selected, paddingBottom, onPress }: TabButtonProps) {
  const { bigText } = useTheme();
  const color = selected ? 'white' : bigText ? 'white50' : 'white30';
  return (
    <Pressable accessibilityRole="tab" aria-selected={selected} style={[styles.button, { paddingBottom }]} onPress={onPress}>
      <Icon icon={tab.iconName} size={24} color={color} />
      <CaptionText color={color} style={styles.title}>
        {tab.title}
      </CaptionText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  button: { flex: 1, alignItems: 'center', paddingTop: 8 },
  title: { marginTop: 4, textAlign: 'center' },
});
