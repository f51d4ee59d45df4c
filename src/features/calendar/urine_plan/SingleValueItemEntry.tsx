import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { NoticeModal } from '../../../common/components/dialogs/NoticeModal';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, CaptionTextV2, Footnote1TextV2, HeadlineTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { UrineExplained } from '../../../common/img/scenes/UrineExplained';
import { anyId, listOf, recordOf, text } from '../../../ground/readers';
import type { EntryProps } from '../shared/notes/noteTypes';

export const FIGURE_GAP = 29;

const readItem = recordOf({}, { title: text, icon: text, value: anyId, unit: text, description: listOf(text) });

/** One figure of the week. Those that need it explain themselves after a tap. */
export function SingleValueItemEntry({ entry, entryIndex }: EntryProps) {
  const { colors } = useTheme();
  const width = useWindowDimensions().width - 40;
  const [isExplained, setIsExplained] = useState(false);
  const { title, icon: iconName = '', value, unit, description = [] } = readItem(entry.json) ?? {};
  const icon = IconNames[iconName];
  const close = () => setIsExplained(false);
  return (
    <>
      <View style={styles.item}>
        {entryIndex > 0 && <View style={[styles.divider, { backgroundColor: colors.gray15 }]} />}
        <Button disabled={!description.length} hitSlop={8} style={styles.line} onPress={() => setIsExplained(true)}>
          {icon && <Icon icon={icon} size={12} color="gray70" />}
          <Footnote1TextV2 color="gray70">{title}</Footnote1TextV2>
          {description.length > 0 && <Icon icon={IconNames.QUESTION} size={12} color="gray50" />}
        </Button>
        <View style={styles.figure}>
          <HeadlineTextV2 style={styles.value}>{value}</HeadlineTextV2>
          <CaptionTextV2 color="gray70">{unit}</CaptionTextV2>
        </View>
      </View>
      <NoticeModal isVisible={isExplained} componentStyle={[styles.notice, { width }]} onClose={close}>
        <View style={{ width, height: width / 2 }}>
          <UrineExplained />
        </View>
        <View style={styles.explanation}>
          {icon && <Icon icon={icon} size={48} color="main" />}
          <View>
            <HeadlineTextV2>{title}</HeadlineTextV2>
            <View style={[styles.bar, { backgroundColor: colors.main }]} />
          </View>
          {description.map((paragraph) => (
            <View key={paragraph} style={styles.paragraph}>
              <View style={[styles.bullet, { backgroundColor: colors.main }]} />
              <BodyTextV2 style={styles.text}>{paragraph}</BodyTextV2>
            </View>
          ))}
        </View>
      </NoticeModal>
    </>
  );
}

const styles = StyleSheet.create({
  item: { alignItems: 'flex-start' },
  line: { flexDirection: 'row', gap: 4 },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  value: { fontSize: 28, lineHeight: 36, fontWeight: '500' },
  divider: { position: 'absolute', top: '50%', left: -FIGURE_GAP / 2, width: 1, height: 24, marginTop: -12 },
  notice: { maxWidth: '100%', backgroundColor: '#FFFAF0' },
  explanation: { alignItems: 'flex-start', gap: 12, padding: 20 },
  bar: { height: 4, borderRadius: 2 },
  paragraph: { flexDirection: 'row', gap: 8 },
  bullet: { width: 6, height: 6, marginTop: 8 },
  text: { flex: 1 },
});
