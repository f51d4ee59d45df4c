/*
 * Lets a person choose tags under one tab per category and write a remark. The component keeps the
 * chosen ids and the remark in its own state, and after each change it turns both into document
 * tags with `tagsOf` and passes the whole list to `onChange`. Saving is up to the caller.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TabsControl } from '../../common/components/controls/TabsControl';
import { HeadTextV2 } from '../../common/components/text/typography';
import { UnScaleTextInput } from '../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import type { HealthTagTerms } from '../ontology/HealthTagTerms';
import type { ResultTag } from '../result_data/ResultDataDocument';
import { tagsOf } from './tagsOf';
import { TagsView } from './TagsView';

interface HealthTagsPickerProps extends FromAppContext<'healthDataManager'> {
  /** Where the choice begins. */
  healthTagsSelected?: readonly string[];
  /**
   * When one is given, the box shows no hint, even after the text has been cleared.
   */
  remark?: string | null;
  /** Gets the whole choice, in the form in which a document holds it. */
  onChange: (tags: ResultTag[]) => void;
  commentHeight?: number;
}

/**
 * The keys are compared with the `categoryId` of the terms, and the values are the labels of the
 * tabs.
 */
const TABS = {
  food: '饮食',
  sport: '运动',
  sleep: '睡眠',
  medicine: '用药',
  life: '生活',
  mood: '心情',
  symptom: '症状',
  other: '其他',
};
/**
 * Has the same order as the labels, so the index of a tab finds its category: tab 1 is `sport`.
 */
const categories = Object.keys(TABS);

/** What mattered when something was measured: tags by kind, and a remark. For screens behind `ensureManager`. */
export const HealthTagsPicker = withAppContext(['healthDataManager'])(function HealthTagsPicker({
  healthDataManager,
  healthTagsSelected = [],
  remark: givenRemark,
  onChange,
  commentHeight = 72,
}: HealthTagsPickerProps) {
  const { colors, fonts } = useTheme();
  const [tab, setTab] = useState(0);
  // The props only set the starting point. Later changes to them do not reach a picker that is
  // already mounted.
  const [ids, setIds] = useState(healthTagsSelected);
  const [remark, setRemark] = useState(givenRemark ?? '');
  const terms = healthDataManager.healthTagTerms!;

  // Adds the tag, or removes it if it was chosen. The terms are told only of an addition. `chosen`
  // goes to `onChange` directly, because `ids` keeps its old value until the next render.
  function choose(id: string) {
    const isSelected = ids.includes(id);
    const chosen = isSelected ? ids.filter((other) => other !== id) : [...ids, id];
    if (!isSelected) terms.onTermsSelected(id);
    setIds(chosen);
    onChange(tagsOf(terms, chosen, remark));
  }

  // Uses `text` for the same reason: `remark` is still the previous one here.
  function write(text: string) {
    setRemark(text);
    onChange(tagsOf(terms, ids, text));
  }

  return (
    <View>
      <TabsControl tabs={Object.values(TABS)} selectedIndex={tab} tintColor="#FABF5A" onIndexChange={setTab} />
      <TagsView
        data={[...terms.terms.values()].filter(({ categoryId }) => categoryId === categories[tab])}
        selectedTagIds={ids}
        onChoice={choose}
      />
      <View style={styles.remark}>
        <HeadTextV2>备注</HeadTextV2>
        <UnScaleTextInput
          accessibilityLabel="备注"
          multiline
          value={remark}
          placeholder={givenRemark ? undefined : hintFor(terms, ids)}
          style={[fonts.headV2, styles.box, { height: commentHeight, backgroundColor: colors.lightGray }]}
          onChangeText={write}
        />
      </View>
    </View>
  );
});

/** Asks what happened, and what is worth noting about each chosen tag. */
function hintFor(terms: HealthTagTerms, ids: readonly string[]) {
  // Adds the extra information of each chosen tag once. A tag that is unknown or has none gives an
  // empty string, which any text includes, so the hint stays as it is. Two tags with the same
  // information add it a single time.
  return ids.reduce((hint, id) => {
    const more = terms.getTerm(id)?.additionalInfo ?? '';
    return hint.includes(more) ? hint : `${hint}  ${more}`;
  }, '今天发生了什么?......');
}

const styles = StyleSheet.create({
  remark: { padding: 24, gap: 8 },
  box: { padding: 12, borderRadius: 12, textAlignVertical: 'top' },
});
