import { useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { IconNames } from '../../../common/components/icons/Icon';
import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { CaptionText } from '../../../common/components/text/typography';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import { mondayOf } from '../../../ground/dates';
import { text } from '../../../ground/readers';
import { UserNoteAdapter } from '../../../health_data/notes/UserNoteAdapter';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { useLatest } from '../../../platform/views/useLatest';
import { UserNoteView } from '../shared/notes/UserNoteView';
import { closePlan } from './closePlan';
import { entryFactory, resourceFactoryOf, sectionFactory } from './weekFactories';

const WarmSheet = ({ children }: { children?: ReactNode }) => <View style={styles.note}>{children}</View>;

/** What the plan of urine tests is about this week. */
function UrinePlan({ session, navigation, route }: ScreenProps<'UrinePlan'> & FromAppContext<'session'>) {
  const scrollProps = useHeaderScroll(navigation);
  const { today } = clock;
  const note = useLoadable(
    () => new UserNoteAdapter(session).queryById(`general_risk_management_period_${session.uid}_${mondayOf(today)}`),
    today, // which the note marks
  );
  const [resourceFactory] = useState(() => resourceFactoryOf(navigation));
  const params = useLatest(route.params);
  const closing = useRef<typeof route.params | null>(null);

  function close() {
    const closed = params.current;
    if (closing.current === closed) return;
    closing.current = closed;
    // A link can bring the plan anew while the question is open. That one stays.
    const leave = () => params.current === closed && closeScreen(navigation, route.key);
    void closePlan({ startDate: text(closed?.startDate), kvStore: session.kvStore, close: leave });
  }

  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => <NavigationIconButton left icon={IconNames.CLOSE} accessibilityLabel="关闭" onPress={close} />,
      headerRight: () => (
        <NavigationIconButton
          right
          icon={IconNames.SETTING}
          accessibilityLabel="计划设置"
          onPress={() => navigation.navigate('UrinePlanSetting')}
        />
      ),
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it depends on nothing else
  }, []);

  return (
    <View style={styles.screen}>
      <DeviceBack onPress={close} />
      <LoadGuard state={note.state} onRetry={note.load}>
        <ScrollView {...scrollProps} contentContainerStyle={styles.content}>
          {note.value && (
            <UserNoteView
              note={note.value}
              sectionFactory={sectionFactory}
              entryFactory={entryFactory}
              resourceFactory={resourceFactory}
              NoteContainerComponent={WarmSheet}
            />
          )}
          <View style={styles.foot}>
            <CaptionText color="gray50">检测计划每周一更新</CaptionText>
            <CaptionText color="gray50">系统会根据你的健康状况调整检测频率</CaptionText>
          </View>
        </ScrollView>
      </LoadGuard>
    </View>
  );
}

export default withAppContext(['session'])(UrinePlan);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { flexGrow: 1 },
  note: { flexGrow: 1, paddingTop: HEADER_HEIGHT, backgroundColor: '#FFE3B1' },
  foot: { alignItems: 'center', gap: 4, padding: 20, backgroundColor: 'white' },
});
