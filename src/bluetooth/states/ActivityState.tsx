import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../common/components/text/typography';
import { BasicTypography, type TypographyProps } from './BasicTypography';
import { SearchingPicture } from './SearchingPicture';

interface ActivityStateProps extends Pick<TypographyProps, 'headerText' | 'descriptionText' | 'children'> {
  tips?: string;
  /** What is looked for, when it is no toilet. */
  picture?: ComponentProps<typeof SearchingPicture>['picture'];
}

/** Something takes its time, and needs nothing of the person but what the tips say. */
export const ActivityState = ({ headerText, descriptionText, tips, picture, children }: ActivityStateProps) => (
  <BasicTypography headerText={headerText} descriptionText={descriptionText}>
    <View style={styles.middle}>
      <SearchingPicture picture={picture} />
      {tips && (
        <BodyTextV2 color="gray50" style={styles.tips}>
          {tips}
        </BodyTextV2>
      )}
      {children}
    </View>
  </BasicTypography>
);

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 32 },
  tips: { maxWidth: 280, marginTop: 24, textAlign: 'center' },
});
