import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';

interface SectionHeadingProps {
  title: string;
  note?: string;
  /** A way to write down what was done besides. */
  hasRecords?: boolean;
}

export function SectionHeading({ title, note, hasRecords = false }: SectionHeadingProps) {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.row}>
      <Title2TextV2 accessibilityRole="header" color="white">
        {title}
      </Title2TextV2>
      <BodyTextV2 color="white50" style={styles.note}>
        {note}
      </BodyTextV2>
      {hasRecords && (
        <Button hitSlop={8} onPress={() => navigation.navigate('RecordsList')}>
          <HeadTextV2 color="green">记录</HeadTextV2>
        </Button>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 32, marginTop: 12 },
  note: { flex: 1 },
});
