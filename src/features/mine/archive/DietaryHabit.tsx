/*
 * Lets the person tick their eating preferences and saves them to the health archive. Ticks are
 * gathered in chosen, laid over the stored habits for display, and sent only by the finish button.
 * changesOf keeps the light diet and the rich ones from being ticked together, and CheckRow draws
 * one preference and reports presses without keeping any state.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useSaving } from '../../../navigation/useSaving';
import { Caption, ListPage, RowBlock } from '../components/ListPage';
import { useFinishButton } from '../components/useFinishButton';
import type { DietHabit } from '../HealthInfo';

/**
 * The key names the field of DietHabit that the row ticks, so a new row needs a field of that
 * name.
 */
interface Preference {
  key: keyof DietHabit;
  title: string;
  text: string;
}

const rich: readonly Preference[] = [
  {
    key: 'highSalt',
    title: '高钠盐',
    text: '酱油、酱料；腌制食品；榨菜、泡菜、咸菜；卤味、薯片、方便面；加工肉丸、肉脯、肉松、罐头、腊肠等',
  },
  { key: 'highFat', title: '高脂', text: '肥肉、油炸食品、奶油、冰淇淋等' },
  { key: 'highSugar', title: '高糖', text: '奶茶、瓶装饮料、果汁、咖啡、中式点心、西式糕点及烘焙产品' },
  { key: 'highPurine', title: '高嘌呤', text: '动物内脏、红肉、鱼类、海鲜、鹅、大豆制品、香菇、紫菜等' },
];
const light: readonly Preference[] = [{ key: 'lightDiet', title: '清淡饮食', text: '低盐、低糖、低热量食物' }];

/** A light diet and the four rich ones exclude each other. */
function changesOf(key: keyof DietHabit, isOn: boolean): DietHabit {
  // Unticking a rich one clears the light diet as well, which does no harm: the two are not on
  // together.
  if (key !== 'lightDiet') return { [key]: isOn, lightDiet: false };
  // The false values are written out because a missing key would let a stored true show through.
  // With highSalt stored, ticking the light diet must put highSalt: false into chosen.
  return isOn ? { highSalt: false, highFat: false, highSugar: false, highPurine: false, lightDiet: true } : { lightDiet: false };
}

type DietaryHabitProps = FromAppContext<'userHealthInfo'> & ScreenProps<'DietaryHabit'>;

function DietaryHabit({ userHealthInfo, navigation, route }: DietaryHabitProps) {
  // Holds only what was touched on this screen, not a copy of the archive.
  const [chosen, setChosen] = useState<DietHabit>({});
  // The order matters: chosen comes last and wins. Habits that load after the screen has opened
  // still appear wherever nothing was ticked.
  const diet: DietHabit = { ...userHealthInfo.dietHabit, ...chosen };
  const { hud, save } = useSaving({ navigation, route }, '保存失败');
  // Sends the changes alone, so untouched habits are not written over with what this screen
  // happened to know.
  useFinishButton(navigation, () => void save(() => userHealthInfo.update('diet_habit', chosen)));

  // The two blocks are keyed by their lengths, 4 and 1. Lists of equal length would need another
  // key.
  return (
    <>
      <Hud ref={hud} />
      <ListPage navigation={navigation}>
        <Caption text="请选择符合您的饮食偏好:" />
        {[rich, light].map((preferences) => (
          <RowBlock key={preferences.length}>
            {preferences.map(({ key, title, text }) => (
              <CheckRow
                key={key}
                title={title}
                text={text}
                isOn={diet[key] ?? false}
                onPress={() => setChosen({ ...chosen, ...changesOf(key, !diet[key]) })}
              />
            ))}
          </RowBlock>
        ))}
      </ListPage>
    </>
  );
}

export default withAppContext(['userHealthInfo'])(DietaryHabit);

/**
 * isOn comes from outside. A press only asks for the change, and the tick follows once the parent
 * has rendered again.
 */
interface CheckRowProps {
  title: string;
  text: string;
  isOn: boolean;
  onPress: () => void;
}

/**
 * The whole row is the checkbox. Its label is the title alone, so a screen reader does not take
 * the long examples for the name.
 */
function CheckRow({ title, text, isOn, onPress }: CheckRowProps) {
  const { colors } = useTheme();
  return (
    <Button accessibilityRole="checkbox" aria-checked={isOn} accessibilityLabel={title} style={styles.row} onPress={onPress}>
      <View style={styles.texts}>
        <HeadTextV2>{title}</HeadTextV2>
        <BodyTextV2 color="gray70">{text}</BodyTextV2>
      </View>
      <View style={[styles.box, { borderColor: colors.gray35 }]}>
        {isOn && <Icon icon={IconNames.CHOSEN} size={18} color="main" />}
      </View>
    </Button>
  );
}

/**
 * texts takes the width that the box leaves, so long examples wrap beside it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 16, paddingVertical: 12 },
  texts: { flex: 1 },
  box: { alignItems: 'center', justifyContent: 'center', width: 24, height: 24, borderWidth: 1, borderRadius: 6 },
});
