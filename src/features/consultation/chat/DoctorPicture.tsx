/*
 * Cuts a doctor's avatar into a circle: the radius is half the size, and overflow hides the
 * corners.
 */
import { StyleSheet, View } from 'react-native';

import { doctorAvatar } from '../../../common/components/avatars/defaultAvatars';

export const DoctorPicture = ({ size, url }: { size: number; url?: string }) => (
  <View style={[styles.frame, { borderRadius: size / 2 }]}>{doctorAvatar(size, url)}</View>
);

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
