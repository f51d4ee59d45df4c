import { anyId, anyRecord, listOf, recordOf, text } from '../../../ground/readers';
import { CONFIG } from '../../../ground/requests';

/** What the partner knows the app by. */
const CLIENT_ID = 'kyvlab';

const readProfiles = listOf(recordOf({ id: anyId }, { name: text }));

/** The reports that the partner has for the person, as the server passes them on. */
export const profilesIn = (answer: unknown) => readProfiles(anyRecord(anyRecord(answer).report).profiles) ?? [];

// The partner compares the addresses as they are, so nothing in them is escaped.

/** Where people let the app read their reports. It leads back to a page of our server, which tells the app the code. */
export const authorisationPage = () =>
  `${CONFIG.genvia_api}/authorize/?redirect_uri=${CONFIG.api_endpoint}/sites/genvia_callback` +
  `&response_type=code&client_id=${CLIENT_ID}&scope=basic web names`;

export const reportPage = (profileId: string, token: string) =>
  `${CONFIG.genvia_web}/open_web/auth/?id=${profileId}&client_id=${CLIENT_ID}&token=${token}`;
