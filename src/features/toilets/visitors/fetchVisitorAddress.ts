/*
 * Asks the server for the address behind a toilet's visitor code, and either returns a non-empty
 * one or throws.
 */
import { recordOf, text } from '../../../ground/readers';
import type { ToiletDevice } from '../ToiletDevice';

const answerWithAddress = recordOf({ url: text }, {});

/** What the visitors' code of a toilet says. */
export async function fetchVisitorAddress({ session, id, serialNumber }: ToiletDevice) {
  // The id is encoded to stay one segment of the path: "a/b" becomes "a%2Fb".
  const answer = await session.requestHealthCenterApi(`/users/${session.uid}/devices/${encodeURIComponent(id)}/wxqr`, {
    request: { params: { serial_number: serialNumber } },
  });
  const url = answerWithAddress(answer)?.url;
  if (!url) throw new Error('The server gave no address for visitors');
  return url;
}
