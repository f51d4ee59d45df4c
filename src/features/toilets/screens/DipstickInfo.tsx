import dayjs from 'dayjs';
import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { fillRatio } from '../chipFill';
import { DeviceSettingRow, DeviceSettingRows } from '../shared/DeviceSettingRow';
import { dipstick, type Dipstick } from '../toiletRecords';

/** The chips in one slot of a toilet. */
function DipstickInfo({ navigation, route }: ScreenProps<'DipstickInfo'>) {
  const scrollProps = useHeaderScroll(navigation);
  const chip = dipstick(route.params?.dipstick);
  if (!chip) return null;
  const { name, left_count = 0, prd_date, exp_date, expired } = chip;
  return (
    <SafeScrollView {...scrollProps} contentContainerStyle={styles.rows}>
      <DeviceSettingRows>
        <DeviceSettingRow title="芯片类型" value={name} />
        <DeviceSettingRow title="余量" value={`${left_count}片`} warning={shortage(chip)} />
        {Boolean(prd_date) && <DeviceSettingRow title="生产日期" value={dayOf(prd_date)} />}
        {Boolean(exp_date) && (
          <DeviceSettingRow title="有效期至" value={dayOf(exp_date)} warning={expired ? '芯片已过期，请换新' : undefined} />
        )}
      </DeviceSettingRows>
    </SafeScrollView>
  );
}

export default DipstickInfo;

function shortage(chip: Dipstick) {
  const percent = Math.trunc(fillRatio(chip) * 100);
  if (percent > 10) return undefined;
  return percent === 0 ? '芯片用尽，请尽快换新' : '即将用尽，请注意换新';
}

const dayOf = (seconds = 0) => dayjs.unix(seconds).format('YYYY年M月D日');

const styles = StyleSheet.create({ rows: { paddingHorizontal: 16, paddingBottom: 24 } });
