/*
 * Draws the emoji that belongs to a journey's look on a pale disc, in a square of the given size.
 */
import heart from '@iconify-icons/fluent-emoji-flat/anatomical-heart';
import path from '@iconify-icons/fluent-emoji-flat/mountain';
import { View } from 'react-native';

import { moved } from '../../../common/img/moved';
import { Drawing } from '../../../platform/views/Drawing';
import { journeyLookOf } from '../journeyTypes';

/**
 * The keys are the values that `listBgImg` of a look can have; a new value there needs a drawing
 * here.
 */
const drawings = { heart, path };

/** On a card that leads into a journey. */
export const JourneyPicture = ({ id, size = 96 }: { id: string; size?: number }) => (
  <View style={{ width: size, height: size }}>
    <Drawing
      viewBox="0 0 32 32"
      body={`<circle cx="16" cy="16" r="16" fill="#00DCCA" fill-opacity=".1"/>${moved(5, 5, 0.69, drawings[journeyLookOf(id).listBgImg].body)}`}
    />
  </View>
);
