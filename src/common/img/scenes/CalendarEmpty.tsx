/*
 * Shows a calendar as the main picture of a Scene in hue 38, with an alarm clock and a red apple.
 */
import alarmClock from '@iconify-icons/fluent-emoji-flat/alarm-clock';
import calendar from '@iconify-icons/fluent-emoji-flat/calendar';
import redApple from '@iconify-icons/fluent-emoji-flat/red-apple';

import { Scene, type SceneSize } from '../Scene';

export const CalendarEmpty = (size: SceneSize) => (
  <Scene hue={38} main={calendar} companions={[alarmClock, redApple]} {...size} />
);
