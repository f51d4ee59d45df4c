import { anyId, text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import { reportPage } from '../dna/partner';

/** A report on somebody's genes, on the partner's page. */
const HealthDnaDetail = ({ route: { params } }: ScreenProps<'HealthDnaDetail'>) => (
  <WebScreen isGoodOnce keepsNothing url={reportPage(anyId(params?.profileId) ?? '', text(params?.token) ?? '')} />
);

export default HealthDnaDetail;
