import { expected } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { healthTestList } from './HealthTestRecord';

/** The tests that run on the account's toilets. */
export async function queryTests(session: Session) {
  const answer = await session.requestHealthCenterApi(`/users/${session.uid}/health_tests`, forList());
  // Whoever saw no test any more would start another one.
  return expected(healthTestList(answer), 'list of tests');
}
