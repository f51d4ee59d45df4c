import type { AppSpace } from '../../app/AppSpace';
import type { FeatureBundle } from '../../navigation/Hooks';
import { forgetVisits } from '../../platform/views/visits';

let appSpace: AppSpace | undefined;
let lastUid: string | undefined;

/** The partner's pages would greet the next account by the name of the last one. */
export const PartnerVisitsBundle: FeatureBundle = {
  onAppCreate: (created) => void (appSpace = created),
  onUserSpaceDidForeground({ uid }) {
    const isAnother = lastUid !== undefined && lastUid !== uid;
    lastUid = uid;
    // Who is signed in has to be written down before the app loads anew.
    if (isAnother) void appSpace?._dumpAppState().then(forgetVisits);
  },
};
