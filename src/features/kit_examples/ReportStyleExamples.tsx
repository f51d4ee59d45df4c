/*
 * Draws six cards, two for each of three report types, from the styles in `TEST_REPORT_TYPE`. The
 * pair's index decides everything that differs: 0 takes `decorateBgPic`, the large frame and the
 * label '报告', 1 takes `basicBgPic`, the small frame and '检测'.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../common/components/icons/Icon';
import { Title3TextV2 } from '../../common/components/text/typography';
import { Drawing } from '../../platform/views/Drawing';
import { TEST_REPORT_TYPE } from '../urinalysis/testReportTypes';

/**
 * Taken out by name and put together again below, which limits the cards to these three and keeps
 * each name as part of the key, as in 'EcgReport0' and 'EcgReport1'.
 */
const { BasicUrinalysisReport, OfficeHealthReport, EcgReport } = TEST_REPORT_TYPE;

/** The ground of a report's card and of a test's card, for each kind. */
export const ReportStyleExamples = () => (
  <View style={styles.cards}>
    {Object.entries({ BasicUrinalysisReport, OfficeHealthReport, EcgReport }).flatMap(([type, style]) =>
      [style.decorateBgPic, style.basicBgPic].map((picture, index) => (
        <View key={type + index} style={[styles.card, { backgroundColor: style.bgColor }]}>
          <View style={[styles.picture, index ? styles.small : styles.large]}>
            <Drawing {...picture} color="white" />
          </View>
          <Icon icon={style.icon} size={24} color="white" />
          <Title3TextV2 color="white">{index ? '检测' : '报告'}</Title3TextV2>
        </View>
      )),
    )}
  </View>
);

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, width: '100%' },
  card: { width: 164, height: 140, padding: 12, borderRadius: 16, overflow: 'hidden' },
  picture: { position: 'absolute', right: 0, bottom: 0 },
  large: { width: 160, height: 120 },
  small: { width: 80, height: 90 },
});
