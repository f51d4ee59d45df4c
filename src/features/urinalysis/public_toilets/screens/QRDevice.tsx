/*
 * Turns the token of a scanned code into a page for one public toilet. A token that does not parse
 * ends in a failure view whose button goes back. Otherwise an observer component keeps one
 * PublicToilet, loads it whenever the screen gains focus and redraws as its state changes. Once
 * the toilet is loaded and its stick type is known, the button hands a new ToiletStart to
 * QRStartTest, which does the actual starting.
 */
import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { MainButton } from '../../../../common/components/controls/MainButton';
import { LoadFailedView } from '../../../../common/components/placeholders/LoadFailedView';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { BodyTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { TestOnOffer } from '../../../../common/img/scenes/PublicToilets';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { AvailabilityText } from '../components/AvailabilityText';
import { TestItemCard } from '../components/TestItemCard';
import { PublicToilet } from '../PublicToilet';
import { readToiletCode, type ToiletCode } from '../toiletCode';
import { ToiletStart } from '../ToiletStart';

type QRDeviceProps = FromAppContext<'session' | 'couponManager'> & ScreenProps<'QRDevice'>;

/** The public toilet whose code was scanned. */
function QRDevice({ route, ...props }: QRDeviceProps) {
  // Read once, on the first render, so code stays the same object while the screen is mounted.
  // "a.b.c" gives the path "/qr_devices/b"; "a.b" has no third part and gives undefined.
  const [code] = useState(() => readToiletCode(route.params?.deviceToken));
  if (code) return <Toilet {...props} code={code} />;
  return (
    <LoadFailedView
      titleTop="无效二维码"
      titleBottom="请重新扫描马桶上的二维码"
      buttonText="返回"
      onRetry={props.navigation.goBack}
    />
  );
}

export default withAppContext(['session', 'couponManager'])(QRDevice);

const Toilet = observer(function Toilet({
  session,
  couponManager,
  navigation,
  code,
}: Omit<QRDeviceProps, 'route'> & { code: ToiletCode }) {
  // Held in state because a model made anew on each render would also change the focus effect
  // below, which depends on it, and load again every time.
  const [toilet] = useState(() => new PublicToilet(session, couponManager, code));
  // Whoever comes back from a start sees what it has led to.
  useFocusEffect(
    useCallback(() => {
      void toilet.load();
      void toilet.lookForCoupons();
      // Runs as the cleanup when the screen loses focus or unmounts. It is passed as a bare
      // function, so leave has to work without being called on toilet.
      return toilet.leave;
    }, [toilet]),
  );

  if (toilet.state !== 'loaded') return <LoadGuard state={toilet.state} onRetry={toilet.load} />;

  const { stickType } = toilet;
  // The check on stickType backs up the disabled button and narrows the type for ToiletStart.
  const start = () => stickType && navigation.navigate('QRStartTest', { start: new ToiletStart(session, code, stickType) });
  return (
    <View style={styles.screen}>
      <ScrollView contentContainerStyle={styles.content}>
        <TestOnOffer />
        <View style={styles.heading}>
          <Title2TextV2>朔川旻格</Title2TextV2>
          <AvailabilityText toilet={toilet} />
        </View>
        <BodyTextV2 color="gray70">智能生活，旻格于“芯”</BodyTextV2>
        <TestItemCard price={toilet.price} hasFreeCoupon={toilet.hasFreeCoupon} />
      </ScrollView>
      <View style={styles.start}>
        <MainButton title="立即启动" disabled={!stickType} onPress={start} />
        <BodyTextV2 color="gray70" style={styles.note}>
          费用将在检测成功后收取
        </BodyTextV2>
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingHorizontal: 16, paddingBottom: 24 },
  heading: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    columnGap: 12,
    marginTop: 16,
  },
  start: { padding: 16 },
  note: { marginTop: 12, textAlign: 'center' },
});
