import { useNavigation } from '@react-navigation/native';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/Icon';
import { IconDisc } from '../../../common/components/IconDisc';
import { useTheme } from '../../../common/components/theme';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import type { Navigation } from '../../../navigation/routeTypes';
import type { ActionTerm } from '../../calendar/ActionTerm';
import { JOURNEY_ACTION_SETTINGS } from '../../journeys/journeyActions';
import { EmptyBox } from '../../spectrum/shared/EmptyBox';
import { PanelHeading } from '../shared/PanelHeading';

/** Something to read, which stands in no list of things to do. */
const SHORT_READ = '科普小知识';

/** What the person has planned for today and not done yet. */
export const TodayTodoPanel = withAppContext(['calendarActions'])(function TodayTodoPanel({
  calendarActions: { days, actionTerms },
}: FromAppContext<'calendarActions'>) {
  const navigation = useNavigation<Navigation>();
  const openCalendar = () => navigation.navigate('AppTab#Calendar');

  const actions = days.find(({ date }) => date === clock.today)?.actions.filter(({ state }) => state === 'active') ?? [];
  const terms = [...new Set(actions.map(({ type }) => type))]
    .flatMap((type) => actionTerms?.[type] ?? [])
    .filter(({ subtitle }) => subtitle !== SHORT_READ);
  return (
    <View>
      <PanelHeading title="今日待办" onMore={openCalendar} />
      <View style={styles.actions}>
        {terms.map((term) => (
          <ActionRow key={term.id} term={term} onPress={openCalendar} />
        ))}
        {!(terms.length || (actions.length && !actionTerms)) && <EmptyBox text="暂无今日待办" />}
      </View>
    </View>
  );
});

function ActionRow({ term, onPress }: { term: ActionTerm; onPress: () => void }) {
  const { colors } = useTheme();
  const { actionIcon } = JOURNEY_ACTION_SETTINGS[term.id] ?? JOURNEY_ACTION_SETTINGS.calendarDefault!;
  return (
    <Button style={[styles.action, { backgroundColor: colors.white10 }]} onPress={onPress}>
      <IconDisc icon={actionIcon} size={50} iconSize={25} color="green" ground="rgba(0,220,202,0.1)" />
      <View style={styles.texts}>
        <Title3TextV2 color="white" numberOfLines={1}>
          {term.title}
        </Title3TextV2>
        <BodyTextV2 color="white50" numberOfLines={1}>
          {term.subtitle}
        </BodyTextV2>
      </View>
      <Icon icon={IconNames.FORWARD} size={16} color="white50" />
    </Button>
  );
}

const styles = StyleSheet.create({
  actions: { gap: 12 },
  action: { flexDirection: 'row', gap: 12, minHeight: 94, padding: 16, borderRadius: 12 },
  texts: { flex: 1 },
});
