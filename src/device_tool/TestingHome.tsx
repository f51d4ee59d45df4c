/*
 * Lists the toilets that were tested before and leads on to the scanner, to registering a
 * fingerprint, or back into a task. The list comes from the shared task manager, and the observer
 * draws it again when `tasks` is replaced. The card and the route of a task are looked up in
 * `TASK_TYPES` by its type, so a new type needs no change here.
 */
import { observer } from 'mobx-react-lite';
import { useContext } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../common/components/controls/Button';
import { IconNames } from '../common/components/icons/Icon';
import { SafeFlatList } from '../common/components/lists/SafeLists';
import { EmptyScreen } from '../common/components/placeholders/EmptyScreen';
import { NoDevices } from '../common/img/scenes/NoDevices';
import { onLightGray } from '../features/toilets/onLightGray';
import { appStackNavigationOptions } from '../navigation/appStackNavigationOptions';
import { NavigationIconButton } from '../navigation/headerButtons';
import type { ScreenProps } from '../navigation/routeTypes';
import { useHeaderScroll } from '../navigation/useHeaderScroll';
import { Context } from './Context';
import { TASK_TYPES } from './taskTypes';

export const testingHomeHeader = appStackNavigationOptions(({ navigation, theme }) => ({
  title: '硬件测试工具',
  ...onLightGray(theme),
  headerLeft: (
    <NavigationIconButton
      left
      icon={IconNames.REMOTER_LEFT_BUTTON}
      accessibilityLabel="测试指纹识别仪"
      onPress={() => navigation.navigate('TestingFingerprintRegister', { debugDeviceMode: true })}
    />
  ),
  headerRight: (
    <NavigationIconButton
      right
      icon={IconNames.SCAN}
      accessibilityLabel="扫一扫"
      onPress={() => navigation.navigate('TestingScan')}
    />
  ),
}));

/** The toilets that were tested last. */
export const TestingHome = observer(function TestingHome({ navigation }: ScreenProps<'TestingHome'>) {
  // `Context` starts as an empty object, so without the provider `taskManager` is undefined and
  // reading `tasks` throws.
  const { taskManager, theme } = useContext(Context);
  // Stays above the early return for an empty list, because React needs the same hooks in the same
  // order once the first task arrives.
  const scrollProps = useHeaderScroll(navigation);
  const { tasks } = taskManager;
  if (!tasks.length) {
    return <EmptyScreen ground="lightGray" picture={<NoDevices />} text="扫描马桶上的二维码，开始测试" />;
  }
  return (
    <SafeFlatList
      {...scrollProps}
      style={{ backgroundColor: theme.colors.lightGray }}
      contentContainerStyle={styles.list}
      data={tasks}
      keyExtractor={({ id }) => id}
      renderItem={({ item: task }) => {
        // The route gets the task object itself and not its id, as `DeviceToolRoutes` asks.
        const { cover: Cover, route } = TASK_TYPES[task.type];
        return (
          <Button style={styles.task} onPress={() => navigation.navigate(route, { task })}>
            <Cover task={task} />
          </Button>
        );
      }}
    />
  );
});

const styles = StyleSheet.create({
  list: { padding: 16, gap: 12 },
  task: { alignItems: 'stretch' },
});
