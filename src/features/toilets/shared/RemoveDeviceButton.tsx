import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { show } from '../../../common/components/dialogs/toast';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { BodyTextV2 } from '../../../common/components/text/typography';

interface RemoveDeviceButtonProps {
  /** Says whether the server has followed. */
  remove: () => Promise<boolean>;
  onRemoved: () => void;
}

/** Takes a device off the account, once the person has confirmed that. */
export function RemoveDeviceButton({ remove, onRemoved }: RemoveDeviceButtonProps) {
  const [isRemoving, setRemoving] = useState(false);

  async function removeNow() {
    setRemoving(true);
    const isRemoved = await remove();
    setRemoving(false);
    if (isRemoved) onRemoved();
    else show('删除设备失败');
  }

  const confirmRemove = () =>
    ActionSheet.showActionSheetWithOptions(
      { title: '确认删除设备？', options: ['确认', '取消'], cancelButtonIndex: 1 },
      (index) => index === 0 && void removeNow(),
    );

  return (
    <Button disabled={isRemoving} style={styles.button} onPress={confirmRemove}>
      {isRemoving ? <ActivityIndicator accessibilityLabel="请稍候" /> : <BodyTextV2 color="alert">删除设备</BodyTextV2>}
    </Button>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 56, marginTop: 12, backgroundColor: 'white' } });
