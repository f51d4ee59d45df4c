/*
 * A header button that opens `Scan` without params, so that the default handlers apply. It takes
 * the navigation from a hook and therefore has to be rendered within React Navigation's container.
 */
import { useNavigation } from '@react-navigation/native';

import { IconNames } from '../../../common/components/icons/Icon';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';

export function ScanButton({ color }: { color?: string } = {}) {
  const navigation = useNavigation<Navigation>();
  return (
    <NavigationIconButton
      icon={IconNames.SCAN}
      color={color}
      accessibilityLabel="扫一扫"
      onPress={() => navigation.navigate('Scan')}
    />
  );
}
