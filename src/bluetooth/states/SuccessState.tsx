/*
 * Closes a flow with an optional picture and tip in the middle of the common page frame and one
 * button below. The button's handler is the only required property, since the page itself does
 * nothing on a press.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { MainButton } from '../../common/components/controls/MainButton';
import { BodyTextV2 } from '../../common/components/text/typography';
import { BasicTypography, type TypographyProps } from './BasicTypography';

interface SuccessStateProps extends Pick<TypographyProps, 'headerText' | 'descriptionText'> {
  tips?: string;
  image?: ReactNode;
  buttonText?: string;
  onButtonPress: () => void;
}

export const SuccessState = ({
  headerText,
  descriptionText,
  tips,
  image,
  buttonText = '完成',
  onButtonPress,
}: SuccessStateProps) => (
  <BasicTypography headerText={headerText} descriptionText={descriptionText}>
    <View style={styles.middle}>
      {image}
      {tips && (
        <BodyTextV2 color="gray50" style={styles.tips}>
          {tips}
        </BodyTextV2>
      )}
    </View>
    <MainButton title={buttonText} onPress={onButtonPress} />
  </BasicTypography>
);

/**
 * `middle` grows into the free height, which centres its content and pushes the button to the
 * lower end of the page. It does so even without picture and tip.
 */
const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 32 },
  tips: { maxWidth: 280, marginTop: 24, textAlign: 'center' },
});
