/*
 * Stacks two drawings of the same size: a still one with a gradient disc, a white disc and the
 * picture, and a turning one with the ring. The ring's radius of 51 lies in the coloured band
 * between the white disc at 43 and the edge at 60.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../common/components/theme';
import { smartToilet } from '../../common/img/smartToilet';
import { Drawing } from '../../platform/views/Drawing';
import { Spinning } from '../../platform/views/Spinning';

/**
 * Equals the side of both view boxes, so one unit of the drawings is one unit of layout. At scale
 * 1.7 a 32 wide picture takes 54.4 units, from 33 to 87.4, near the middle.
 */
const SIZE = 120;

/** What is looked for, as a drawing of 32 × 32, under a ring that goes round. */
export function SearchingPicture({ picture = smartToilet }: { picture?: { body: string } }) {
  const { colors } = useTheme();
  // The drawings refer to their gradients by id, so each instance needs ids of its own to keep
  // several pictures on one screen apart.
  const ground = useId();
  const tail = useId();
  return (
    <View style={styles.picture}>
      <View style={StyleSheet.absoluteFill}>
        <Drawing
          viewBox="0 0 120 120"
          body={`
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="${colors.main2}"/><stop offset="1" stop-color="${colors.main}"/></linearGradient>
<circle cx="60" cy="60" r="60" fill="url(#${ground})"/><circle cx="60" cy="60" r="43" fill="#fff"/><g transform="translate(33 31) scale(1.7)">${picture.body}</g>`}
        />
      </View>
      <Spinning size={SIZE} turn={1600}>
        <Drawing
          viewBox="0 0 120 120"
          body={`
<linearGradient id="${tail}" x1="1" x2="0"><stop stop-color="#fff"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
<g fill="none" stroke-width="4" stroke-linecap="round"><circle cx="60" cy="60" r="51" stroke="#fff" stroke-opacity=".2"/>
<path d="M60 9a51 51 0 0 1 51 51" stroke="#fff"/><path d="M60 9A51 51 0 0 0 9 60" stroke="url(#${tail})"/></g>`}
        />
      </Spinning>
    </View>
  );
}

const styles = StyleSheet.create({ picture: { width: SIZE, height: SIZE } });
