import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { smartToilet } from '../smartToilet';

/** Whether there is a toilet at home: a square that says it at a glance. Its ground grows with what stands beside it. */
const answer = (ground: string, opacity: number, ink: string, sign: string) =>
  function ToiletAnswer({ size }: { size: number }) {
    return (
      <View style={{ alignSelf: 'stretch', justifyContent: 'center', backgroundColor: ground }}>
        <View style={{ width: size, height: size }}>
          <Drawing
            viewBox="0 0 120 120"
            body={`
<g opacity="${opacity}" transform="translate(23 22) scale(2.3)">${smartToilet.body}</g>
<g transform="translate(92 90)"><circle r="17" fill="${ground}"/><circle r="14" fill="${ink}"/>
<path d="${sign}" fill="none" stroke="#fff" stroke-width="3" stroke-linecap="round" stroke-linejoin="round"/></g>`}
          />
        </View>
      </View>
    );
  };

export const image_toilet = answer('#E1F5F4', 1, '#36C3BF', 'M-6 0-2 5 6-4');
export const image_no = answer('#EFF0F3', 0.35, '#9A9DA8', 'M-5-5 5 5M5-5-5 5');
