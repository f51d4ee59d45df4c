import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';

import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import type { CalendarActions } from '../CalendarActions';

interface AwaitedDaysProps {
  days: CalendarActions['growth'];
  /** Draws a button as the screen has them. */
  button: (button: { title: string; onPress: () => void }) => ReactNode;
}

/** Stands in place of an action's buttons until the days say how much of it is done today. */
export const AwaitedDays = observer(function AwaitedDays({ days, button }: AwaitedDaysProps) {
  // Its state would tell of an earlier load, which did not have today.
  return days.progress === 'failed' ? button({ title: '重新加载', onPress: () => void days.load() }) : <LoadingView />;
});
