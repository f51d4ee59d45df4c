/*
 * Derives the header from the route's `detail` param, which is read anew here since it may be
 * missing or malformed. A readable one gives title, ground and `dark`.
 */
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { readActionDetail } from '../journeyPlans';
import { journeyActionLookOf } from './journeyActionLooks';

/** The name of the action, on its colour. */
export const actionHeader = appStackNavigationOptions(({ route }) => {
  const detail = readActionDetail(route.params?.detail);
  // Without a readable detail there is no id to look a colour up by.
  if (!detail) return { title: '' };
  const { actionBgColor: backgroundColor, ink } = journeyActionLookOf(detail.id);
  return { title: detail.title ?? '', dark: ink === 'white', showBorder: false, headerStyle: { backgroundColor } };
});
