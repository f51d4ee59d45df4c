/*
 * Asks for a name in a text field and saves it under a progress display. The typed text lives
 * here, while the caller supplies the saving, the handling of a failure and the step that follows.
 * A press on the button leads through `submit` to `save`, and from there to `onSaved` if that went
 * well.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BasicTypography } from '../../../bluetooth/states';
import { Hud } from '../../../common/components/dialogs/Hud';
import type { OnFailure } from '../../../common/components/dialogs/runUnderHud';
import { saveUnderHud } from '../../../common/components/dialogs/saveUnderHud';
import { FormButton } from './FormButton';
import { FormField } from './FormField';

interface NewDeviceNameFormProps {
  headerText: string;
  deviceName: string;
  /**
   * Read at the first render only: a later change does not touch what is in the field. An empty
   * one keeps the button disabled until something is typed.
   */
  initial: string;
  save: (name: string) => Promise<unknown>;
  onFailure: OnFailure;
  onSaved: () => void;
}

/** Lets people give a name to a device that they have just added. */
export function NewDeviceNameForm({ headerText, deviceName, initial, save, onFailure, onSaved }: NewDeviceNameFormProps) {
  const [name, setName] = useState(initial);
  const hud = useRef<Hud>(null);

  // A falsy result from `saveUnderHud` leaves the form open with the typed name, so the person can
  // press again.
  async function submit() {
    if (await saveUnderHud(hud, () => save(name), onFailure)) onSaved();
  }

  return (
    <>
      <Hud ref={hud} />
      <BasicTypography headerText={headerText} descriptionText={`为您的${deviceName}添加备注`}>
        <View style={styles.field}>
          <FormField autoFocus placeholder="请输入您的备注" value={name} onChangeText={setName} />
        </View>
        <FormButton title="开始使用" disabled={!name} onPress={() => void submit()} />
      </BasicTypography>
    </>
  );
}

const styles = StyleSheet.create({ field: { marginVertical: 32 } });
