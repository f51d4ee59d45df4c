import { StyleSheet } from 'react-native';

import { DataSmallText } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

/** A measured number. It is what people look for, so it grows with the big text. */
export const NumberText = ({ children }: { children: string }) => (
  <DataSmallText color="white" style={useTheme().bigText && styles.big}>
    {children}
  </DataSmallText>
);

const styles = StyleSheet.create({ big: { height: 34, fontSize: 32, lineHeight: 32 } });
