import { IconNames } from '../../../common/components/icons/Icon';
import { ActionButton } from './ActionButton';

/** What the clock of an action does. "inactive": its day has not come, or has passed. */
export type ButtonState = 'idle' | 'paused' | 'running' | 'reached' | 'inactive';

interface TimeProcessActionButtonProps {
  /** Of the action. */
  state?: string;
  /** In seconds. */
  progress: number;
  buttonState: ButtonState;
  /** Of its ground, and of its words. */
  color: string;
  textColor: string;
  /** Invites to begin. */
  text: string;
  onPress: () => void;
}

/** Starts and stops the clock of an action, and shows its time. */
export function TimeProcessActionButton({ state, progress, buttonState, text, ...button }: TimeProcessActionButtonProps) {
  const time = `${Math.floor(progress / 60)}'${Math.floor(progress % 60)}''`;
  const ending = state === 'planned' ? '未开始' : '已完成';
  // Nobody wants to hear each second.
  const content = {
    idle: { title: text },
    paused: { title: time, icon: IconNames.CALENDAR_PLAY, accessibilityLabel: '继续' },
    running: { title: time, icon: IconNames.CALENDAR_STOP, accessibilityLabel: '暂停' },
    reached: { title: ending },
    inactive: { title: ending },
  }[buttonState];
  return <ActionButton key={buttonState} {...button} {...content} />;
}
