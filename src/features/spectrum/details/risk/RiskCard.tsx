/*
 * Puts together the card of one risk: the head with its state, the advice, the tests it is judged
 * by and the buttons. The risk arrives complete, and nothing is loaded or changed here. The level
 * colours both head and state, and the id lets the head offer the chip for following. Explaining
 * the risk is left to the caller through onExplain, while RiskActions navigates by itself.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { TearLine } from '../../../../common/components/TearLine';
import { BodyTextV2, Footnote1TextV2, HeadlineTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { Navigation } from '../../../../navigation/routeTypes';
import { colorsOfLevel } from '../../levels';
import { DetailCard } from '../DetailCard';
import { DetailHead } from '../DetailHead';
import type { Risk } from './risk';
import { RiskActions } from './RiskActions';

interface RiskCardProps {
  navigation: Navigation;
  risk: Risk;
  onExplain: () => void;
}

/** How a risk stands, and what to do about it. */
export function RiskCard({ navigation, risk, onExplain }: RiskCardProps) {
  const { bigText } = useTheme();
  // Advice may be empty, and a centred placeholder then takes its place. Without providers the box
  // about the tests is left out, as its sentence would name none. Otherwise each name is cut to
  // its first two characters and joined by a slash, so "ABCD" and "EFGH" read "AB/EF".
  const { id, name, state, level, advice, providers } = risk;
  return (
    <DetailCard>
      <DetailHead icon={IconNames.RISK_DETAIL} {...{ level, name, id }}>
        <HeadlineTextV2 color={colorsOfLevel(level).mainColor}>{state}</HeadlineTextV2>
        <Button style={styles.explain} onPress={onExplain}>
          <Icon icon={IconNames.INFO} size={bigText ? 16 : 14} color="gray70" />
          <Footnote1TextV2 color="gray70" numberOfLines={2} style={styles.text}>
            不了解此风险？点击查看更多信息
          </Footnote1TextV2>
        </Button>
      </DetailHead>
      <Title3TextV2 accessibilityRole="header">健康建议</Title3TextV2>
      <BodyTextV2 color="gray70" style={!advice && styles.none}>
        {advice || '暂无健康建议'}
      </BodyTextV2>
      <View style={styles.tear}>
        <TearLine />
      </View>
      {providers.length > 0 && (
        <View style={styles.tests}>
          <Icon icon={IconNames.TIPS} size={16} color="gray70" />
          <Footnote1TextV2 color="gray70" style={styles.text}>
            {`风险需要进行 ${providers.map(({ name }) => name.slice(0, 2)).join('/')}尿检 得出评估结果`}
          </Footnote1TextV2>
        </View>
      )}
      <RiskActions navigation={navigation} risk={risk} />
    </DetailCard>
  );
}

/**
 * The margin of -16 on the tear line undoes the card's padding, so the line runs from edge to
 * edge.
 */
const styles = StyleSheet.create({
  explain: { flexDirection: 'row', alignSelf: 'flex-start', gap: 6, minHeight: 44 },
  text: { flexShrink: 1 },
  none: { textAlign: 'center' },
  tear: { marginHorizontal: -16 },
  tests: { flexDirection: 'row', gap: 6, padding: 12, borderRadius: 8, backgroundColor: '#fafafa' },
});
