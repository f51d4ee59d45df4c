import { StyleSheet, View } from 'react-native';

import { Icon, IconNames, type IconName } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import type { WizardPageProps } from '../wizardPages';
import { BlackButton } from './BlackButton';
import { CoverPage } from './CoverPage';
import { FirstDetailsPage } from './FirstDetailsPage';

const PURPOSES = [
  { icon: IconNames.HEALTH_RISK, text: '提供更完善的健康检测功能' },
  { icon: IconNames.HEALTH_DATA, text: '提供更为精准的健康评估结果' },
  { icon: IconNames.HEALTH_CHASE, text: '提供更加个性的健康状态追踪' },
  { icon: IconNames.HEALTH_REPORT, text: '提供全面的个人健康状况报告' },
];

/** Says why the questions are asked. Going back from here is signing out. */
export const WelcomePage = ({ userSpace, goNext }: WizardPageProps) => (
  <CoverPage
    title="欢迎进入澜栖世界"
    onBack={() => void userSpace.exit()}
    footer={<BlackButton title="下一步" onPress={() => goNext(FirstDetailsPage)} />}
  >
    <HeadTextV2 style={styles.text}>
      我们需要您填写基础的个人信息和健康信息，包括您的性别，生日，体重，身高等相关信息，它们将用于：
    </HeadTextV2>
    {PURPOSES.map((purpose) => (
      <Purpose key={purpose.text} {...purpose} />
    ))}
    <BodyTextV2 color="gray50" style={styles.note}>
      我们对这些信息将提供严苛的保密，仅作为您个人的健康服务之用。
    </BodyTextV2>
  </CoverPage>
);

const Purpose = ({ icon, text }: { icon: IconName; text: string }) => (
  <View style={styles.purpose}>
    <View style={styles.icon}>
      <Icon icon={icon} size={18} color="main" />
    </View>
    <BodyTextV2 style={styles.purposeText}>{text}</BodyTextV2>
  </View>
);

const styles = StyleSheet.create({
  text: { marginTop: 20, marginBottom: 12 },
  purpose: { flexDirection: 'row', alignItems: 'center', paddingVertical: 8 },
  icon: {
    width: 36,
    height: 36,
    marginRight: 12,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#36C3BF1A',
  },
  purposeText: { flex: 1 },
  note: { marginTop: 'auto', paddingTop: 16 },
});
