/*
 * Finds the clinic that the route names and opens its chat, or shows a notice when it cannot. The
 * account's current clinic needs no more than a messenger. Any other also needs a consultation,
 * which is looked up by the id of the messenger's conversation.
 */
import { useEffect } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ClinicChat } from '../clinics/ClinicChat';

type Stores = 'healthServicesManager' | 'consultationManager' | 'appPushManager';

/** The chat with a clinic that serves the account. A link can name any other. */
export default withAppContext<Stores>(['healthServicesManager', 'consultationManager', 'appPushManager'])(
  function ClinicConversation({
    healthServicesManager: { clinics, currentClinic },
    consultationManager,
    appPushManager,
    route,
  }: FromAppContext<Stores> & ScreenProps<'Conversation'>) {
    const clinic = clinics.get(anyId(route.params?.clinicId) ?? '');
    const messenger = clinic?.messenger;
    const isPaid = clinic !== currentClinic;
    const consultation = isPaid && messenger ? consultationManager.consultations.get(messenger._convid) : undefined;
    // A missing consultation means two things: the current clinic needs none, while for another
    // one it is not known. Just the second case sets this, asks for a refresh and holds back the
    // chat.
    const isUnknown = isPaid && messenger !== undefined && !consultation;
    // At the start there may have been no answer.
    useEffect(() => void (isUnknown && consultationManager.refresh()), [isUnknown, consultationManager]);
    if (!clinic || !messenger || isUnknown) return <NothingToShow text="暂时还不能在这里联系这家诊所" />;
    // The key gives another clinic a fresh chat, so that no state of the one before is carried
    // over.
    return <ClinicChat key={clinic.id} {...{ clinic, messenger, consultation, appPushManager }} />;
  },
);
