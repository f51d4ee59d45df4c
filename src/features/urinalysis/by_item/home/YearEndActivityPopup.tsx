import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { TapsAround } from '../../../../common/components/gestures/TapsAround';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { goWx } from '../../../../common/components/phone/goWx';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { clock } from '../../../../ground/clock';
import { CONFIG } from '../../../../ground/requests';
import { ModalLayer } from '../../../../platform/views/ModalLayer';
import { recall, remember } from '../../remembered';
import { NewYearOffer } from './NewYearOffer';

const SHOWN_KEY = 'year_end_activity_popover';

const isOn = (day: string) => day >= '2020-12-28' && day <= '2021-01-10';

/** The shop's offer for the new year of 2021. Each account sees it once. */
export const YearEndActivityPopup = withAppContext(['session'])(function YearEndActivityPopup({
  session: { kvStore },
}: FromAppContext<'session'>) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);

  useEffect(() => {
    async function offer() {
      if (!isOn(clock.today) || (await recall(kvStore, SHOWN_KEY))) return;
      await remember(kvStore, SHOWN_KEY, 1);
      setVisible(true);
    }
    void offer();
  }, [kvStore]);

  const openShop = async () => (await goWx(CONFIG.wx_shop, CONFIG.wx_shop_new_year_path, '朔川商城微信')) && close();

  return (
    <ModalLayer visible={visible} animationType="fade" onRequestClose={close}>
      {visible && (
        <View style={styles.layer}>
          <TapsAround style={{ backgroundColor: colors.gray70 }} onPress={close} />
          <Button accessibilityLabel="新年活动" onPress={() => void openShop()}>
            <NewYearOffer width={Math.min(width - 80, 340)} />
          </Button>
          <Button accessibilityLabel="关闭" style={styles.cross} onPress={close}>
            <Icon icon={IconNames.CLOSE} size={20} color="white" />
          </Button>
        </View>
      )}
    </ModalLayer>
  );
});

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24 },
  cross: { width: 44, height: 44, borderWidth: 1.5, borderColor: 'white', borderRadius: 22 },
});
