import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { BrandMark } from '../../../common/img/scenes/BrandMark';
import { EndpointScreenTrigger } from '../../endpoints/EndpointScreenTrigger';
import { Bg } from '../../sign_in/Bg';
import { BackButton } from './BackButton';
import { PAGE_BOTTOM, PAGE_SIDES } from './pageSpace';

interface CoverPageProps {
  title: string;
  onBack: () => void;
  /** What stays in place while the text above it is scrolled. */
  footer: ReactNode;
  children: ReactNode;
}

/** The first and the last page: something to read, and the way on. */
export function CoverPage({ title, onBack, footer, children }: CoverPageProps) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={styles.page}>
      <Bg />
      <ScrollView style={styles.scroll} contentContainerStyle={[styles.content, { paddingTop: top + 8 }]}>
        <BackButton onPress={onBack} />
        <View style={styles.titleRow}>
          <HeadlineTextV2 style={styles.title}>{title}</HeadlineTextV2>
          <BrandMark />
        </View>
        {children}
      </ScrollView>
      <View style={styles.footer}>{footer}</View>
      <EndpointScreenTrigger isInAccount />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  scroll: { flex: 1 },
  content: { flexGrow: 1, paddingHorizontal: PAGE_SIDES, paddingBottom: 24 },
  titleRow: { flexDirection: 'row', alignItems: 'center', marginTop: 24 },
  title: { flex: 1, marginRight: 12 },
  // The white shadow lets long texts fade out above the buttons.
  footer: {
    paddingHorizontal: PAGE_SIDES,
    paddingBottom: PAGE_BOTTOM,
    backgroundColor: 'white',
    boxShadow: '0 -12px 16px 4px white',
  },
});
