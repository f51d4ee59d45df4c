/*
 * Shows a placeholder titled with the name of the route that opened it, so that one component can
 * serve several routes. Its button leads back to a tab of the app.
 */
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { EmptyScreen } from '../../common/components/EmptyScreen';
import { HeadTextV2 } from '../../common/components/typography';
import { EmptyPicture } from '../../common/img/scenes/EmptyPicture';

interface ComingScreenProps {
  /**
   * ParamListBase accepts any route name, so the compiler does not notice when the tab named in
   * the button is renamed.
   */
  navigation: NavigationProp<ParamListBase>;
  route: RouteProp<ParamListBase>;
}

/** Stands for a screen that is still to come. */
const ComingScreen = ({ navigation, route }: ComingScreenProps) => (
  <EmptyScreen picture={<EmptyPicture />} title={route.name} text="此页面即将开放">
    <Button style={styles.home} onPress={() => navigation.navigate('AppTab#HealthTestHomeTalvenu')}>
      <HeadTextV2 color="main">回到首页</HeadTextV2>
    </Button>
  </EmptyScreen>
);

export default ComingScreen;

const styles = StyleSheet.create({
  home: { height: 48, marginTop: 24, paddingHorizontal: 24 },
});
