import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { phone } from '../../../platform/phone';

/** Whether anybody sees the screen: tabs stay in place below other tabs and screens, and while the app is away. */
export function useInView() {
  const isFocused = useIsFocused();
  const [isActive, setIsActive] = useState(phone.appLife.state === 'active');
  useEffect(() => phone.appLife.onStateChange((state) => setIsActive(state === 'active')), []);
  return isFocused && isActive;
}
