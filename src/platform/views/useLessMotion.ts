import { useEffect, useState } from 'react';
import { AccessibilityInfo } from 'react-native';

/** Whether the person had asked the phone for less motion when this was first drawn. */
export function useLessMotion() {
  const [isWanted, setWanted] = useState(false);
  useEffect(() => void AccessibilityInfo.isReduceMotionEnabled().then(setWanted), []);
  return isWanted;
}
