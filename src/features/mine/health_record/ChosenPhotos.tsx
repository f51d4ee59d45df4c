/*
 * Shows the photos picked for an upload as square thumbnails, each with a badge that removes it.
 * It keeps no state: a tap on the badge passes the photo object to onRemove, and the owner decides
 * whether it goes. The path serves as key and as image source, so it has to be unique within the
 * list.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { useTheme } from '../../../common/components/theme';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import type { PhotoToUpload } from '../MineHealthRecord';

interface ChosenPhotosProps {
  photos: readonly PhotoToUpload[];
  onRemove: (photo: PhotoToUpload) => void;
}

/** What will be uploaded, three in a row. */
export function ChosenPhotos({ photos, onRemove }: ChosenPhotosProps) {
  const { colors } = useTheme();
  return (
    <View style={styles.photos}>
      {photos.map((photo, index) => (
        <View key={photo.path} style={styles.photo}>
          <PhoneImage
            accessibilityLabel={`照片 ${index + 1}/${photos.length}`}
            source={{ uri: `file://${photo.path}` }}
            resizeMode="cover"
            style={styles.image}
          />
          <Button
            hitSlop={10}
            accessibilityLabel={`删除照片 ${index + 1}`}
            style={[styles.badge, { backgroundColor: colors.red }]}
            onPress={() => onRemove(photo)}
          >
            <Icon icon={IconNames.DEVICE_ABNORMAL} size={12} color="white" />
          </Button>
        </View>
      ))}
    </View>
  );
}

const GAP = 12;
/**
 * 64 is the padding of 16 of page and card, on both sides. On a device 390 wide the card holds
 * 326, and a photo gets 326 / 3 - 12, about 96.7. Three photos and two gaps take 314, so a fourth
 * wraps.
 */
const PHOTO = (DeviceWidth - 64) / 3 - GAP;
/**
 * Half of the badge, 8, hangs over the photo's corner, which still fits into the gap of 12.
 */
const BADGE = 16;

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: GAP },
  photo: { width: PHOTO, height: PHOTO },
  image: { width: '100%', height: '100%', borderRadius: 8 },
  badge: {
    position: 'absolute',
    top: -BADGE / 2,
    right: -BADGE / 2,
    minWidth: BADGE,
    minHeight: BADGE,
    width: BADGE,
    height: BADGE,
    borderRadius: BADGE / 2,
  },
});
