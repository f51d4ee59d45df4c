import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useLoadable } from '../../../common/context/useLoadable';
import { phone } from '../../../platform/phone';
import { PdfFile } from '../../../platform/views/PdfFile';

interface PdfOrReasonProps {
  path?: string;
  /** What people read when the file is damaged, or nobody can tell whether it is there. */
  failure: string;
}

/** A PDF of the phone over the whole screen, or why there is none. */
export function PdfOrReason({ path, failure }: PdfOrReasonProps) {
  const { value: exists, state } = useLoadable(async () => {
    if (!path) throw new Error('There is no path');
    return phone.files.exists(path);
  }, path);
  const [damaged, setDamaged] = useState<string>();
  if (path && exists && path !== damaged) return <PdfFile path={path} onError={() => setDamaged(path)} />;

  const message = exists === false ? '找不到该文件！' : (exists || state === 'failed') && failure;
  return (
    <View style={styles.screen}>
      <HeadTextV2 style={styles.message}>{message}</HeadTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  message: { width: DeviceWidth / 3, textAlign: 'center' },
});
