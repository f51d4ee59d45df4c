/*
 * Shows newly received coupons in a popup above the app, outside the tree of the screen that asked
 * for it. A call of show mounts the overlay and answers true, or answers false while one is still
 * up; close takes it down and makes room for the next. The variable overlay is the one state
 * behind this, shared by the whole module. Closing comes from the button, a close request, a
 * dismissal, the removal of the screen beneath, or a coupon being used.
 */
import { NavigationContext } from '@react-navigation/native';
import { useEffect } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BigDataTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { NewCoupons } from '../../../common/img/scenes/NewCoupons';
import type { Navigation } from '../../../navigation/routeTypes';
import { mountOverlay, useDismissal } from '../../../platform/overlays';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import type { Coupon } from '../Coupon';
import type { OrderManager } from '../OrderManager';
import { Ticket } from './Ticket';

interface NewCouponsProps {
  coupons: readonly Coupon[];
  navigation: Navigation;
  orderManager: OrderManager;
}

/**
 * Not null exactly while a popup is mounted, so it serves as both the handle and the lock.
 */
let overlay: ReturnType<typeof mountOverlay> | null = null;

/** Says whether it shows them: one popup at a time. */
export function show(...[coupons, navigation, orderManager]: [readonly Coupon[], Navigation, OrderManager]) {
  // The answer matters to the caller: coupons that were not shown are to be announced again later,
  // so a refusal must not look like success.
  if (overlay) return false;
  // The context is provided by hand, so that components in the popup that read it find the
  // caller's navigation. There is no await between the test above and this assignment, so two
  // calls cannot both get through.
  overlay = mountOverlay(
    <NavigationContext value={navigation as never}>
      <NewCouponsPopup {...{ coupons, navigation, orderManager }} />
    </NavigationContext>,
  );
  return true;
}

/**
 * May run more than once for one popup, for instance by the button and then by the listener; the
 * second time there is nothing left to remove.
 */
function close() {
  overlay?.remove();
  // Without this, show would answer false from then on.
  overlay = null;
}

function NewCouponsPopup({ coupons, navigation, orderManager }: NewCouponsProps) {
  const { colors } = useTheme();
  // Coupons are announced once, so it waits beneath whatever covers its screen, as a guide does on the first visit.
  useDismissal(close, 'screen');
  // addListener returns the function that unsubscribes, and the effect hands it to React as its
  // cleanup. The popup thus goes when its screen is removed, and no listener outlives it.
  useEffect(() => navigation.addListener('beforeRemove', close), [navigation]);
  // A coupon's useNow gets close as a third argument, so that it can take the popup away itself.
  // The value is compared with undefined, so a value of 0 would still be shown.
  return (
    <ModalLayer visible aria-label="新优惠券" onRequestClose={close}>
      <View style={styles.backdrop}>
        <View style={styles.head}>
          <NewCoupons width={200} />
        </View>
        <View style={styles.panel}>
          <ScrollView contentContainerStyle={styles.list}>
            {coupons.map((coupon) => (
              <Ticket key={coupon.id}>
                <View style={styles.texts}>
                  <Title3TextV2>{coupon.name}</Title3TextV2>
                  {coupon.useNow && (
                    <Button
                      hitSlop={8}
                      style={[styles.use, { backgroundColor: colors.orange }]}
                      onPress={() => void coupon.useNow?.(navigation, orderManager, close)}
                    >
                      <Footnote1TextV2 color="white">立即使用</Footnote1TextV2>
                    </Button>
                  )}
                </View>
                {coupon.value !== undefined && (
                  <BigDataTextV2 color="danger" style={styles.value}>
                    {coupon.value}
                    <Footnote1TextV2 color="danger">元</Footnote1TextV2>
                  </BigDataTextV2>
                )}
              </Ticket>
            ))}
          </ScrollView>
        </View>
        <Button accessibilityLabel="关闭" style={styles.close} onPress={close}>
          <Icon icon={IconNames.CLOSE_ROUND} size={32} color="white" />
        </Button>
      </View>
    </ModalLayer>
  );
}

/**
 * The picture hangs 24 over the panel, and its zIndex keeps it on top. The list's top padding of
 * 32 keeps the first ticket clear of it.
 */
const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'rgba(0,0,0,0.5)' },
  head: { marginBottom: -24, zIndex: 1 },
  panel: { width: '100%', maxWidth: 340, maxHeight: 320, borderRadius: 20, backgroundColor: 'white', overflow: 'hidden' },
  list: { gap: 12, padding: 16, paddingTop: 32 },
  texts: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  value: { flexShrink: 0 },
  use: { minHeight: 28, paddingHorizontal: 12, borderRadius: 14 },
  close: { marginTop: 20, width: 44, height: 44 },
});
