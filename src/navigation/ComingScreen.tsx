/*
 * Fills in for a route without a screen of its own: it shows the route's name, a notice, the
 * parameters and a button to the home tab. `Parameters` makes one row of each parameter, and
 * `textOf` turns its value into text.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../common/components/controls/Button';
import { EmptyScreen } from '../common/components/EmptyScreen';
import { useTheme } from '../common/components/theme';
import { BodyTextV2, HeadTextV2 } from '../common/components/typography';
import { EmptyPicture } from '../common/img/scenes/EmptyPicture';
import type { RouteName, ScreenProps } from './routeTypes';

/** Stands for a screen that is still to come, and shows what it was opened with. */
const ComingScreen = ({ navigation, route }: ScreenProps<RouteName>) => (
  <EmptyScreen picture={<EmptyPicture />} title={route.name} text="此页面即将开放">
    <Parameters parameters={route.params} />
    <Button style={styles.home} onPress={() => navigation.navigate('AppTab#HealthTestHomeTalvenu')}>
      <HeadTextV2 color="main">回到首页</HeadTextV2>
    </Button>
  </EmptyScreen>
);

export default ComingScreen;

/**
 * The default covers a route opened without parameters, for which `Object.entries` would throw on
 * undefined. With no entries the whole grey box is left out.
 */
function Parameters({ parameters = {} }: { parameters?: object }) {
  const { colors } = useTheme();
  const entries = Object.entries(parameters);
  if (!entries.length) return null;
  return (
    <View style={[styles.parameters, { backgroundColor: colors.lightGray }]}>
      {entries.map(([name, value]) => (
        <View key={name} style={styles.parameter}>
          <BodyTextV2 color="gray70">{name}</BodyTextV2>
          <BodyTextV2 selectable numberOfLines={4} style={styles.value}>
            {textOf(value)}
          </BodyTextV2>
        </View>
      ))}
    </View>
  );
}

/** Screens also hand each other stores and functions, of which the kind says enough. */
function textOf(value: unknown) {
  // Plain objects and arrays go on to JSON. An instance of another class shows its class name, so
  // a `Map` reads "Map".
  const isRecord = typeof value === 'object' && value !== null && ![Object, Array].includes(value.constructor as never);
  if (isRecord || typeof value === 'function') return value.constructor.name;
  // A string skips JSON, which would put quotes around it. The number 5 reads 5, and { id: 5 }
  // reads {"id":5}.
  return typeof value === 'string' ? value : JSON.stringify(value);
}

/**
 * `flexShrink` lets a long value wrap beside its name instead of running out of the row.
 */
const styles = StyleSheet.create({
  parameters: { alignSelf: 'stretch', marginTop: 24, paddingHorizontal: 16, paddingVertical: 8, borderRadius: 12 },
  parameter: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, paddingVertical: 8 },
  value: { flexShrink: 1, textAlign: 'right' },
  home: { height: 48, marginTop: 24, paddingHorizontal: 24 },
});
