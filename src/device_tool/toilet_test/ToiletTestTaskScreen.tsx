/*
 * Shows the tests of one toilet and lets a technician start them. The screen opens either with a
 * finished task or with a serial number alone; in the second case CreatingTask comes first and
 * hands its result to begin, which switches to the list. The list observes the task, so running
 * tests and their endings appear without any state here. With neither parameter the screen alerts
 * and closes.
 */
import { observer } from 'mobx-react-lite';
import { useContext, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { Dialog } from '../../common/components/dialogs/Dialog';
import { SafeScrollView } from '../../common/components/lists/SafeScrollView';
import { BodyText } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { onLightGray } from '../../features/toilets/onLightGray';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { closeScreen } from '../../navigation/closeScreen';
import { NavigationBackButton } from '../../navigation/headerButtons';
import type { Navigation, ScreenProps } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';
import { Context } from '../Context';
import { CreatingTask } from './CreatingTask';
import { StatusChip } from './StatusChip';
import type { ToiletTestTask } from './ToiletTestTask';

type Params = { task?: ToiletTestTask; serialNumber?: string; goBack?: () => void } | undefined;

/**
 * When the caller gives its own goBack, the swipe gesture is turned off, because it would leave
 * the screen without calling that function.
 */
export const toiletTestTaskHeader = appStackNavigationOptions(({ route, theme }) => {
  const { task, serialNumber, goBack }: NonNullable<Params> = route.params ?? {};
  return {
    title: task?.serialNumber ?? serialNumber,
    ...onLightGray(theme),
    ...(goBack && { headerLeft: <NavigationBackButton onPress={goBack} />, gestureEnabled: false }),
  };
});

/** The tests of a toilet. One that is only known by its serial number is looked for first. */
export function ToiletTestTaskScreen({ navigation, route }: ScreenProps<'TestingToiletTask'>) {
  const { taskManager } = useContext(Context);
  const { task: given, serialNumber } = (route.params ?? {}) as NonNullable<Params>;
  // The parameter counts for the first render only; afterwards begin alone changes the task.
  const [task, setTask] = useState(given);
  const isLost = !task && !serialNumber;

  useEffect(() => {
    // Closing waits until the alert is done with, so that its text can be read.
    if (!isLost) return;
    void Dialog.alert({ title: '缺少参数‘task’或者‘serialNumber’' }).then(() => closeScreen(navigation, route.key));
  }, [isLost, navigation, route.key]);

  // Reached only by a task created here. One that came as a parameter is not added to the manager
  // again.
  function begin(created: ToiletTestTask) {
    setTask(created);
    taskManager.addTask(created);
  }

  if (task) return <Tests task={task} navigation={navigation} />;
  // Without a serial number nothing is drawn and the alert stands alone.
  return serialNumber && <CreatingTask serialNumber={serialNumber} onCreated={begin} />;
}

const Tests = observer(function Tests({ task, navigation }: { task: ToiletTestTask; navigation: Navigation }) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);

  // A test without an ending starts at once, any other asks first. One that was cancelled on its
  // first run is still init and so starts again without a question. Failures need no catch here,
  // since execute stores them in the task.
  async function press({ status, title, execute }: ToiletTestTask['subTests'][number]) {
    const isWanted = status === 'init' || (await Dialog.confirm({ title: `是否重新执行${title}` })) === 'confirm';
    // The navigation travels through execute as the argument of the test's run, for tests that
    // open a screen.
    if (isWanted) await execute(navigation);
  }

  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      <View style={styles.facts}>
        <BodyText style={styles.fact}>任务创建时间: {task.createdText}</BodyText>
        <BodyText style={styles.fact}>设备IP: {task.ip}</BodyText>
        <BodyText style={styles.fact}>设备WIFI: {task.ssid}</BodyText>
        <BodyText style={styles.fact}>蓝牙MAC: {task.bleMacAddress}</BodyText>
      </View>
      {task.subTests.map((subTest) => (
        <Button
          key={subTest.id}
          disabled={subTest.status === 'running'}
          style={[styles.card, { borderColor: colors.lineGray }]}
          onPress={() => void press(subTest)}
        >
          <View style={styles.row}>
            <BodyText style={styles.title}>{subTest.title}</BodyText>
            <StatusChip status={subTest.status} />
          </View>
          {subTest.message && <BodyText color="#2563C9">{subTest.message}</BodyText>}
          {subTest.error && <BodyText color="alert">{subTest.error}</BodyText>}
        </Button>
      ))}
    </SafeScrollView>
  );
});

const styles = StyleSheet.create({
  content: { padding: 16, gap: 12 },
  facts: { gap: 4, paddingBottom: 8 },
  fact: { fontWeight: 'bold' },
  card: { alignItems: 'stretch', gap: 8, padding: 16, borderWidth: 1, borderRadius: 16, backgroundColor: 'white' },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  title: { flexShrink: 1 },
});
