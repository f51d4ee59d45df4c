import type { Navigation } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';

/** "完成" in the header of a form. */
export const useFinishButton = (navigation: Navigation, onFinish: () => void, isEnabled = true) =>
  useHeaderButton(navigation, '完成', onFinish, { color: isEnabled ? 'gray' : 'gray35', disabled: !isEnabled });
