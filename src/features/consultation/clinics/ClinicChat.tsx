/*
 * Shows a clinic's chat, and for a paid one also the way into and out of a consultation.
 * `ClinicChat` silences notifications and guards the screen by the state of the history;
 * `OpenChat` marks the messages as being read and draws them. The consultation's state steers two
 * places: the header offers to cancel or end a round, and `Round` offers to pay or start when
 * nobody can talk. Both act through the consultation, whose changes draw the screen again.
 */
import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useLayoutEffect } from 'react';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import { show } from '../../../common/components/dialogs/toast';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { NavigationButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import type { AppPushManager } from '../../pushes/AppPushManager';
import { Chat } from '../chat/Chat';
import { useSilentPushes } from '../chat/useSilentPushes';
import type { Consultation } from '../Consultation';
import { RoundPanel } from '../shared/RoundPanel';
import type { Clinic } from './Clinic';
import type { Messenger } from './Messenger';

interface OpenChatProps {
  clinic: Clinic;
  messenger: Messenger;
  /** Of a chat that is paid for. */
  consultation?: Consultation;
}

export const ClinicChat = observer(function ClinicChat({
  appPushManager,
  ...props
}: OpenChatProps & { appPushManager: AppPushManager }) {
  const { history, _uid } = props.messenger;
  // Stands outside the guard, so notifications are silent while the history still loads or has
  // failed to.
  useSilentPushes(appPushManager, _uid);
  return (
    <LoadGuard state={history.state} onRetry={history.load}>
      <OpenChat {...props} />
    </LoadGuard>
  );
});

const OpenChat = observer(function OpenChat({ clinic, messenger, consultation }: OpenChatProps) {
  const navigation = useNavigation<Navigation>();
  const { messages } = messenger;
  // `toggleStatus` takes no value and turns the status round, so each call on entry needs its
  // counterpart on leaving, or news would be counted the wrong way.
  useEffect(() => {
    messages.toggleStatus();
    return () => messages.toggleStatus();
  }, [messages]);
  useRoundInHeader(consultation);

  return (
    <Chat
      messenger={messenger}
      messages={messages._messages}
      onResults={() => navigation.navigate('UrinalysisSending')}
      notice={consultation && !canTalkIn(consultation) && <Round {...{ clinic, messenger, consultation }} />}
    />
  );
});

/**
 * A change under way counts as no, so the notice also covers the moments in which a round starts
 * or ends.
 */
const canTalkIn = ({ isInit, isInProcess, isChanging }: Consultation) => (isInit || isInProcess) && !isChanging;

/** Lets people leave a round that goes on. */
function useRoundInHeader(consultation?: Consultation) {
  const navigation = useNavigation<Navigation>();
  const { isInit = false, isInProcess = false } = consultation ?? {};

  // Reads the state on entry and on each return to the app, since it can change on the server
  // meanwhile. `useCallback` keeps this from running again after every render.
  useFocusEffect(
    useCallback(() => {
      const look = () => void consultation?.refresh();
      look();
      return phone.appLife.onStateChange((state) => state === 'active' && look());
    }, [consultation]),
  );

  useLayoutEffect(() => {
    async function end() {
      const answer = await Dialog.confirm({
        title: '结束轻咨询',
        message: '结束后将不能再发消息，是否确认要结束？',
        confirmText: '结束',
      });
      if (answer === 'confirm') await consultation?.end();
    }
    const [title, leave] = isInit ? ['取消咨询', () => consultation?.cancel()] : ['结束咨询', end];
    const headerRight = () => (
      <NavigationButton right onPress={() => void leave()}>
        <HeadTextV2 fixedScale>{title}</HeadTextV2>
      </NavigationButton>
    );
    navigation.setOptions({ headerRight: isInit || isInProcess ? headerRight : undefined });
    return () => navigation.setOptions({ headerRight: undefined });
  }, [navigation, consultation, isInit, isInProcess]);
}

/** What comes before the next round. */
const Round = observer(function Round({ clinic, messenger, consultation }: Required<OpenChatProps>) {
  const navigation = useNavigation<Navigation>();
  const { order, inited, refreshing, isChanging, isUnpaid } = consultation;

  async function start() {
    try {
      // `start` gives false when another start is already under way, so two quick presses bring
      // one greeting.
      if (await consultation.start(clinic.id)) await messenger.greet();
    } catch {
      if (navigation.isFocused()) show('失败，请重试...');
    }
  }

  // Until a first reading has succeeded there is nothing to offer: the panel shows loading while
  // one runs, otherwise a failure whose button reads again.
  if (isChanging || !inited) {
    const state = isChanging || refreshing ? 'loading' : 'failed';
    return <RoundPanel state={state} onPress={() => void consultation.refresh()} />;
  }
  // `order!` relies on an unpaid consultation having an order.
  if (isUnpaid) return <RoundPanel state="pay" onPress={() => navigation.navigate('Payment', { orderId: order!._id })} />;
  return <RoundPanel state="start" onPress={() => void start()} />;
});
