/*
 * Lists the stored records by year and is the way in to adding one. The store loads them and says
 * how that stands in `loaded`, which selects between spinner, retry, empty picture and list. A
 * card opens the detail screen with its record. The camera button in the header first has the
 * photos picked, and then hands them to the publish screen, which is responsible for their files
 * from there on.
 */
import { useEffect, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { LoadFailedView } from '../../../common/components/placeholders/LoadFailedView';
import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { BodyText, BodyTextV2, HeadlineTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { ReportPhotosEmpty } from '../../../common/img/scenes/ReportPhotosEmpty';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { phone } from '../../../platform/phone';
import type { VisitRecordFile } from '../MineHealthRecord';
import { askForPhotos, discardPhotos, MOST_PHOTOS } from './photos';
import { Photo, UploadTime } from './recordParts';

type Props = FromAppContext<'mineHealthRecord'> & ScreenProps<'MineHealthRecordScreen'>;

/** The person's photos of paper reports, by year. */
function MineHealthRecordScreen({ mineHealthRecord, navigation }: Props) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  const hud = useRef<Hud>(null);
  // An empty list counts as a success too, so the length is needed as well to tell the empty
  // picture from the list.
  const { loaded, records } = mineHealthRecord;

  // Loads on opening, and again whenever the app returns to the foreground. What onStateChange
  // returns is passed on as the cleanup, so that the listening ends with the screen.
  useEffect(() => {
    void mineHealthRecord.getRecords();
    // The addresses of the photos do not last through the night.
    return phone.appLife.onStateChange((state) => state === 'active' && void mineHealthRecord.getRecords({ unasked: true }));
  }, [mineHealthRecord]);

  // A layout effect runs before the screen is painted, so the header doesn't first appear without
  // its button.
  useLayoutEffect(() => {
    // The session is taken when the effect runs, and goes with the store: another store runs the
    // effect again and renews the button.
    const { session } = mineHealthRecord;
    // The full limit applies here, because a new record starts without photos.
    const takePhotos = () =>
      askForPhotos(session, hud, MOST_PHOTOS, (images) => {
        // Picking takes time, and the person may have gone elsewhere. Then no form opens over the
        // other screen, and since nobody else would take over the copied files, they are deleted.
        if (navigation.isFocused()) navigation.navigate('MineHealthRecordPublishScreen', { images });
        else void discardPhotos(images);
      });
    const headerRight = () => (
      <NavigationIconButton right icon={IconNames.SHOT_CAMERA} accessibilityLabel="添加照片" onPress={takePhotos} />
    );
    // Sets only headerRight; the screen's other header options stay as they are.
    navigation.setOptions({ headerRight });
  }, [mineHealthRecord, navigation]);

  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={hud} />
      {loaded === 'init' && <LoadingView />}
      {loaded === 'fail' && <LoadFailedView onRetry={() => void mineHealthRecord.getRecords()} />}
      {loaded === 'success' && !records?.length && <NoPhotos />}
      {loaded === 'success' && Boolean(records?.length) && (
        <SafeScrollView {...scrollProps} showsVerticalScrollIndicator={false} contentContainerStyle={styles.content}>
          {records?.map(({ year, recordsLists }, index) => (
            <View key={index} style={styles.year}>
              {year !== undefined && (
                <View role="heading" style={styles.heading}>
                  <HeadlineTextV2>{year}</HeadlineTextV2>
                  <BodyTextV2 color="gray50">年</BodyTextV2>
                </View>
              )}
              {recordsLists.map((record) => (
                <RecordCard
                  key={record.id}
                  record={record}
                  onPress={() => navigation.navigate('MineHealthRecordDetailScreen', { record })}
                />
              ))}
            </View>
          ))}
        </SafeScrollView>
      )}
    </View>
  );
}

/**
 * The store comes from the app context under this name, while the navigator supplies the rest of
 * Props.
 */
export default withAppContext(['mineHealthRecord'])(MineHealthRecordScreen);

/**
 * Shown only after a successful load, as it tells the person how to add something. A failed load
 * has its own view with a retry.
 */
const NoPhotos = () => (
  <View style={styles.empty}>
    <View style={styles.emptyPicture}>
      <ReportPhotosEmpty />
    </View>
    <BodyText color="gray35" style={styles.emptyText}>
      点击右上角按钮上传健康信息
    </BodyText>
  </View>
);

/**
 * Shows a record's first photo beside its text. Without images, Photo is given an undefined uri,
 * which it accepts.
 */
function RecordCard({ record, onPress }: { record: VisitRecordFile; onPress: () => void }) {
  // The font is needed for the title's minimum height: with a line height of 28 it is 56, so a
  // title of one line takes as much room as one of two, and the cards match. A style without a
  // line height gives 0, which sets no minimum.
  const { fonts } = useTheme();
  const { description, images = [] } = record;
  return (
    <Button style={styles.card} onPress={onPress}>
      <View style={styles.texts}>
        <Title3TextV2 numberOfLines={2} style={{ minHeight: 2 * (fonts.title3V2.lineHeight ?? 0) }}>
          {description}
        </Title3TextV2>
        <UploadTime record={record} />
      </View>
      <Photo uri={images[0]} />
    </Button>
  );
}

/**
 * The gaps show what belongs together: 24 between years, 12 between the cards of a year.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 24, padding: 16, paddingBottom: 32 },
  year: { gap: 12 },
  heading: { flexDirection: 'row', alignItems: 'baseline', gap: 2 },
  card: { flexDirection: 'row', gap: 16, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  texts: { flex: 1, gap: 4 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  emptyPicture: { width: 140, height: 147 },
  emptyText: { marginTop: 16, textAlign: 'center' },
});
