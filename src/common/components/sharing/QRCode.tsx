import { StyleSheet, View, type ImageSourcePropType } from 'react-native';
import type { encode } from 'uqr';

import { Drawing } from '../../../platform/views/Drawing';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import { lazyScreen } from '../../lazyScreen';

interface QRCodeProps {
  value: string;
  size: number;
  /** A picture in the middle, and its side. */
  logo?: ImageSourcePropType;
  logoSize?: number;
}

/** A code for cameras. It needs a light surface around it, and a `Suspense`: what draws codes loads on first use. */
export const QRCode = lazyScreen(async () => {
  const uqr = await import('uqr');
  return { default: (props: QRCodeProps) => <Code {...props} draw={uqr.encode} /> };
});

function Code({ value, size, logo, logoSize = 0, draw }: QRCodeProps & { draw: typeof encode }) {
  // The logo hides some of it, which the redundancy of "Q" makes up for.
  const { data, size: count } = draw(value, { ecc: logo ? 'Q' : 'M', border: 0 });
  const squares = data.flatMap((row, y) => row.map((isDark, x) => (isDark ? `M${x} ${y}h1v1h-1z` : ''))).join('');
  const plate = { width: logoSize, height: logoSize, borderRadius: logoSize / 5 };
  return (
    <View accessibilityRole="image" accessibilityLabel="二维码" style={[styles.code, { width: size, height: size }]}>
      <View style={StyleSheet.absoluteFill}>
        <Drawing body={`<path shape-rendering="crispEdges" d="${squares}"/>`} viewBox={`0 0 ${count} ${count}`} />
      </View>
      {logo && (
        <View style={[styles.plate, { borderRadius: logoSize / 4 }]}>
          <PhoneImage source={logo} style={plate} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  code: { alignItems: 'center', justifyContent: 'center' },
  plate: { padding: 1.5, backgroundColor: 'white' },
});
