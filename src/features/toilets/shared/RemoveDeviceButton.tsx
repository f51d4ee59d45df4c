/*
 * Draws a button that asks for confirmation in an action sheet and then runs the caller's removal
 * under a progress display. A failure goes to a toast, and `onRemoved` runs only after a success.
 */
import type { RefObject } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import type { Hud } from '../../../common/components/dialogs/Hud';
import { inToast, runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { BodyTextV2 } from '../../../common/components/text/typography';

interface RemoveDeviceButtonProps {
  /**
   * The parent has to render this Hud itself, since the button brings none.
   */
  hud: RefObject<Hud | null>;
  remove: () => Promise<unknown>;
  onRemoved: () => void;
}

/** Takes a device off the account, once the person has confirmed that. */
export function RemoveDeviceButton({ hud, remove, onRemoved }: RemoveDeviceButtonProps) {
  async function removeNow() {
    if (await runUnderHud(hud, remove, inToast('删除设备失败'))) onRemoved();
  }

  // The indexes follow the order of `options`: 0 confirms, 1 cancels. Whoever reorders them must
  // change both numbers too.
  const confirmRemove = () =>
    ActionSheet.showActionSheetWithOptions(
      { title: '确认删除设备？', options: ['确认', '取消'], cancelButtonIndex: 1 },
      (index) => index === 0 && void removeNow(),
    );

  return (
    <Button style={styles.button} onPress={confirmRemove}>
      <BodyTextV2 color="alert">删除设备</BodyTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({ button: { minHeight: 56, marginTop: 12, backgroundColor: 'white' } });
