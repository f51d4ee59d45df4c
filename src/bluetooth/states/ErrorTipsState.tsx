/*
 * Shows a list of tips inside the common page frame, followed by a retry button and a button that
 * calls customer service. Retrying is left entirely to the caller through `onButtonPress`, while
 * the call is made from here with the number out of `CONFIG`.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { callNumber } from '../../common/components/phone/callNumber';
import { BodyTextV2, HeadTextV2, Title3TextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { CONFIG } from '../../ground/requests';
import { BasicTypography, type TypographyProps } from './BasicTypography';

export interface ErrorTipsStateProps extends Pick<TypographyProps, 'headerText' | 'descriptionText'> {
  /**
   * Each text is also the React key of its row, so the texts in one list have to differ.
   */
  tips?: readonly string[];
  buttonText?: string;
  onButtonPress?: () => void;
}

/** Something did not work: what people can do about it, the way to try again, and the way to somebody who helps. */
export function ErrorTipsState({
  headerText,
  descriptionText,
  tips = [],
  buttonText = '再次尝试',
  onButtonPress,
}: ErrorTipsStateProps) {
  const { colors } = useTheme();
  return (
    <BasicTypography headerText={headerText} descriptionText={descriptionText}>
      <View style={styles.tips}>
        {tips.map((tip) => (
          <View key={tip} style={styles.tip}>
            {!isNumbered(tip) && <HeadTextV2 aria-hidden>•</HeadTextV2>}
            <HeadTextV2 style={styles.text}>{tip}</HeadTextV2>
          </View>
        ))}
      </View>
      <Button style={[styles.button, { borderColor: colors.gray }]} onPress={onButtonPress}>
        <Title3TextV2>{buttonText}</Title3TextV2>
      </Button>
      <Button style={styles.link} onPress={() => void callNumber(CONFIG.customer_service_number)}>
        <BodyTextV2 color="gray50">仍无法绑定，联系人工服务</BodyTextV2>
      </Button>
    </BasicTypography>
  );
}

/**
 * Tips that bring their own number get no bullet. '2. 请重试' matches; '2.请重试' does not, because the
 * space after the dot is required, and so it would show a bullet before its number.
 */
const isNumbered = (tip: string) => /^\d+\. /.test(tip);

/**
 * `tips` takes the free height, which keeps both buttons at the lower end of the page even when
 * the list is short or empty.
 */
const styles = StyleSheet.create({
  tips: { flexGrow: 1, paddingVertical: 32, gap: 16 },
  tip: { flexDirection: 'row', gap: 12 },
  text: { flexShrink: 1 },
  button: { minHeight: 48, paddingHorizontal: 24, borderWidth: 1, borderRadius: 24 },
  link: { minHeight: 48, marginTop: 8 },
});
