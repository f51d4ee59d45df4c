import { StyleSheet, View } from 'react-native';

import { Scene } from '../../../common/img/Scene';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { actionDrawings } from '../../journeys/shared/actionDrawings';
import { calendarLookOf } from '../../journeys/shared/actionLooks';

/** The picture at the head of an action's screen. */
export const CalendarHeaderContainer = ({ id }: { id: string }) => (
  <View style={styles.head}>
    <Scene {...actionDrawings[calendarLookOf(id).actionBgImg]} width={248} />
  </View>
);

const styles = StyleSheet.create({
  head: { alignItems: 'center', justifyContent: 'center', height: 300 - NAVIGATION_TOP_AREA_HEIGHT },
});
