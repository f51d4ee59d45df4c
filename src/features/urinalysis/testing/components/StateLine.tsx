/*
 * Shows one state as a centred line of text. With a navigation hint the whole line is a button
 * that opens the hinted screen with its params, and without one it is plain text that does not
 * react to presses.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, Text, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../../common/components/text/typography';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { TestState } from '../controller/TestAvailability';

/** Says why something cannot be started, and leads to where people can change that. */
export function StateLine({ state: { text, navigation: hint } }: { state: TestState }) {
  const navigation = useNavigation<Navigation>();
  if (!hint) {
    // 'A | B' gives start 'A' and end 'B', each kept to one line, with a plain space between them
    // where a narrow line can break. Text without the separator leaves end undefined and is shown
    // whole.
    const [start, end] = text.split(' | ');
    return (
      <View style={styles.line}>
        <Footnote1TextV2 color="white50" style={styles.text}>
          {end ? (
            <>
              <Text numberOfLines={1}>{start} |</Text> <Text numberOfLines={1}>{end}</Text>
            </>
          ) : (
            text
          )}
        </Footnote1TextV2>
      </View>
    );
  }
  return (
    <Button style={styles.line} onPress={() => navigation.navigate(hint.screen, hint.params)}>
      <Footnote1TextV2 color="white50">{text}，</Footnote1TextV2>
      <Footnote1TextV2 color="main">{hint.text}</Footnote1TextV2>
      <Icon icon={IconNames.FORWARD} size={16} color="main" />
    </Button>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', minHeight: 30 },
  text: { textAlign: 'center' },
});
