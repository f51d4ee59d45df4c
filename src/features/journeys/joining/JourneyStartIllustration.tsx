import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

const days = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11]
  .map((day) => [26 + (day % 4) * 24, 58 + Math.floor(day / 4) * 22, day === 5 ? '#36c3bf' : '#e1f3f2'] as const)
  .map(([x, y, color]) => `<rect x="${x}" y="${y}" width="16" height="14" rx="4" fill="${color}"/>`)
  .join('');

const sheet = `<circle cx="96" cy="84" r="72" fill="#e6f7f6"/>
<g transform="rotate(12 90 84) translate(22 14)"><rect x="4" y="8" width="132" height="124" rx="16" fill="#2a7a78" fill-opacity=".12"/>
<rect width="132" height="124" rx="16" y="2" fill="#fff"/><path d="M0 44V18A16 16 0 0 1 16 2h100a16 16 0 0 1 16 16v26z" fill="#36c3bf"/>
<path d="M36-6v20M96-6v20" stroke="#171717" stroke-width="6" stroke-linecap="round"/>${days}
<path d="m55 86 4 4 8-8" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></g>`;

/** A sheet of a calendar. */
export const JourneyStartIllustration = () => (
  <View style={styles.picture}>
    <Drawing viewBox="0 0 176 168" body={sheet} />
  </View>
);

const styles = StyleSheet.create({ picture: { alignSelf: 'flex-end', width: 176, height: 168 } });
