import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { DatePicker } from '../../../common/components/dates/DatePicker';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyText, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { phone } from '../../../platform/phone';
import type { WizardPageProps } from '../wizardPages';
import { AnswerInput } from './AnswerInput';
import { DetailsPage } from './DetailsPage';
import { Question } from './Question';
import { SecondDetailsPage } from './SecondDetailsPage';

const SEXES = [
  { value: 'M', label: '男' },
  { value: 'F', label: '女' },
];

const withoutSpace = (text: string) => text.replace(/\s/g, '');

/** Who the person is. */
export function FirstDetailsPage({ data, profile, bigText, goBack, goNext, updateData }: WizardPageProps) {
  const [name, setName] = useState(data.name);
  const [sex, setSex] = useState(data.sex);
  const [birthday, setBirthday] = useState(data.birthday);

  // On a phone the field can still have the focus, and with it its spaces.
  const nickname = withoutSpace(name);

  async function save() {
    await profile.updateProperty('name', nickname);
    await profile.updateProperty('gender', sex);
    await profile.updateProperty('birthDate', birthday);
  }

  function goOn() {
    updateData({ name: nickname, sex, birthday });
    goNext(SecondDetailsPage);
  }

  return (
    <DetailsPage step={1} isComplete={Boolean(nickname && sex && birthday)} onBack={goBack} save={save} onSaved={goOn}>
      <AnswerInput
        label="您的昵称是"
        placeholder="请输入您的昵称"
        bigText={bigText}
        value={name}
        onChangeText={setName}
        onBlur={() => setName(nickname)}
      />
      <Question label="您的性别是">
        <View accessibilityRole="radiogroup" style={styles.sexes}>
          {SEXES.map(({ value, label }) => (
            <Choice key={value} label={label} chosen={sex === value} onPress={() => setSex(value)} />
          ))}
        </View>
      </Question>
      <Birthday value={birthday} onChange={setBirthday} />
    </DetailsPage>
  );
}

function Choice({ label, chosen, onPress }: { label: string; chosen: boolean; onPress: () => void }) {
  const { colors } = useTheme();
  const ink = chosen ? '#000' : 'rgba(0,0,0,0.3)';
  return (
    <Button
      accessibilityRole="radio"
      aria-checked={chosen}
      style={[styles.sex, { borderColor: chosen ? 'black' : colors.lineGray }]}
      onPress={onPress}
    >
      <Icon icon={chosen ? IconNames.CHOSEN_BLACK : IconNames.UNPICK} size={24} color={ink} />
      <HeadTextV2 color={ink} style={styles.sexText}>
        {label}
      </HeadTextV2>
    </Button>
  );
}

function Birthday({ value, onChange }: { value: string | null; onChange: (day: string) => void }) {
  const { bigText, colors } = useTheme();
  const [picking, setPicking] = useState(false);

  function open() {
    phone.keyboard.dismiss(); // it would lie over the wheels
    setPicking(true);
  }

  function confirm(date: Date) {
    setPicking(false);
    onChange(date.toISOString().slice(0, 10));
  }

  return (
    <Question label="您的出生日期是">
      <Button style={[styles.birthday, { borderBottomColor: colors.lineGray }]} onPress={open}>
        <BodyText color={value ? '#000' : 'rgba(0,0,0,0.3)'} style={{ fontSize: bigText ? 20 : 16 }}>
          {value ?? '请输入您的出生日期'}
        </BodyText>
        <Icon icon={IconNames.CALENDAR} size={22} color="gray50" />
      </Button>
      <DatePicker
        visible={picking}
        title="出生日期"
        value={new Date(value ?? '1970-01-01')}
        onConfirm={confirm}
        onCancel={() => setPicking(false)}
      />
    </Question>
  );
}

const styles = StyleSheet.create({
  sexes: { flexDirection: 'row', gap: 12, marginTop: 12 },
  sex: { flex: 1, flexDirection: 'row', minHeight: 56, borderWidth: 1, borderRadius: 16 },
  sexText: { marginLeft: 8 },
  birthday: { flexDirection: 'row', justifyContent: 'space-between', minHeight: 52, borderBottomWidth: 1 },
});
