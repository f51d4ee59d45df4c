import { useRef, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Hud } from '../../../common/components/dialogs/Hud';
import { inToast } from '../../../common/components/dialogs/runUnderHud';
import { saveUnderHud } from '../../../common/components/dialogs/saveUnderHud';
import { DeviceHeight } from '../../../common/components/edges/deviceSize';
import { HeadlineTextV2 } from '../../../common/components/text/typography';
import { reasonOf } from '../../../ground/requests';
import { phone } from '../../../platform/phone';
import { FormScrollView } from '../../../platform/views/FormScrollView';
import { BackButton } from './BackButton';
import { BlackButton } from './BlackButton';
import { PAGE_BOTTOM, PAGE_SIDES } from './pageSpace';

interface DetailsPageProps {
  step: 1 | 2;
  isComplete: boolean;
  onBack: () => void;
  /** When it fails or takes too long, the page stays and says so. */
  save: () => Promise<void>;
  onSaved: () => void;
  children: ReactNode;
}

export function DetailsPage({ step, isComplete, onBack, save, onSaved, children }: DetailsPageProps) {
  const { top, bottom } = useSafeAreaInsets();
  // As high as its place was at first, so that nothing moves when the keyboard takes a part of it.
  const minHeight = DeviceHeight - bottom;
  const hud = useRef<Hud>(null);

  async function submit() {
    phone.keyboard.dismiss();
    if (await saveUnderHud(hud, save, inToast(reasonOf))) onSaved();
  }

  return (
    <View style={styles.page}>
      <Hud ref={hud} />
      <FormScrollView style={styles.page} contentContainerStyle={[styles.content, { minHeight, paddingTop: top + 8 }]}>
        <BackButton onPress={onBack} />
        <HeadlineTextV2 style={styles.title}>
          请填写个人信息（{step}/<HeadlineTextV2 color="gray30">2）</HeadlineTextV2>
        </HeadlineTextV2>
        {children}
        <View style={styles.space} />
        <BlackButton title="下一步" disabled={!isComplete} onPress={() => void submit()} />
      </FormScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: PAGE_SIDES, paddingBottom: PAGE_BOTTOM },
  title: { marginTop: 4 },
  space: { flexGrow: 1, minHeight: 32 },
});
