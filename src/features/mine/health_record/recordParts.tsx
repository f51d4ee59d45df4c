/*
 * Holds the pieces that the list and the detail page of records share.
 */
import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { ServerImage } from '../../../common/components/pictures/ServerImage';
import { BodyTextV2 } from '../../../common/components/text/typography';
import type { VisitRecordFile } from '../MineHealthRecord';

/** A small square of a photo. */
export const Photo = ({ uri }: { uri?: string }) => <ServerImage uri={uri} style={styles.photo} />;

/**
 * Takes seconds since 1970 and shows them in the phone's time zone, as in 3-5 09:07. Without a
 * time it renders nothing.
 */
export const UploadTime = ({ record: { created_time } }: { record: VisitRecordFile }) =>
  created_time !== undefined && <BodyTextV2 color="gray50">{dayjs.unix(created_time).format('M-D HH:mm')}</BodyTextV2>;

const styles = StyleSheet.create({
  photo: { width: 80, height: 80, borderRadius: 12 },
});
