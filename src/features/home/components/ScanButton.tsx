/*
 * Draws a header button that opens the Scan route. Navigation is typed with ParamListBase, so the
 * compiler does not check that route name.
 */
import { useNavigation, type NavigationProp, type ParamListBase } from '@react-navigation/native';

import { NavigationIconButton } from '../../../navigation/headerButtons';
import { IconNames } from '../../../common/components/Icon';

export function ScanButton() {
  const navigation = useNavigation<NavigationProp<ParamListBase>>();
  return <NavigationIconButton icon={IconNames.SCAN} accessibilityLabel="扫一扫" onPress={() => navigation.navigate('Scan')} />;
}
