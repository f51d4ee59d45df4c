/*
 * Turns the `monitorData` route parameter into a report and lays out its sections in a scroll view
 * under a floating header. The scroll view feeds one animator, which both header buttons share.
 * The close button and the device's back action run the same `close`, which leaves the question
 * and the moment of leaving to `askAndClose`. The share button opens a panel that receives a ref
 * to the capturable part of the screen.
 */
import { useLayoutEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { DeviceBack } from '../../../../common/components/phone/DeviceBack';
import { CardFooter } from '../../../../common/components/sharing/CardFooter';
import { SharePanel } from '../../../../common/components/sharing/SharePanel';
import { CaptionText } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { appStackNavigationOptions } from '../../../../navigation/appStackNavigationOptions';
import { closeScreen } from '../../../../navigation/closeScreen';
import { HEADER_HEIGHT } from '../../../../navigation/headerHeight';
import { createNavigationScrollAnimator } from '../../../../navigation/NavigationScrollAnimator';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { CapturableView, type Capturable } from '../../../../platform/views/CapturableView';
import { useLatest } from '../../../../platform/views/useLatest';
import { askAndClose } from './askAndClose';
import { ContentBlock } from './ContentBlock';
import { Headline } from './Headline';
import { monitorReportOf, sectionsOf, titleOf, type MonitorReport } from './monitorReport';
import { NavigationButton } from './NavigationButton';

type HealthMonitorProps = FromAppContext<'session'> & ScreenProps<'HealthMonitor'>;

/** The friends, the timeline and the photo library. */
const SHARE_TARGETS = [0, 1, 2];

/** How somebody's health has gone over some weeks. The link that opens it brings the whole report. */
function HealthMonitor({ session, navigation, route }: HealthMonitorProps) {
  const { colors } = useTheme();
  const monitorData = route.params?.monitorData;
  // The identity of the report matters, since `close` compares reports with `===`. Opening the
  // share panel renders again, and a report rebuilt then could be another object, so that a
  // question already open would no longer close the screen.
  const report = useMemo(() => monitorReportOf(monitorData), [monitorData]);
  // The initializer runs once, so the scroll view and the header buttons keep talking to the same
  // animator through later renders.
  const [animator] = useState(() => createNavigationScrollAnimator());
  const [isSharing, setIsSharing] = useState(false);
  const content = useRef<Capturable>(null);
  // The header keeps the `close` of the render that last set its options. A ref lets that older
  // function still see the report now on the screen.
  const shown = useLatest(report);
  // The report that was last asked to close; undefined until the first press.
  const closing = useRef<MonitorReport>(undefined);

  const title = titleOf(report);
  // A second press for the same report returns early, so no second question opens over the first.
  // If report B arrives while the question about A is open, the answer no longer closes the
  // screen, and a press for B passes the check because B is a different object.
  function close() {
    const closed = shown.current;
    if (closing.current === closed) return;
    closing.current = closed;
    // A link can bring the next report while the question about this one is open. That one stays.
    const leave = () => shown.current === closed && closeScreen(navigation, route.key);
    void askAndClose({ title: titleOf(closed), kvStore: session.kvStore, close: leave });
  }

  useLayoutEffect(() => {
    const options = appStackNavigationOptions({
      title,
      float: true,
      gestureEnabled: false,
      scrollAnimator: animator,
      headerLeft: <NavigationButton position="left" icon="CLOSE" animator={animator} accessibilityLabel="关闭" onPress={close} />,
      headerRight: (
        <NavigationButton
          position="right"
          icon="SHARE"
          animator={animator}
          accessibilityLabel="分享"
          onPress={() => setIsSharing(true)}
        />
      ),
    });
    navigation.setOptions(options({ navigation, route }));
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only the title changes what the header shows
  }, [title]);

  return (
    <View style={styles.screen}>
      <DeviceBack onPress={close} />
      <SafeScrollView {...animator.scrollProps} bounces={false} style={{ backgroundColor: colors.bloodPressureMain }}>
        <View style={{ height: Math.max(HEADER_HEIGHT, 60) }} />
        <CapturableView ref={content} style={{ backgroundColor: colors.lightGray }}>
          {sectionsOf(report).map(([name, entries]) => {
            // The brief gets no block of its own in this list. The summary becomes the headline,
            // which also receives the whole report, and other names fall through to a plain
            // content block.
            if (name === 'continuous_monitoring_brief') return null;
            if (name === 'continuous_monitoring_summary') return <Headline key={name} report={report} entries={entries} />;
            return <ContentBlock key={name} entries={entries} />;
          })}
          <Notice />
        </CapturableView>
      </SafeScrollView>
      {isSharing && (
        <SharePanel
          title="分享周报至"
          scenes={SHARE_TARGETS}
          shareForm="image"
          viewRef={content.current ?? undefined}
          footer={CardFooter.appDownload}
          onClose={() => setIsSharing(false)}
        />
      )}
    </View>
  );
}

export default withAppContext(['session'])(HealthMonitor);

/**
 * Stands inside the capturable view, below the sections, so it belongs to the same content that is
 * handed over for sharing.
 */
const Notice = () => (
  <View style={styles.notice}>
    {['数据来自朔川APP及朔川智能马桶', '本报告仅供参考，不能代替执业医师当面诊断'].map((line) => (
      <CaptionText key={line} fixedScale color="gray50">
        {line}
      </CaptionText>
    ))}
  </View>
);

const styles = StyleSheet.create({ screen: { flex: 1 }, notice: { alignItems: 'center', gap: 4, padding: 24 } });
