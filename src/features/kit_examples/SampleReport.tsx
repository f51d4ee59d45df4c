import { Image, StyleSheet, View } from 'react-native';

import { BodyText, DataText, FootnoteText, HeadlineText } from '../../common/components/text/typography';
import logo from '../../common/img/login_pic_logo.png';
import { ReportsEmpty } from '../../common/img/scenes/ReportsEmpty';
import { Drawing } from '../../platform/views/Drawing';

const values = ['尿糖', '酮体', '蛋白质', '酸碱度', '比重', '维生素C', '肌酐', '尿钙', '水分', '白细胞', '亚硝酸盐', '胆红素'];

/** Something to share that is longer than a screen, with all that a picture of it could lose. */
export const SampleReport = () => (
  <View style={styles.page}>
    <View style={StyleSheet.absoluteFill}>
      <Drawing body={ground} viewBox="0 0 100 10" />
    </View>
    <View style={styles.head}>
      <Image source={logo} style={styles.round} />
      <HeadlineText>今日健康报告</HeadlineText>
    </View>
    <ReportsEmpty />
    {values.map((name, index) => (
      <View key={name} style={styles.row}>
        <View>
          <BodyText>{name}</BodyText>
          <FootnoteText color="gray50">参考范围 0 – {index + 5}</FootnoteText>
        </View>
        <DataText>{(index * 1.37 + 0.42).toFixed(2)}</DataText>
      </View>
    ))}
  </View>
);

const ground = `<linearGradient id="sample-report" gradientUnits="userSpaceOnUse" x2="0" y1="-150" y2="150"><stop stop-color="#c9f0ee"/><stop offset="1" stop-color="#fff"/></linearGradient>
<rect width="100" height="4000" y="-2000" fill="url(#sample-report)"/>`;

const styles = StyleSheet.create({
  page: { width: '100%', padding: 16, borderRadius: 16, overflow: 'hidden', backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 16 },
  round: { width: 44, height: 44, marginRight: 12, borderRadius: 22 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginTop: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: 'white',
    boxShadow: '0 2px 12px rgba(19,60,60,0.08)',
  },
});
