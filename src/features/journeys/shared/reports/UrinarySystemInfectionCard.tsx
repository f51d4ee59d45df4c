/*
 * Shows either a large count of days with an info button, or a plain headline when that count is 0
 * or missing. The picture in the corner depends on urine_test alone, not on the count. Pressing
 * the info button sets isExplained, which opens the notice with the explanation from the report;
 * closing the notice resets it.
 */
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { NoticeModal } from '../../../../common/components/dialogs/NoticeModal';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2, LargeDataText, Title2TextV2 } from '../../../../common/components/text/typography';
import { moved } from '../../../../common/img/moved';
import { Drawing } from '../../../../platform/views/Drawing';
import { Headline } from './Headline';
import type { ReportProps } from './JourneyCard';

/**
 * The outer disc spans 2 to 122 in both directions, but the drawing's viewBox ends at 109, so the
 * right and lower edges are cut off and the discs seem to run out of the card's corner.
 */
const rings = (color: string) =>
  `<g fill="${color}"><circle cx="62" cy="62" r="60" fill-opacity=".08"/><circle cx="62" cy="62" r="42" fill-opacity=".1"/></g>`;
/**
 * Both variants are joined once when the module loads. The discs come first in the string, so that
 * the droplet or the test tube is painted on top of them.
 */
const pictures = {
  tested: rings('#00dcca') + moved(34, 32, 1.8, droplet.body) + moved(74, 22, 0.8, sparkles.body),
  untested: `${rings('#fff')}<g opacity=".55">${moved(34, 34, 1.7, testTube.body)}</g>`,
};

/** For how many days the values have been getting better. */
export function UrinarySystemInfectionCard({ report }: ReportProps) {
  const { urine_test, upward_days_num, subtitle, subtext, explain_title, explain } = report;
  // Kept here and not in the report, so the notice is closed whenever the card is mounted anew.
  const [isExplained, setExplained] = useState(false);
  return (
    <>
      <View style={styles.picture}>
        <Drawing viewBox="0 0 109 109" body={urine_test ? pictures.tested : pictures.untested} />
      </View>
      <View style={styles.content}>
        {upward_days_num ? (
          <>
            <View style={styles.days}>
              <LargeDataText color="white" style={styles.number}>
                {upward_days_num}
              </LargeDataText>
              <Button accessibilityLabel="说明" hitSlop={10} onPress={() => setExplained(true)}>
                <Icon icon={IconNames.INFO} size={14} color="white30" />
              </Button>
            </View>
            <BodyTextV2 color="white30">{subtext}</BodyTextV2>
          </>
        ) : (
          <Headline title={subtitle} text={subtext} />
        )}
      </View>
      <NoticeModal isVisible={isExplained} footText="我知道了" componentStyle={styles.box} onClose={() => setExplained(false)}>
        <View style={styles.explanation}>
          <Title2TextV2 accessibilityRole="header">{explain_title}</Title2TextV2>
          <HeadTextV2 color="gray70">{explain}</HeadTextV2>
        </View>
      </NoticeModal>
    </>
  );
}

/**
 * The picture is placed against the card of JourneyCard, because this component returns a fragment
 * and no view of its own. It ignores that card's padding of 16, while the text keeps it: 16 + 100
 * leaves the text 116 from the right edge, 7 clear of the 109 wide picture. Change these widths
 * together.
 */
const styles = StyleSheet.create({
  picture: { position: 'absolute', right: 0, bottom: 0, width: 109, height: 109 },
  content: { flex: 1, justifyContent: 'center', gap: 4, paddingRight: 100 },
  days: { flexDirection: 'row', alignItems: 'flex-start' },
  number: { height: 48, fontSize: 48, fontWeight: '600', lineHeight: 48 },
  box: { backgroundColor: 'white' },
  explanation: { gap: 12, padding: 24 },
});
