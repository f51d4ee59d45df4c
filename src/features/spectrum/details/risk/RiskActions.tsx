/*
 * Offers the next steps for a risk as one or two outlined buttons. The test can be started in any
 * case, while the expert needs both a state and canConsult from conversationManager. That button
 * opens a conversation under the manager's consultId.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import type { Risk } from './risk';

interface RiskActionsProps {
  navigation: Navigation;
  risk: Risk;
}

/** A test tells more of a risk, and so do the experts. */
export const RiskActions = withAppContext(['conversationManager'])(function RiskActions({
  conversationManager: { canConsult, consultId },
  navigation,
  risk: { state, level },
}: RiskActionsProps & FromAppContext<'conversationManager'>) {
  // Used only when there is a state. Without one the button says that a urine test brings the
  // assessment, whatever the level is.
  const again = level === 'unknown' ? '开始检测' : '再次检测';
  return (
    <View style={styles.row}>
      <Action title={state ? again : '尿液检测获取评估'} onPress={() => navigation.navigate('HealthTest')} />
      {state && canConsult && (
        <Action title="咨询专家" onPress={() => navigation.navigate('NewConversation', { convId: consultId })} />
      )}
    </View>
  );
});

/**
 * The border takes its colour from the theme, so it is set here and not in the styles.
 */
function Action({ title, onPress }: { title: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.action, { borderColor: colors.gray }]} onPress={onPress}>
      <Title3TextV2>{title}</Title3TextV2>
    </Button>
  );
}

/**
 * Both buttons grow to share the row, and a single one fills it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  action: { flexGrow: 1, minHeight: 48, paddingHorizontal: 12, borderWidth: 1, borderRadius: 24 },
});
