/*
 * Shows a single record: the person's picture beside its photos, description and upload time. The
 * record comes in through the route and is checked before use; the store's list is then searched
 * for the same id, and its copy is preferred. Tapping a photo opens the viewer over the page,
 * which stays mounted below it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { OwnPicture } from '../../../common/components/avatars/Avatar';
import { Button } from '../../../common/components/controls/Button';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { PictureViewer } from '../../../common/components/pictures/PictureViewer';
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { visitRecordFile } from '../MineHealthRecord';
import { Photo, UploadTime } from './recordParts';

/**
 * The first part is filled in by withAppContext at the end, the second by the navigator.
 */
type Props = FromAppContext<'mineHealthRecord' | 'userProfile'> & ScreenProps<'MineHealthRecordDetailScreen'>;

/** One record with all of its photos. */
function MineHealthRecordDetailScreen({ mineHealthRecord, userProfile, navigation, route }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // Hooks have to stay above the early return below, or their number would change between renders.
  const [isViewing, setViewing] = useState(false);
  // Route params are read through a checking reader; missing or unusable ones lead to the
  // placeholder.
  const given = visitRecordFile(route.params?.record);
  if (!given) return <NothingToShow />;

  // The list can have newer addresses of its photos.
  const listed = mineHealthRecord.records?.flatMap(({ recordsLists }) => recordsLists).find(({ id }) => id === given.id);
  // Without a loaded list, or with an id that isn't in it, the record from the route is shown.
  const record = listed ?? given;
  // A record may come without images. The empty default lets the length checks and the viewer work
  // without further tests.
  const { description, images = [] } = record;
  return (
    <>
      <SafeScrollView {...scrollProps} style={styles.screen} contentContainerStyle={styles.row}>
        <View style={[styles.avatar, { backgroundColor: colors.gray10 }]}>
          <OwnPicture profile={userProfile} size={44} />
        </View>
        <View style={styles.record}>
          {images.length > 0 && (
            <View style={styles.photos}>
              {images.map((uri, index) => (
                <Button key={index} accessibilityLabel={`照片 ${index + 1}/${images.length}`} onPress={() => setViewing(true)}>
                  <Photo uri={uri} />
                </Button>
              ))}
            </View>
          )}
          {Boolean(description) && <HeadTextV2>{description}</HeadTextV2>}
          <UploadTime record={record} />
        </View>
      </SafeScrollView>
      {isViewing && <PictureViewer pictures={images} onClose={() => setViewing(false)} />}
    </>
  );
}

/**
 * These names must cover those in FromAppContext above, since the component reads both from its
 * props.
 */
export default withAppContext(['mineHealthRecord', 'userProfile'])(MineHealthRecordDetailScreen);

const styles = StyleSheet.create({
  screen: { backgroundColor: 'white' },
  row: { flexDirection: 'row', gap: 12, padding: 16, paddingBottom: 32 },
  avatar: { width: 44, height: 44, borderRadius: 10, overflow: 'hidden' },
  record: { flex: 1, gap: 12 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
