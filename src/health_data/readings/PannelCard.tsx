import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { Icon, type IconName } from '../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2 } from '../../common/components/text/typography';
import { anyColor, useTheme, type ColorName } from '../../common/components/theme';
import { formatCalendar } from '../../ground/dates';
import { Drawing } from '../../platform/views/Drawing';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';

/** An SVG drawing for the lower right corner of a card, pale enough to lie under text. */
export interface PannelDecoration {
  body: string;
  width: number;
  height: number;
  color: ColorName;
}

interface PannelCardProps {
  icon: IconName;
  title: string;
  /** A pale colour of the theme. */
  ground: string;
  /** What the card is about; null shows that there is nothing yet. */
  record: ResultDataRecord | null;
  /** Whether a value out of its range colours the whole card. */
  warns?: boolean;
  decoration: PannelDecoration;
  onPress: () => void;
  /** Draws the record's values in the given colour, and nothing when it has none. */
  children: (color: string, record: ResultDataRecord) => ReactNode;
}

/** The newest reading of a kind. */
export const PannelCard = observer(function PannelCard({
  icon,
  title,
  ground,
  record,
  warns = true,
  decoration,
  onPress,
  children,
}: PannelCardProps) {
  const theme = useTheme();
  const isAlert = warns && Boolean(record?.labTestFacts.some(({ normal }) => !normal));
  const { body, width, height } = decoration;
  const ink = isAlert ? 'white' : 'gray';
  return (
    <Button style={[styles.card, { backgroundColor: anyColor(theme, isAlert ? 'alert' : ground) }]} onPress={onPress}>
      {!isAlert && (
        <View style={[styles.decoration, { width, height }]}>
          <Drawing body={body} viewBox={`0 0 ${width} ${height}`} color={theme.colors[decoration.color]} />
        </View>
      )}
      <View style={styles.head}>
        <Icon icon={icon} size={16} color={ink} />
        <Title3TextV2 color={ink}>{title}</Title3TextV2>
        <BodyTextV2 color={isAlert ? 'white' : 'gray70'} style={styles.time}>
          {record ? formatCalendar(record.at) : ''}
        </BodyTextV2>
      </View>
      {(record && children(ink, record)) || <BodyTextV2 color="gray50">当前无数据</BodyTextV2>}
    </Button>
  );
});

const styles = StyleSheet.create({
  card: {
    alignItems: 'stretch',
    justifyContent: 'space-between',
    minHeight: 116,
    marginTop: 16,
    padding: 16,
    borderRadius: 16,
    overflow: 'hidden',
  },
  decoration: { position: 'absolute', right: 0, bottom: 0 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 16 },
  time: { flex: 1, textAlign: 'right' },
});
