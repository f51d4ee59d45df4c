import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { useEffect } from 'react';

interface NewUserGuideProps {
  navigation: NavigationProp<ParamListBase>;
  onClose: () => void;
}

/** Will show the new tabs to those who have them. It has no pages yet, so it is done at once. */
export function NewUserGuide({ onClose }: NewUserGuideProps) {
  useEffect(onClose, [onClose]);
  return null;
}
