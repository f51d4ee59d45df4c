/*
 * Opens the path from the route parameters as a web page, inside a view that keeps 88 free at the
 * bottom.
 */
import { StyleSheet, View } from 'react-native';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { anyRecord, text } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';

/** The page to which a banner of the home leads. */
function BannerScreen({ route }: ScreenProps<'BannerScreen'>) {
  // The parameters are read as unchecked data, so a missing or empty path ends at the placeholder
  // and WebScreen gets a non-empty url.
  const path = text(anyRecord(route.params?.data).path);
  if (!path) return <NothingToShow />;
  return (
    <View style={styles.screen}>
      <WebScreen url={path} />
    </View>
  );
}

export default BannerScreen;

const styles = StyleSheet.create({ screen: { flex: 1, paddingBottom: 88, backgroundColor: '#f7f7f7' } });
