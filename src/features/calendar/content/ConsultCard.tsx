/*
 * Draws a card whose button opens the conversation screen, handing over the consultation id that
 * the conversation manager holds as the route's convId. The id is read when the card renders, and
 * the button passes on the value of the latest render.
 */
import healthWorker from '@iconify-icons/fluent-emoji-flat/health-worker';
import speech from '@iconify-icons/fluent-emoji-flat/speech-balloon';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { moved } from '../../../common/img/moved';
import type { Navigation } from '../../../navigation/routeTypes';
import { Drawing } from '../../../platform/views/Drawing';

/**
 * Built once, as it depends on no props. Later shapes cover earlier ones: the disc lies at the
 * back, then the health worker, with the speech balloon in front.
 */
const picture = `<circle cx="60" cy="60" r="56" fill="#fff" fill-opacity=".7"/>${moved(20, 22, 2.5, healthWorker.body)}${moved(82, 8, 1, speech.body)}`;

/** Leads to the doctors of the app. */
export const ConsultCard = withAppContext(['conversationManager'])(function ConsultCard({
  conversationManager: { consultId: convId },
}: FromAppContext<'conversationManager'>) {
  const navigation = useNavigation<Navigation>();
  return (
    <View style={styles.card}>
      <View style={styles.texts}>
        <Title3TextV2>平台医生在线问诊</Title3TextV2>
        <BodyTextV2 color="gray70">给你全方位的解答</BodyTextV2>
        <Button style={styles.button} onPress={() => navigation.navigate('NewConversation', { convId })}>
          <Title3TextV2 color="white">去咨询</Title3TextV2>
        </Button>
      </View>
      <View style={styles.picture}>
        <Drawing viewBox="0 0 120 120" body={picture} />
      </View>
    </View>
  );
});

/**
 * The texts take the width that the picture's fixed 108 points leave. Aligning them to the start
 * keeps the button as wide as its label and padding instead of stretching it.
 */
const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 16, borderRadius: 16, backgroundColor: '#F8EFE2' },
  texts: { flex: 1, alignItems: 'flex-start', gap: 4 },
  button: { minHeight: 40, marginTop: 8, paddingHorizontal: 20, borderRadius: 20, backgroundColor: '#B4793A' },
  picture: { width: 108, height: 108 },
});
