import { text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';

/** An article of the editors on its web page. */
const HealthInformation = ({ route }: ScreenProps<'HealthInformation'>) => <WebScreen url={text(route.params?.uri) ?? ''} />;

export default HealthInformation;
