/*
 * Shows one Explanation in a modal box, with its title and optional icon over a drawn header and
 * its text beneath. It keeps no state of its own: visibility follows from explanation being null
 * or not. The cross calls onClose, which the modal receives too, so the box goes away only when
 * the owner answers by setting explanation to null.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { NoticeModal } from '../../../../common/components/dialogs/NoticeModal';
import { Icon, IconNames, type IconName } from '../../../../common/components/icons/Icon';
import { HeadTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Drawing } from '../../../../platform/views/Drawing';

/**
 * Each part may be missing and is then left blank; the rows of DiseaseRisks, for one, send no
 * icon.
 */
export interface Explanation {
  title?: string;
  text?: string;
  icon?: IconName;
}

interface ExplanationPopupProps {
  /** Null closes it. */
  explanation: Explanation | null;
  onClose: () => void;
}

/** Says what a part of the report means. */
export function ExplanationPopup({ explanation, onClose }: ExplanationPopupProps) {
  // The contents are built even while explanation is null, so the reads below need ?. or the
  // closed popup would throw.
  const { colors } = useTheme();
  return (
    <NoticeModal isVisible={explanation !== null} componentStyle={styles.box} onClose={onClose}>
      <View style={styles.head}>
        <View style={StyleSheet.absoluteFill}>
          <Drawing viewBox="0 0 300 88" body={hills} />
        </View>
        {explanation?.icon && <Icon icon={explanation.icon} size={24} color="white" />}
        <View>
          <Title2TextV2 accessibilityRole="header" color="white">
            {explanation?.title}
          </Title2TextV2>
          <View style={[styles.bar, { backgroundColor: colors.main }]} />
        </View>
        <Button accessibilityLabel="关闭" style={styles.close} onPress={onClose}>
          <Icon icon={IconNames.CLOSE} size={20} color="white" />
        </Button>
      </View>
      <HeadTextV2 style={styles.text}>{explanation?.text}</HeadTextV2>
    </NoticeModal>
  );
}

/**
 * Drawn at 300 by 88 to match the width of the box and the minimum height of its head. It is the
 * first child there, so the title and the cross are painted over it.
 */
const hills =
  '<path fill="#2b6f86" d="M0 0h300v88H0z"/><circle cx="226" cy="30" r="14" fill="#fff" fill-opacity=".25"/><path fill="#fff" fill-opacity=".1" d="M0 70c48-26 94-26 142-6s104 16 158-16v40H0z"/>';

/**
 * The 48 of right padding in head keeps a long title clear of the cross, which is positioned
 * absolutely and covers the 44 at the right edge.
 */
const styles = StyleSheet.create({
  box: { width: 300, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 88, paddingLeft: 20, paddingRight: 48 },
  bar: { height: 3, marginTop: 2, borderRadius: 2 },
  close: { position: 'absolute', top: 0, right: 0, width: 44, height: 44 },
  text: { padding: 20, textAlign: 'justify' },
});
