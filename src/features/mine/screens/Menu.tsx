/*
 * Builds the menu from the entry tables in menuEntries: the card entries stand side by side as
 * large buttons, and the groups follow as blocks of rows. The same context object goes to each
 * entry twice, first to decide whether it is shown and then to its action on a tap. Entries are
 * keyed by their label, so labels must differ within one list.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { Accounts } from '../menu/Accounts';
import { cardEntries, entryGroups, type MenuContext, type MenuEntry } from '../menu/menuEntries';
import { NewReportHint } from '../menu/NewReportHint';

/**
 * Menu takes healthDataManager out for itself and passes the remaining props on as the context of
 * the entries.
 */
type MenuProps = MenuContext & FromAppContext<'healthDataManager'>;

/** The way to everything personal in the app. */
function Menu({ healthDataManager, ...context }: MenuProps) {
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  // The status is checked first, so the model is not asked for until the manager runs. Until then
  // this is false, and the hint below the cards is left out.
  const reports = healthDataManager.status === 'running' && healthDataManager.getPannelModel('toilet_urinalysis_report');
  // An entry without isShown is always kept. The others are asked again at every render, with the
  // current context.
  const shown = (entries: readonly MenuEntry[]) => entries.filter(({ isShown }) => !isShown || isShown(context));

  return (
    <ScrollView style={{ backgroundColor: colors.dark }} contentContainerStyle={[styles.content, { paddingTop: top + 24 }]}>
      <Accounts navigation={context.navigation} />
      <View style={styles.group}>
        <View style={styles.card}>
          {shown(cardEntries).map(({ label, icon, go }) => (
            <Button key={label} style={styles.large} onPress={() => go(context)}>
              {icon && <Icon icon={icon} size={32} color="main" />}
              <BodyTextV2 color="white">{label}</BodyTextV2>
            </Button>
          ))}
        </View>
        {reports && <NewReportHint model={reports} navigation={context.navigation} />}
      </View>
      {entryGroups.map((entries, index) => (
        <View key={index} style={styles.group}>
          {shown(entries).map(({ label, icon, go }) => (
            <Button key={label} style={styles.row} onPress={() => go(context)}>
              <View style={styles.icon}>{icon && <Icon icon={icon} size={22} color="white75" />}</View>
              <HeadTextV2 color="white" style={styles.label}>
                {label}
              </HeadTextV2>
              <Icon icon={IconNames.FORWARD} size={18} color="white30" />
            </Button>
          ))}
        </View>
      ))}
    </ScrollView>
  );
}

/**
 * Menu itself reads neither userProfile nor journeyManager. They reach the entries through the
 * rest object, so they have to stay in this list.
 */
export default withAppContext(['userProfile', 'journeyManager', 'healthDataManager'])(Menu);

/**
 * The fixed width of the icon box keeps the labels of a group aligned, even where an entry has no
 * icon.
 */
const styles = StyleSheet.create({
  content: { gap: 16, paddingHorizontal: 16, paddingBottom: 24 },
  group: { backgroundColor: '#262727', borderRadius: 16, overflow: 'hidden' },
  card: { flexDirection: 'row', paddingVertical: 8 },
  large: { flex: 1, gap: 8, paddingVertical: 12 },
  row: { flexDirection: 'row', minHeight: 56, paddingHorizontal: 16, paddingVertical: 8 },
  icon: { width: 34 },
  label: { flex: 1 },
});
