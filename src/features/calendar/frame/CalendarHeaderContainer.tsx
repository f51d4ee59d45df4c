/*
 * Draws the scene of an action at a fixed width, centred in the height that the parent leaves;
 * `id` gives the look, and its `actionBgImg` the drawing.
 */
import { StyleSheet, View } from 'react-native';

import { Scene } from '../../../common/img/Scene';
import { actionDrawings } from '../shared/actionDrawings';
import { calendarLookOf } from '../shared/actionLooks';

/** The picture at the head of an action's screen. */
const CalendarHeaderContainer = ({ id }: { id: string }) => (
  <View style={styles.head}>
    <Scene {...actionDrawings[calendarLookOf(id).actionBgImg]} width={248} />
  </View>
);

export default CalendarHeaderContainer;

const styles = StyleSheet.create({ head: { flex: 1, justifyContent: 'center' } });
