/*
 * Shows a journey with its picture and a button whose colour, words and target all depend on
 * `isRunning`.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Body3Text, Title1Text } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import type { Journey } from '../../journeys/JourneyManager';
import { JourneyPicture } from '../../journeys/shared/JourneyPicture';

/** Leads into a journey, or to the calendar when the person is on it. */
export function JourneyJoinCard({ data }: { data: Journey & { isRunning: boolean } }) {
  const navigation = useNavigation<Navigation>();
  // The defaults replace only undefined; a null `id` would stay null.
  const { id = 'default', qnr_id = null, title, subtitle, isRunning } = data;
  // Border and words of the button share this colour.
  const ink = isRunning ? '#00DCCA' : '#FFFFFF';

  // A running journey leads to the calendar tab. Any other opens its introduction, which gets the
  // ids with their defaults, but `detail` as it came.
  function open() {
    if (isRunning) return navigation.navigate('AppTab#Calendar');
    navigation.navigate('JourneyIntroduce', { qnrId: qnr_id, journeyId: id, detail: data });
  }
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        <JourneyPicture id={id} />
      </View>
      <Title1Text color="white" numberOfLines={1}>
        {title}
      </Title1Text>
      <Body3Text color="white50" numberOfLines={1}>
        {subtitle}
      </Body3Text>
      <Button style={[styles.button, { borderColor: ink }]} onPress={open}>
        <Body3Text color={ink}>{isRunning ? '进行中...' : '立即加入'}</Body3Text>
      </Button>
    </View>
  );
}

/**
 * The button's fixed width keeps it the same size with either text, and `marginTop: 'auto'` holds
 * it at the bottom when the title or subtitle is missing.
 */
const styles = StyleSheet.create({
  card: { flex: 1, padding: 16 },
  picture: { position: 'absolute', right: 12, bottom: 16 },
  button: { width: 104, height: 32, marginTop: 'auto', borderWidth: 1, borderRadius: 16 },
});
