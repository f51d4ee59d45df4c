import { Suspense } from 'react';
import { StyleSheet, View } from 'react-native';

import { lazyScreen } from '../../../common/lazyScreen';
import { Drawing } from '../../../platform/views/Drawing';
import { actionDrawings } from './journeyActionDrawings';
import type { JourneyActionLook } from './journeyActionLooks';

const CalendarHeaderContainer = lazyScreen(() => import('../../calendar/shared/CalendarHeaderContainer'));

export const ActionPicture = ({ look, width }: { look: JourneyActionLook; width: number }) => (
  <View style={[styles.picture, { width }]}>
    {look.actionBgImg ? (
      <Drawing viewBox="0 0 240 180" body={actionDrawings[look.actionBgImg]} />
    ) : (
      <Suspense>
        <CalendarHeaderContainer id={look.id} width={width} />
      </Suspense>
    )}
  </View>
);

const styles = StyleSheet.create({ picture: { aspectRatio: 4 / 3 } });
