import { StyleSheet, View } from 'react-native';

import { DropFriend } from '../../../common/img/scenes/DropFriend';
import type { Navigation } from '../../../navigation/routeTypes';
import { DefaultEntryComponentFactory, DefaultSectionComponentFactory } from '../shared/notes/componentFactories';
import { DefaultResourceFactory } from '../shared/notes/DefaultResourceFactory';
import type { SectionProps } from '../shared/notes/noteTypes';
import { FIGURE_GAP, SingleValueItemEntry } from './SingleValueItemEntry';

const HeaderSection = ({ children }: SectionProps) => <View style={styles.header}>{children}</View>;

const PlanSection = ({ children }: SectionProps) => (
  <View style={styles.plan}>
    <View style={styles.picture}>
      <DropFriend />
    </View>
    <View style={styles.figures}>{children}</View>
  </View>
);

const ProcedureSection = ({ children }: SectionProps) => <View style={styles.procedure}>{children}</View>;

export const sectionFactory = new DefaultSectionComponentFactory({
  '*.header': HeaderSection,
  '*.plan': PlanSection,
  '*.procedure': ProcedureSection,
});

export const entryFactory = new DefaultEntryComponentFactory({ '*.*.SingleValueItemEntry': SingleValueItemEntry });

/** What the buttons of the week do, by the server's names. */
export const resourceFactoryOf = (navigation: Navigation) =>
  new DefaultResourceFactory({
    action: {
      goto_urine_list: () => navigation.navigate('ToiletUrinalysisDetail', { tab: 'records' }),
      start_urine: () => navigation.navigate('ToiletUrinalysisTrigger'),
    },
  });

const styles = StyleSheet.create({
  header: { marginTop: 12, marginBottom: 20, paddingHorizontal: 20 },
  plan: { minHeight: 86, paddingLeft: 20, paddingRight: 80 },
  // Cuts off the divider of a figure that begins a line.
  figures: { flexDirection: 'row', flexWrap: 'wrap', columnGap: FIGURE_GAP, rowGap: 14, overflow: 'hidden' },
  picture: { position: 'absolute', right: 12, bottom: 0, width: 86, height: 86 },
  procedure: { flexGrow: 1, padding: 16, borderTopLeftRadius: 24, borderTopRightRadius: 24, backgroundColor: 'white' },
});
