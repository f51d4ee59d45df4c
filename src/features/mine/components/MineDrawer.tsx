import type { ReactNode } from 'react';
import type { Navigation } from '../../../navigation/routeTypes';

interface MineDrawerProps {
  open: boolean;
  onClose: () => void;
  navigation: Navigation;
  children: ReactNode;
}

/** Will hold the side menu around the tabs. Nothing opens it yet. */
export const MineDrawer = ({ children }: MineDrawerProps) => children;
