import { useNavigation } from '@react-navigation/native';

import { NavigationIconButton } from '../../../navigation/headerButtons';
import { IconNames } from '../../../common/components/Icon';
import type { Navigation } from '../../../navigation/routeTypes';

export function ScanButton() {
  const navigation = useNavigation<Navigation>();
  return <NavigationIconButton icon={IconNames.SCAN} accessibilityLabel="扫一扫" onPress={() => navigation.navigate('Scan')} />;
}
