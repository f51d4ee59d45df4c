/*
 * Draws one journey as a card whose look and targets both hang on `isRunning`. A running journey
 * has a button to its settings and a green one to its home; any other shows its length and a white
 * button to its introduction. The picture is rendered first and placed absolutely, so texts and
 * buttons lie over it.
 */
import { useNavigation } from '@react-navigation/native';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title1TextV2, Title4TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import type { Journey } from '../JourneyManager';
import { JourneyPicture } from '../shared/JourneyPicture';

export function JourneyListCard({ journey, isRunning }: { journey: Journey; isRunning: boolean }) {
  const navigation = useNavigation<Navigation>();
  // The 32 are the list's padding of 16 on either side. A window 375 wide gives 343, and so a
  // least height of 192; longer texts can make the card grow.
  const width = useWindowDimensions().width - 32;
  const { id, title, subtitle, qnr_id = null } = journey;
  // Settings and introduction get the same params. `qnrId` is null, not undefined, where the
  // journey has no such field.
  const params = { journeyId: id, qnrId: qnr_id, detail: journey };
  const ink = isRunning ? 'green' : 'white';

  return (
    <View style={[styles.card, { minHeight: (width * 192) / 343 }]}>
      <View style={styles.picture}>
        <JourneyPicture id={id} />
      </View>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Title1TextV2 color="white">{title}</Title1TextV2>
          <BodyTextV2 color="white50">{subtitle}</BodyTextV2>
        </View>
        {isRunning ? (
          <Button accessibilityLabel="旅程设置" hitSlop={10} onPress={() => navigation.navigate('JourneySetting', params)}>
            <Icon icon={IconNames.DETAIL} size={26} color="rgba(255,255,255,0.6)" />
          </Button>
        ) : (
          <Period days={journey.period} />
        )}
      </View>
      <Button
        style={[styles.button, { borderColor: isRunning ? '#00dcca' : 'white' }]}
        onPress={() => (isRunning ? navigation.navigate('JourneyHome') : navigation.navigate('JourneyIntroduce', params))}
      >
        <Title4TextV2 color={ink}>{isRunning ? '进行中...' : '立即加入'}</Title4TextV2>
      </Button>
    </View>
  );
}

/**
 * A missing length counts as 0, and whatever is not above 0 reads as unlimited: 21 gives "21天", 0
 * or nothing gives "不限天数".
 */
const Period = ({ days = 0 }: { days?: number }) => (
  <View style={styles.period}>
    <Icon icon={IconNames.JOURNEY_CALENDAR} size={16} color="white75" />
    <BodyTextV2 color="white75">{days > 0 ? `${days}天` : '不限天数'}</BodyTextV2>
  </View>
);

const styles = StyleSheet.create({
  card: { justifyContent: 'space-between', gap: 24, padding: 16, borderRadius: 8, backgroundColor: 'rgba(255,255,255,0.06)' },
  picture: { position: 'absolute', right: 16, bottom: 16 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 4 },
  period: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 30 },
  button: { alignSelf: 'flex-start', minWidth: 104, minHeight: 44, paddingHorizontal: 16, borderWidth: 1, borderRadius: 22 },
});
