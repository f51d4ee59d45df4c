import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon, type IconName } from '../../common/components/icons/Icon';
import { HeadTextV2 } from '../../common/components/text/typography';
import { BasicTypography, type TypographyProps } from './BasicTypography';

/** A text, the beginning of a new row, or an icon between texts, by its key in `IconNames`. */
export type TipToken = string | { type: 'enter'; text: string } | { type: 'icon'; iconName: IconName };

export interface IdleStateProps extends TypographyProps {
  image?: ReactNode;
  tips?: string | readonly TipToken[];
}

/** The app waits for the person to do something. */
export const IdleState = ({ image, tips = [], children, ...frame }: IdleStateProps) => (
  <BasicTypography {...frame}>
    <View style={styles.middle}>
      {image}
      <View style={styles.tips}>
        {rowsOf([tips].flat()).map((row, index) => (
          <View key={index} style={styles.row}>
            {row.map((token, place) => (
              <Tip key={place} token={token} />
            ))}
          </View>
        ))}
      </View>
      {children}
    </View>
  </BasicTypography>
);

function Tip({ token }: { token: TipToken }) {
  if (typeof token !== 'string' && token.type === 'icon') return <Icon icon={token.iconName} size={20} color="gray" />;
  return (
    <HeadTextV2 color="gray70" style={styles.text}>
      {typeof token === 'string' ? token : token.text}
    </HeadTextV2>
  );
}

function rowsOf(tokens: readonly TipToken[]) {
  const rows: TipToken[][] = [];
  for (const token of tokens) {
    const startsRow = typeof token !== 'string' && token.type === 'enter';
    if (startsRow || !rows.length) rows.push([]);
    rows.at(-1)!.push(token);
  }
  return rows;
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', paddingVertical: 32 },
  /** Two rows, so that the picture stays in its place when the text changes. */
  tips: { minHeight: 80, marginTop: 24 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', columnGap: 4 },
  text: { textAlign: 'center' },
});
