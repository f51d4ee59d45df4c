/*
 * Draws a round button that floats over the lower right corner. It keeps no state: the caller owns
 * showRing and flips it in onPress, while icon and label name the view that a tap leads to.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';

import { Icon } from '../../common/components/icons/Icon';

interface SpectrumShowTypeSwithButtonProps {
  /** The rings show, and the button leads to the lists. Otherwise the other way round. */
  showRing: boolean;
  onPress: () => void;
}

export const SpectrumShowTypeSwithButton = ({ showRing, onPress }: SpectrumShowTypeSwithButtonProps) => (
  <TouchableOpacity role="button" aria-label={showRing ? '列表' : '光谱'} style={styles.button} onPress={onPress}>
    <Icon icon={showRing ? 'Health_Line_List' : 'Spectrum'} color="white" />
  </TouchableOpacity>
);

/**
 * The radius is half of 54, which makes the circle.
 */
const styles = StyleSheet.create({
  button: {
    position: 'absolute',
    right: 12,
    bottom: 32,
    zIndex: 10,
    width: 54,
    height: 54,
    borderRadius: 27,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(12,12,12,0.80)',
  },
});
