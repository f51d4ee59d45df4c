/*
 * Shows the web page of one agreement, whose url the params carry.
 */
import type { ScreenProps } from '../../navigation/routeTypes';
import { WebScreen } from '../../navigation/WebScreen';

const AgreementScreen = ({ route }: ScreenProps<'Agreement'>) => <WebScreen url={String(route.params?.url)} />;

export default AgreementScreen;
