import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { EmptyScreen } from '../../../common/components/placeholders/EmptyScreen';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { OrdersEmpty } from '../../../common/img/scenes/OrdersEmpty';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { OrderCard } from '../components/OrderCard';
import type { OrderRecord } from '../orderRecords';

/** What the person has bought, and what is still to pay. */
function Orders({ orderManager, navigation }: FromAppContext<'orderManager'> & ScreenProps<'Orders'>) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const { state, load } = useLoadable(async () => {
    await orderManager.refreshUnpaidOrders();
    await orderManager.refreshOrders();
  });
  const { unpaidOrders, orders } = orderManager;

  if (state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
  if (!unpaidOrders.length && !orders.length) return <EmptyScreen picture={<OrdersEmpty />} text="暂无订单" />;

  const section = (title: string, listed: readonly OrderRecord[]) =>
    listed.length > 0 && (
      <View style={styles.section}>
        <Title3TextV2 accessibilityRole="header">{title}</Title3TextV2>
        {listed.map((order) => (
          <OrderCard key={order._id} order={order} onPay={(orderId) => navigation.navigate('Payment', { orderId })} />
        ))}
      </View>
    );
  return (
    <SafeScrollView {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      {section('未完成订单', unpaidOrders)}
      {section('已完成订单', orders)}
    </SafeScrollView>
  );
}

export default withAppContext(['orderManager'])(Orders);

const styles = StyleSheet.create({
  content: { gap: 24, padding: 16 },
  section: { gap: 12 },
});
