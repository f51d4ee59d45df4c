import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { UserSpace } from '../../app/UserSpace';
import { AutoHideKeyboard } from '../../common/components/phone/AutoHideKeyboard';
import { DeviceBack } from '../../common/components/phone/DeviceBack';
import { DeviceBackExit } from '../../common/components/phone/DeviceBackExit';
import { Motion, MovingView } from '../../platform/views/Motion';
import type { HealthInfo } from '../mine/HealthInfo';
import type { UserProfileModel } from '../mine/UserProfileModel';
import { WelcomePage } from './pages/WelcomePage';
import { dataOf, type WizardPage } from './wizardPages';

const FADE_MS = 100;

interface RegistrationWizardProps {
  profile: UserProfileModel;
  userSpace: UserSpace;
  userInfo: HealthInfo;
  bigText: boolean;
  /** Opens the search for toilets. */
  register: () => void;
  onClose: () => void;
}

/** Asks a new account the first questions. Each page is saved as soon as it is confirmed. */
function RegistrationWizard({ onClose, ...given }: RegistrationWizardProps) {
  const [pages, setPages] = useState<WizardPage[]>([WelcomePage]);
  const [data, setData] = useState(() => dataOf(given.profile, given.userInfo));
  const [motion] = useState(() => new Motion({}));
  const cutting = useRef(false);
  const Page = pages.at(-1)!;

  async function cutTo(next: WizardPage[]) {
    if (cutting.current) return; // a second tap on the same button
    cutting.current = true;
    await motion.glideTo({ opacity: 0 }, FADE_MS);
    setPages(next);
    cutting.current = false;
    await motion.glideTo({ opacity: 1 }, FADE_MS);
  }

  function goBack() {
    if (pages.length > 1) void cutTo(pages.slice(0, -1));
    else onClose();
  }

  return (
    <View style={styles.screen}>
      {pages.length > 1 ? <DeviceBack onPress={goBack} /> : <DeviceBackExit />}
      <MovingView motion={motion} style={styles.page}>
        <Page
          key={pages.length}
          {...given}
          data={data}
          goNext={(page) => void cutTo([...pages, page])}
          goBack={goBack}
          updateData={(fields) => setData((current) => ({ ...current, ...fields }))}
          dismiss={onClose}
        />
      </MovingView>
    </View>
  );
}

export default AutoHideKeyboard(RegistrationWizard);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  page: { flex: 1 },
});
