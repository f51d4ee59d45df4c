import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { DeviceBackExit } from '../../../common/components/phone/DeviceBackExit';
import { BodyText, LabelText, Title1Text, Title3Text } from '../../../common/components/text/typography';
import { RingScene } from '../../../common/img/scenes/RingScene';
import { GUIDE_PAGES } from './guidePages';

interface GuidePageProps {
  navigation: NavigationProp<ParamListBase>;
  route: { name: string };
}

export function GuidePage({ navigation, route }: GuidePageProps) {
  const page = GUIDE_PAGES.find(({ name }) => name === route.name)!;
  const openNext = () => navigation.navigate(page.next);
  return (
    <View style={styles.page}>
      {page === GUIDE_PAGES[0] && <DeviceBackExit />}
      <View style={styles.gap} />
      <View style={styles.picture}>
        <RingScene lit={page.lit} />
      </View>
      <Title1Text color="white" style={styles.title}>
        {page.title}
      </Title1Text>
      <View style={styles.texts}>
        <BodyText color="white50" style={styles.subTitle}>
          {page.subTitle}
        </BodyText>
        <LabelText color="rgba(255,255,255,0.2)" style={styles.tips}>
          {page.tips}
        </LabelText>
      </View>
      <Button style={styles.button} onPress={openNext}>
        <Title3Text color="white">{page.buttonText}</Title3Text>
      </Button>
      {page.showSkip && (
        <Button accessibilityRole="link" style={styles.skip} onPress={openNext}>
          <BodyText color="white30">跳过该步骤</BodyText>
          <Icon icon={IconNames.RIGHT_ARROW} size={10} color="white30" style={styles.arrow} />
        </Button>
      )}
    </View>
  );
}

const side = (DeviceWidth * 418) / 375;

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'flex-end',
    paddingHorizontal: 16,
    paddingBottom: 90,
    overflow: 'hidden',
  },
  // On a short screen they give way, the gap first.
  gap: { height: (DeviceWidth * 80) / 375, flexShrink: 20 },
  picture: { width: side, height: side, flexShrink: 1 },
  title: { fontSize: 24, textAlign: 'center' },
  // As high as the longest texts, so that the ring stays where it is from page to page.
  texts: { minHeight: DeviceWidth < 360 ? 72 : 48, marginTop: 12 },
  subTitle: { textAlign: 'center' },
  tips: { marginTop: 8, textAlign: 'center' },
  button: { width: 140, height: 48, marginTop: 55, borderWidth: 1, borderColor: 'white', borderRadius: 24 },
  // Its text stands 40 above the edge; the rest is room for the finger.
  skip: { position: 'absolute', bottom: 30, flexDirection: 'row', height: 44, paddingHorizontal: 24 },
  arrow: { marginLeft: 4 },
});
