import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { show } from '../../../common/components/dialogs/toast';
import { Icon } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId, anyRecord, text } from '../../../ground/readers';
import { CONFIG } from '../../../ground/requests';
import { obeyPage, readPageMessage } from '../../../navigation/obeyPage';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import { authorisationPage, profilesIn } from '../dna/partner';

type Props = FromAppContext<'headLineManager'> & ScreenProps<'HealthDnaList'>;

/** The reports that the partner has for the person, who first signs in there if need be. */
const HealthDnaList = withAppContext(['headLineManager'])(function HealthDnaList({ headLineManager, navigation }: Props) {
  const { colors } = useTheme();
  const [accessToken, setAccessToken] = useState(true);
  const [reports, setReports] = useState<ReturnType<typeof profilesIn>>([]);

  async function loadReports() {
    const answer = await headLineManager.getReports();
    setReports(profilesIn(answer));
    setAccessToken(true);
  }

  useEffect(() => {
    void headLineManager.getValidateGenviaLogin().then((answer) => {
      const { access_token_vaild: isValid } = anyRecord(answer);
      if (isValid === true) return loadReports();
      // Without an answer nobody knows whether the person has to sign in.
      if (answer) setAccessToken(false);
    });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once, on opening
  }, []);

  async function signIn(code?: string) {
    if (!code) return;
    await headLineManager.putValidateGenviaLogin(code);
    await loadReports();
  }

  const onMessage = (message: string) => obeyPage(readPageMessage(message), { sendCode: ({ code }) => signIn(text(code)) });

  async function onPress(profileId: string) {
    const token = anyId(anyRecord(await headLineManager.getProvisionalToken(profileId)).code);
    if (!navigation.isFocused()) return;
    if (token) navigation.navigate('HealthDnaDetail', { profileId, token });
    else show('暂时无法打开报告，请稍后重试');
  }

  if (!accessToken) {
    return <WebScreen keepsNothing url={authorisationPage()} hears={CONFIG.api_endpoint} onMessage={onMessage} />;
  }
  return (
    <SafeScrollView style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      {reports.map(({ id, name }) => (
        <Button key={id} style={styles.row} onPress={() => void onPress(id)}>
          <HeadTextV2 style={styles.name}>{name}</HeadTextV2>
          <Icon icon="FORWARD" size={24} color="gray35" />
        </Button>
      ))}
    </SafeScrollView>
  );
});

export default HealthDnaList;

const styles = StyleSheet.create({
  content: { gap: 8, padding: 16 },
  row: {
    flexDirection: 'row',
    gap: 8,
    minHeight: 72,
    paddingVertical: 12,
    paddingHorizontal: 16,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  name: { flex: 1 },
});
