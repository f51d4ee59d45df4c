import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Dialog } from '../../../common/components/dialogs/Dialog';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { HeadTextV2, HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId } from '../../../ground/readers';
import { reasonOf } from '../../../ground/requests';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { Bill } from '../components/Bill';
import { PaymentSuccess } from '../components/PaymentSuccess';
import type { PaymentMethod } from '../Order';
import { inYuan } from '../receiptTexts';

/** What stands in the place of the button, by the order's status. */
const closedTexts: Partial<Record<string, string>> = {
  paid: '订单已支付',
  completed: '订单已支付',
  canceled: '订单已取消',
  refunded: '订单已退款',
};

/** Pays one order. Without its id, which a link can leave out, there is nothing to show. */
const Payment = ({ route, navigation }: ScreenProps<'Payment'>) => {
  const orderId = anyId(route.params?.orderId);
  return orderId ? <PaymentOf key={orderId} orderId={orderId} navigation={navigation} /> : null;
};

export default Payment;

type PaymentOfProps = FromAppContext<'orderManager'> & { orderId: string; navigation: Navigation };

const PaymentOf = withAppContext(['orderManager'])(function PaymentOf({ orderManager, orderId, navigation }: PaymentOfProps) {
  const { colors } = useTheme();
  const [order] = useState(() => orderManager.setCurrent(orderId));
  useEffect(() => () => orderManager.leave(order), [order, orderManager]);
  const { state, load } = useLoadable(() => order.refresh());
  const [method, setMethod] = useState<PaymentMethod>('wechat_pay');
  const [step, setStep] = useState<'open' | 'paying' | 'paid'>('open');
  const hud = useRef<Hud>(null);

  function giveUp() {
    order.isGivenUp = true;
    setStep('open');
  }

  /** Of a failure a dialog tells, which stays until it is read. Whoever looks at another screen by then is not led into WeChat. */
  async function hold<Result>(work: () => Promise<Result>) {
    let outcome: Promise<Result> | undefined;
    await runUnderHud(hud, () => (outcome = work()).catch(() => {}), undefined, { onTimeout: giveUp });
    const result = await outcome;
    return navigation.isFocused() ? result : undefined;
  }

  async function pay() {
    setStep('paying');
    try {
      if (await order.pay(method, hold)) {
        setStep('paid');
        return orderManager.refreshLists();
      }
    } catch (error) {
      console.warn('Failed to pay', error);
      if (navigation.isFocused()) void Dialog.alert({ message: reasonOf(error) });
    }
    setStep('open');
  }

  function goHome() {
    navigation.popToTop();
    navigation.navigate('AppTab#HealthTestHomeTalvenu');
  }

  if (state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
  return (
    <>
      <Hud ref={hud} />
      <Bill
        order={order}
        method={method}
        onChooseMethod={setMethod}
        disabled={step !== 'open'}
        onChooseCoupons={() => navigation.navigate('CouponChoosing')}
      />
      <View style={[styles.bar, { borderTopColor: colors.lineGray }]}>
        <HeadlineTextV2>{`¥${inYuan(order.totalFee)}`}</HeadlineTextV2>
        {order.canBePaid ? (
          <Button
            disabled={step !== 'open'}
            style={[styles.pay, { backgroundColor: step === 'open' ? colors.main : colors.gray15 }]}
            onPress={() => void pay()}
          >
            <HeadTextV2 color="white">去支付</HeadTextV2>
          </Button>
        ) : (
          <HeadTextV2 color="gray70">{closedTexts[order.status ?? ''] ?? '订单无法支付'}</HeadTextV2>
        )}
      </View>
      {step === 'paid' && <PaymentSuccess onLeave={goHome} />}
    </>
  );
});

const styles = StyleSheet.create({
  bar: {
    paddingBottom: 12,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingTop: 12,
    paddingHorizontal: 24,
    borderTopWidth: StyleSheet.hairlineWidth,
    backgroundColor: 'white',
  },
  pay: { minWidth: 136, minHeight: 48, paddingHorizontal: 24, borderRadius: 24 },
});
