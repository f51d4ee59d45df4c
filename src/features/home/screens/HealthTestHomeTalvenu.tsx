import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';

import { EmptyScreen } from '../../../common/components/EmptyScreen';
import { HomeEmpty } from '../../../common/img/scenes/HomeEmpty';
import { MessageButton } from '../components/MessageButton';
import { ScanButton } from '../../scanner/shared/ScanButton';
import type { ScreenProps } from '../../../navigation/routeTypes';

const HeaderButtons = () => (
  <View style={styles.buttons}>
    <ScanButton />
    <MessageButton />
  </View>
);

function HealthTestHomeTalvenu({ navigation }: ScreenProps<'AppTab#HealthTestHomeTalvenu'>) {
  useLayoutEffect(() => navigation.setOptions({ headerRight: HeaderButtons }), [navigation]);
  return <EmptyScreen picture={<HomeEmpty />} text="您的健康动态会出现在这里" />;
}

export default HealthTestHomeTalvenu;

const styles = StyleSheet.create({ buttons: { flexDirection: 'row' } });
