import { StyleSheet, View } from 'react-native';

import { PromptBox } from '../../common/components/dialogs/PromptBox';
import { Icon, IconNames } from '../../common/components/icons/Icon';
import { HeadTextV2 } from '../../common/components/text/typography';

interface ErrorPromptProps {
  text: string | null;
  onClose: () => void;
  isOpen?: boolean;
}

/** Says for two seconds what went wrong. Without a text it shows nothing. */
export function ErrorPrompt({ text, onClose, isOpen }: ErrorPromptProps) {
  if (!text) return null;
  return (
    <PromptBox isVisible isOpen={isOpen} onClose={onClose} componentStyle={styles.place}>
      <View style={styles.box} accessibilityRole="alert" accessibilityLiveRegion="assertive">
        <Icon icon={IconNames.SIGH_MARK} size={22} color="white" />
        <HeadTextV2 color="white" style={styles.text}>
          {text}
        </HeadTextV2>
      </View>
    </PromptBox>
  );
}

const styles = StyleSheet.create({
  // Above the middle, where it covers nothing that it speaks of.
  place: { top: '22%' },
  box: { alignItems: 'center', maxWidth: 280, paddingHorizontal: 24, paddingVertical: 20, backgroundColor: 'rgba(0,0,0,0.75)' },
  text: { marginTop: 8, textAlign: 'center' },
});
