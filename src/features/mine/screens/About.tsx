import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { callNumber } from '../../../common/components/phone/callNumber';
import { SharePanel } from '../../../common/components/sharing/SharePanel';
import { BodyTextV2, HeadTextV2, Title1TextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { CONFIG } from '../../../ground/requests';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { AGREEMENTS } from '../../agreements/agreements';
import { ListRow } from '../components/ListRow';
import { UpdateProgress } from '../components/UpdateProgress';

const ABOUT =
  '澜栖App是一款个性化的健康管理软件。配合澜栖智能尿液检测马桶等家庭监测设备，结合人工智能技术和医学专家的专业健康管理知识，澜栖App可以帮助用户全方位、无负担的防控健康风险，并根据用户的健康情况给出个性化的管理建议。';

const APP_MESSAGE = {
  title: '澜栖-伴你健康生活',
  description: ABOUT,
  thumbImageUrl: CONFIG.app_logo_url,
  webpageUrl: CONFIG.app_download_url,
};

type AboutProps = FromAppContext<'appSpace'> & ScreenProps<'About'>;

/** What the app is, whether it is up to date, and how to reach the people behind it. */
function About({ appSpace: { updateChecker }, navigation }: AboutProps) {
  const hud = useRef<Hud>(null);
  const version = useVersionText();
  const [isSharing, setSharing] = useState(false);
  const [terms, privacy] = AGREEMENTS;

  const onCheckForUpdateFailed = () => hud.current?.show({ title: '检查更新失败', duration: Hud.DURATION_LONG });

  return (
    <View style={styles.screen}>
      <Hud ref={hud} />
      <SafeScrollView style={styles.screen} contentContainerStyle={styles.content}>
        <View style={styles.head}>
          <Icon icon={IconNames.LOGO} size={80} color="main" />
          <Title1TextV2 style={styles.name}>澜栖</Title1TextV2>
          <BodyTextV2 color="gray70">{version}</BodyTextV2>
        </View>
        <HeadTextV2 color="gray70">{ABOUT}</HeadTextV2>
        <View style={styles.rows}>
          <ListRow title="检查更新" onPress={() => void updateChecker.checkForUpdate(onCheckForUpdateFailed)}>
            <UpdateProgress status={updateChecker.status} percent={updateChecker.downloadProgress} />
          </ListRow>
          <ListRow title="用户协议" onPress={() => navigation.navigate('Agreement', terms)} />
          <ListRow title="隐私政策" onPress={() => navigation.navigate('Agreement', privacy)} />
          <ListRow title="推荐“澜栖”" onPress={() => setSharing(true)} />
          <ListRow title="联系我们" isLast onPress={() => void callNumber(CONFIG.customer_service_number)}>
            <BodyTextV2 color="gray70">{CONFIG.customer_service_number}</BodyTextV2>
          </ListRow>
        </View>
      </SafeScrollView>
      {isSharing && (
        <SharePanel
          title="分享澜栖至"
          scenes={[0, 1, 3]}
          shareForm="webpageUrl"
          message={{ ...APP_MESSAGE }}
          onClose={() => setSharing(false)}
        />
      )}
    </View>
  );
}

export default withAppContext(['appSpace'])(About);

/** The installed version, and which script package runs on it. */
function useVersionText() {
  const [label, setLabel] = useState<string | null>(null);
  useEffect(() => {
    phone.scriptUpdates.runningLabel().then(setLabel, (error: unknown) => console.warn(error));
  }, []);
  return phone.deviceInformation.appVersion + (label ? `(${label})` : '');
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingHorizontal: 24, paddingBottom: 32 },
  head: { alignItems: 'center', marginTop: 32, marginBottom: 24 },
  name: { marginTop: 12, marginBottom: 4 },
  rows: { marginTop: 24 },
});
