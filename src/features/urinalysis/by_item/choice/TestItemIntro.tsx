import { CONFIG } from '../../../../ground/requests';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { WebScreen } from '../../../../navigation/WebScreen';

/** What a test is good for, on a page of the server. */
export default function TestItemIntro({ route }: ScreenProps<'TestItemIntro'>) {
  return <WebScreen url={`${CONFIG.api_endpoint}/sites/test_items/${encodeURIComponent(String(route.params?.id))}`} />;
}
