import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import gift from '@iconify-icons/fluent-emoji-flat/wrapped-gift';
import { StyleSheet, View } from 'react-native';

import { HeadlineText, Title2Text } from '../../../../common/components/text/typography';
import { Drawing } from '../../../../platform/views/Drawing';

export const NewYearOffer = ({ width }: { width: number }) => (
  <View style={[styles.offer, { width }]}>
    <HeadlineText color="#FFE9B8">新年健康礼</HeadlineText>
    <Title2Text color="#FFE9B8">为家人备一份安心</Title2Text>
    <View style={styles.picture}>
      <Drawing
        viewBox="0 0 240 200"
        body={`<circle cx="120" cy="104" r="92" fill="#fff" fill-opacity=".12"/><circle cx="120" cy="104" r="66" fill="#fff" fill-opacity=".14"/>
<g transform="translate(64 56) scale(3.5)">${gift.body}</g><g transform="translate(6 8) scale(1.9)">${sparkles.body}</g>
<g transform="translate(182 26) scale(1.5)">${sparkles.body}</g>`}
      />
    </View>
    <View style={styles.action}>
      <Title2Text color="#D6402F">去商城看看</Title2Text>
    </View>
  </View>
);

const styles = StyleSheet.create({
  offer: { alignItems: 'center', gap: 4, padding: 24, borderRadius: 24, backgroundColor: '#D6402F' },
  picture: { width: '100%', aspectRatio: 1.2 },
  action: { paddingVertical: 10, paddingHorizontal: 28, borderRadius: 24, backgroundColor: '#FFE9B8' },
});
