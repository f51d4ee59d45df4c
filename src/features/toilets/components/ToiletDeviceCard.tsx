import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { ToiletPicture } from '../../../common/img/scenes/ToiletPicture';
import type { Navigation } from '../../../navigation/routeTypes';
import { pictureOf, V1 } from '../models';
import type { ToiletDevice } from '../ToiletDevice';
import { ChipGauge } from './ChipGauge';

const PICTURE_WIDTH = { vB: 80, standard: 60 };

/** A toilet in the list of devices. */
export const ToiletDeviceCard = observer(function ToiletDeviceCard({
  device,
  navigation,
}: {
  device: ToiletDevice;
  navigation: Navigation;
}) {
  const { colors } = useTheme();
  const { name, model, chipSlots, deviceUrineState } = device;
  const isWell = deviceUrineState.available || deviceUrineState.state === 'normal';
  const picture = pictureOf(model);
  return (
    <Button style={styles.card} onPress={() => navigation.navigate('Device', { device })}>
      <View style={styles.head}>
        <View style={styles.texts}>
          <Title2TextV2>{name}</Title2TextV2>
          <View style={styles.state}>
            <Icon
              icon={isWell ? IconNames.DEVICE_NORAML : IconNames.DEVICE_ABNORMAL}
              size={18}
              color={isWell ? 'main' : 'alert'}
            />
            <BodyTextV2 color="gray70" style={styles.text}>
              {isWell ? '运行正常' : deviceUrineState.title}
            </BodyTextV2>
          </View>
        </View>
        <View style={styles.picture}>
          <ToiletPicture close model={picture} width={PICTURE_WIDTH[picture]} />
        </View>
      </View>
      {model !== V1 && chipSlots.length > 0 && (
        <View style={[styles.chips, { borderTopColor: colors.lineGray }]}>
          {chipSlots.slice(0, 2).map(({ dipstick }, index) => (
            <View key={index} style={styles.chip}>
              <Footnote1TextV2 color="gray70" style={styles.text}>
                {dipstick ? dipstick.name : '未挂载芯片'}
              </Footnote1TextV2>
              <ChipGauge kind="lying" chip={dipstick} />
            </View>
          ))}
        </View>
      )}
    </Button>
  );
});

const styles = StyleSheet.create({
  card: { alignItems: 'stretch', paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 96, paddingVertical: 12 },
  texts: { flex: 1, gap: 6 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
  picture: { alignItems: 'center', justifyContent: 'center', width: 80, height: 80 },
  chips: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    columnGap: 24,
    rowGap: 8,
    minHeight: 44,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
