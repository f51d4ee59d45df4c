/*
 * Draws one row for a measuring device: its name and serial number on the left, its picture on the
 * right. The whole row is a button, and a press opens the device's own screen with the device
 * object itself in the route's params.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import type { TPDevice } from '../TPDevice';
import { DevicePicture } from './DevicePicture';

/** A measuring device in the list of devices. */
export const TPDeviceCard = observer(function TPDeviceCard({ device, navigation }: { device: TPDevice; navigation: Navigation }) {
  // Reading name, sn and type inside the observer redraws the card when one of them changes, if
  // the device is observable.
  return (
    <Button style={styles.card} onPress={() => navigation.navigate('ThirdPartyDevice', { device })}>
      <View style={styles.texts}>
        <Title2TextV2 numberOfLines={1}>{device.name}</Title2TextV2>
        <BodyTextV2 color="gray70">{device.sn}</BodyTextV2>
      </View>
      <DevicePicture type={device.type} width={80} />
    </Button>
  );
});

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 12,
    minHeight: 104,
    paddingHorizontal: 16,
    paddingVertical: 12,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  texts: { flex: 1, gap: 6 },
});
