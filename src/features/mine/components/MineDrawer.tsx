import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { ReactNode } from 'react';

interface MineDrawerProps {
  open: boolean;
  onClose: () => void;
  navigation: NavigationProp<ParamListBase>;
  children: ReactNode;
}

/** Will hold the side menu around the tabs. Nothing opens it yet. */
export const MineDrawer = ({ children }: MineDrawerProps) => children;
