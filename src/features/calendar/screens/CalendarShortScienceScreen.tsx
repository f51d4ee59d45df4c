/*
 * Shows an article as a web page and counts reading it as the action. The article is looked up by
 * the record id in the term's descriptor, and the guard around page and button follows the state
 * of that load and can start it again. The button sends the check-in while the action is unread,
 * and leaves the screen after that.
 */
import { StyleSheet, View } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import { CONFIG } from '../../../ground/requests';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import { WebScreen } from '../../../navigation/WebScreen';
import { checkIn } from '../checkIn';
import { ActionBar, ControlButton } from '../frame/ActionFrame';
import { actionScreen, type ActionScreenProps } from '../frame/actionScreen';
import { useActionHeader } from '../frame/useActionHeader';
import { useActionVisit } from '../frame/useActionVisit';
import { ShortScienceBackground } from '../shared/looks/ShortScienceBackground';

/** An article that people read as an action. */
function CalendarShortScienceScreen(props: ActionScreenProps) {
  const { action, term, calendarActions } = props;
  const { colors } = useTheme();
  const visit = useActionVisit(props);
  useActionHeader(props, visit);
  const descriptor = term.actions?.actionInfo;
  // An empty answer becomes an error, so that it does not pass for a loaded article and open the
  // page with an empty id. A descriptor without a record id asks with an empty string.
  const article = useLoadable(async () => {
    const found = await calendarActions.queryById(descriptor?.content?.record_id ?? '');
    if (!found) throw new Error('The article did not come');
    return found;
  });

  const read = () => visit.changeInPassing('打卡', () => checkIn(calendarActions, action, descriptor));
  // Read counts as soon as the visit lists the check-in, without waiting for a new `action.state`.
  const isUnread = action.state === 'active' && !visit.done.includes('打卡');
  // Encoded because it becomes part of a query: an id like a&b goes out as a%26b and can't start a
  // parameter of its own.
  const id = encodeURIComponent(article.value?.id ?? '');
  return (
    <View style={[styles.screen, { backgroundColor: colors.lightGray }]}>
      <Hud ref={visit.hud} />
      <LoadGuard state={article.state} onRetry={() => article.load()}>
        <View style={styles.page}>
          <WebScreen url={`${CONFIG.api_endpoint}/sites/article?articleId=${id}&app=kyv_app`} ground={colors.lightGray} />
        </View>
        <ShortScienceBackground type={action.type} />
        <ActionBar {...props} visit={visit}>
          <ControlButton
            type={action.type}
            title={isUnread ? '阅读' : '返回'}
            onPress={isUnread ? () => void read() : visit.leave}
          />
        </ActionBar>
      </LoadGuard>
    </View>
  );
}

export default actionScreen(CalendarShortScienceScreen);

const styles = StyleSheet.create({ screen: { flex: 1 }, page: { flex: 1, paddingTop: HEADER_HEIGHT } });
