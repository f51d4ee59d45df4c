import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { bodyHint } from '../../../health_data/readings/rangeHint';
import { NetworkError } from '../../../platform/http';
import type { HealthInfo } from '../../mine/HealthInfo';
import { addRisk, CONDITIONS, NO_CONDITION } from '../conditions';
import type { WizardPageProps } from '../wizardPages';
import { AnswerInput } from './AnswerInput';
import { DetailsPage } from './DetailsPage';
import { DonePage } from './DonePage';
import { Question } from './Question';

/** The person's body, and what they know to be wrong with it. */
export function SecondDetailsPage({ data, profile, userInfo, bigText, goBack, goNext, updateData }: WizardPageProps) {
  const [height, setHeight] = useState(data.height);
  const [weight, setWeight] = useState(data.weight);
  const [risks, setRisks] = useState(data.risks);
  const heightHint = bodyHint('height', height);
  const weightHint = bodyHint('weight', weight);
  const isComplete = Boolean(height && weight && risks.length) && !heightHint && !weightHint;

  async function save() {
    await addConditions(userInfo, risks);
    await profile.updateProperty('weight', weight);
    await profile.updateProperty('height', height);
  }

  function goOn() {
    updateData({ height, weight, risks });
    goNext(DonePage);
  }

  return (
    <DetailsPage step={2} isComplete={isComplete} onBack={goBack} save={save} onSaved={goOn}>
      <AnswerInput
        label="您的身高是"
        placeholder="请输入您的身高  cm"
        unit="cm"
        hint={heightHint}
        bigText={bigText}
        {...measure(height, setHeight)}
      />
      <AnswerInput
        label="您的体重是"
        placeholder="请输入您的体重  kg"
        unit="kg"
        hint={weightHint}
        bigText={bigText}
        {...measure(weight, setWeight)}
      />
      <Question label="您是否有以下症状">
        <View style={styles.conditions}>
          {CONDITIONS.map(({ name, id }) => (
            <Condition key={id} name={name} chosen={risks.includes(id)} onPress={() => setRisks(addRisk(risks, id))} />
          ))}
        </View>
      </Question>
    </DetailsPage>
  );
}

/** Puts into the archive what is not there yet, one after the other. */
async function addConditions(userInfo: HealthInfo, ids: string[]) {
  for (const id of ids) {
    const condition = CONDITIONS.find((offered) => offered.id === id);
    // What has no chip came from the archive.
    if (!condition || id === NO_CONDITION) continue;
    // Without a line at the start it is not there yet, and nothing else would ask for it again.
    if (!userInfo.loaded) await userInfo.load();
    if (!userInfo.loaded) throw new NetworkError();
    if (userInfo.diseases.some(({ term_ref }) => term_ref === id)) continue;
    await userInfo.addDisease({ term_ref: id, value: condition.name });
  }
}

const measure = (value: string, onChangeText: (value: string) => void) => ({
  value,
  isNumber: true,
  decimals: 1,
  limit: 1000,
  maxLength: 5,
  inputMode: 'decimal' as const,
  onChangeText,
});

function Condition({ name, chosen, onPress }: { name: string; chosen: boolean; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button
      accessibilityRole="checkbox"
      aria-checked={chosen}
      style={[styles.condition, chosen ? styles.chosen : { borderColor: colors.lineGray }]}
      onPress={onPress}
    >
      <HeadTextV2 color={chosen ? 'white' : 'gray'}>{name}</HeadTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  conditions: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 12 },
  condition: { flexBasis: '40%', flexGrow: 1, minHeight: 48, borderWidth: 1, borderRadius: 24 },
  chosen: { borderColor: 'black', backgroundColor: 'black' },
});
