import { StyleSheet, View } from 'react-native';

import { IconDrawing } from '../../common/components/icons/IconDrawing';
import { anyColor, useTheme } from '../../common/components/theme';
import { TagImages } from './tagImages';

interface TagIconProps {
  /** One of `TagNames`. Any other leaves the circle empty. */
  tag: string;
  /** The circle's. */
  size: number;
  imageSize?: number;
  /** White on the main colour. */
  highlight?: boolean;
  backgroundColor?: string;
  fill?: string;
}

/** The picture of a health tag in a circle. */
export function TagIcon({
  tag,
  size,
  imageSize = (size * 24) / 28,
  highlight = false,
  backgroundColor = '#EFEFEF',
  fill = 'gray',
}: TagIconProps) {
  const theme = useTheme();
  const drawing = Object.hasOwn(TagImages, tag) && TagImages[tag as keyof typeof TagImages];
  const ground = highlight ? theme.colors.main : backgroundColor;
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2, backgroundColor: ground }]}>
      {drawing && (
        // With a margin, so that the circle cuts no corner off.
        <View style={{ width: imageSize, height: imageSize, padding: imageSize / 18 }}>
          <IconDrawing drawing={drawing} color={highlight ? 'white' : anyColor(theme, fill)} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ circle: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' } });
