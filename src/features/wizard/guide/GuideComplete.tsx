import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { useSecondTap } from '../../../common/components/hooks/useSecondTap';
import { BodyText, Title1Text, Title3Text } from '../../../common/components/text/typography';
import { RingScene } from '../../../common/img/scenes/RingScene';
import type { Navigation } from '../../../navigation/routeTypes';

export interface GuideCompleteParams {
  /** The main stack's. */
  navigation: Navigation;
  onClose: () => void;
}

export function GuideComplete({ route }: { route: { params: GuideCompleteParams } }) {
  const { navigation, onClose } = route.params;
  const isSecondTap = useSecondTap(); // on "完成探索", which lay where the first button is

  function startTest() {
    onClose();
    navigation.navigate('HealthTest');
  }

  return (
    <View style={styles.page}>
      <View style={styles.picture}>
        <RingScene lit={6} complete />
      </View>
      {['恭喜您', '完成璞曜环系统', '的初步了解'].map((line) => (
        <Title1Text key={line} color="white" style={styles.title}>
          {line}
        </Title1Text>
      ))}
      <View style={styles.texts}>
        {['进行', '第一次健康检测', '开始构建属于您自己的健康系统'].map((line) => (
          <BodyText key={line} color="white50">
            {line}
          </BodyText>
        ))}
      </View>
      <Button style={styles.button} onPress={() => isSecondTap() || onClose()}>
        <Title3Text color="white">进入APP</Title3Text>
      </Button>
      <Button style={styles.test} onPress={startTest}>
        <BodyText color="white">进行检测</BodyText>
      </Button>
    </View>
  );
}

const side = (DeviceWidth * 380) / 375;

const styles = StyleSheet.create({
  page: { flex: 1, justifyContent: 'flex-end', paddingHorizontal: 28, paddingBottom: 32, overflow: 'hidden' },
  picture: { width: side, height: side, flexShrink: 1, marginLeft: (DeviceWidth * 130) / 375 - 28 },
  title: { fontSize: 36, lineHeight: 50 },
  texts: { marginTop: 12, marginBottom: 28 },
  button: { width: '80%', height: 52, alignSelf: 'center', borderWidth: 1, borderColor: 'white', borderRadius: 26 },
  test: { height: 48, marginTop: 8 },
});
