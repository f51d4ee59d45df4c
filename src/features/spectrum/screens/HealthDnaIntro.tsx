import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon } from '../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { HeadlineTextV2, HeadTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { DnaStrand } from '../../../common/img/scenes/DnaStrand';
import type { ScreenProps } from '../../../navigation/routeTypes';

const QUESTIONS = [
  {
    title: '您将看到什么？',
    answer:
      '点击查看基因报告后，登陆您对应的第三方账户，您将可以查看到由第三方服务商所提供的DNA检测报告，从而查看到您的基因信息详情。',
  },
  {
    title: '为什么需要DNA检测报告？',
    answer: 'DNA检测能有效进行基因缺陷类相关疾病的筛选，配合检测的相关数据指标，能为您提供更加准确的健康状态预测。',
  },
];

/** Says what people will see, before it leads them to the partner that has tested their genes. */
const HealthDnaIntro = ({ navigation }: ScreenProps<'HealthDnaIntro'>) => (
  <SafeScrollView style={styles.screen}>
    <View style={styles.picture}>
      <DnaStrand />
    </View>
    <HeadlineTextV2 accessibilityRole="header" style={styles.title}>
      {'即将跳转至\n基因报告'}
    </HeadlineTextV2>
    {QUESTIONS.map(({ title, answer }) => (
      <View key={title} style={styles.question}>
        <View style={styles.heading}>
          <Icon icon="DOT" size={12} />
          <Title3TextV2 style={styles.text}>{title}</Title3TextV2>
        </View>
        <HeadTextV2 color="gray70">{answer}</HeadTextV2>
      </View>
    ))}
    <Button style={styles.button} onPress={() => navigation.navigate('HealthDnaList')}>
      <Title3TextV2>查看基因报告</Title3TextV2>
    </Button>
  </SafeScrollView>
);

export default HealthDnaIntro;

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  picture: { position: 'absolute', top: 0, left: 0, right: 0 },
  // The strand shows between it and the questions.
  title: { alignSelf: 'center', width: 220, marginTop: 24, marginBottom: 90, textAlign: 'center' },
  question: { gap: 8, marginTop: 24, marginHorizontal: 24 },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
  button: { minHeight: 48, marginVertical: 60, marginHorizontal: 24, borderWidth: 2, borderColor: '#171717', borderRadius: 24 },
});
