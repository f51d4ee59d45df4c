/*
 * Edits the figures on smoking and drinking in the health archive. The groups table describes
 * every field, and the screen is drawn from it. What is typed collects in typed, is laid over the
 * stored hobby for display, and goes to the archive only when the finish button is pressed.
 */
import { Fragment, useState } from 'react';
import { StyleSheet } from 'react-native';

import { Hud } from '../../../common/components/dialogs/Hud';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useSaving } from '../../../navigation/useSaving';
import { Caption, ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';
import { useFinishButton } from '../components/useFinishButton';
import type { Hobby } from '../HealthInfo';

/**
 * as const keeps each key a literal type, so that hobby[key] is checked against Hobby. A new field
 * needs an entry here and a property there. The units are only shown, not saved.
 */
const groups = [
  {
    caption: '吸烟',
    fields: [
      { key: 'smokingAge', title: '烟龄', unit: '年' },
      { key: 'smokingAmount', title: '日吸烟量', unit: '支/天' },
    ],
  },
  {
    caption: '饮酒',
    fields: [
      { key: 'drinkingAge', title: '酒龄', unit: '年' },
      { key: 'drinkingAmount', title: '平均饮酒量', unit: '克/天' },
      { key: 'concentration', title: '偏好酒精浓度', unit: '度' },
    ],
  },
] as const;

type UserHobbyProps = FromAppContext<'userHealthInfo'> & ScreenProps<'UserHobby'>;

function UserHobby({ userHealthInfo, navigation, route }: UserHobbyProps) {
  const { fonts } = useTheme();
  // Apart from the archive, which a link can find unread: what it holds must not be lost with the save.
  const [typed, setTyped] = useState<Hobby>({});
  // typed comes last and wins, so an archive that loads late fills the untouched fields without
  // replacing what was entered. With a stored smokingAge of 10 and 12 typed, the field shows 12.
  const hobby: Hobby = { ...userHealthInfo.hobby, ...typed };
  const { hud, save } = useSaving({ navigation, route }, '保存失败');
  // Only typed fields are sent. Entering smokingAge alone leaves the other four out of the update.
  useFinishButton(navigation, () => void save(() => userHealthInfo.update('hobby', typed)));

  // A fragment carries the key for each group, because a caption and its block are siblings in the
  // page. isLast falls on index 1 for smoking and on index 2 for drinking. A cleared field stays
  // blank, as ?? falls back only for null and undefined.
  return (
    <>
      <Hud ref={hud} />
      <ListPage navigation={navigation} hasFields>
        {groups.map(({ caption, fields }) => (
          <Fragment key={caption}>
            <Caption text={caption} />
            <RowBlock>
              {fields.map(({ key, title, unit }, index) => (
                <ListRow key={key} title={title} isLast={index === fields.length - 1}>
                  <UnScaleTextInput
                    accessibilityLabel={title}
                    style={[fonts.headV2, styles.input]}
                    placeholder="未填写"
                    keyboardType="numeric"
                    isNumber
                    maxLength={4}
                    value={hobby[key] ?? ''}
                    onChangeText={(text) => setTyped({ ...typed, [key]: text })}
                  />
                  <HeadTextV2 color="gray70">{unit}</HeadTextV2>
                </ListRow>
              ))}
            </RowBlock>
          </Fragment>
        ))}
      </ListPage>
    </>
  );
}

export default withAppContext(['userHealthInfo'])(UserHobby);

/**
 * A fixed width with right-aligned text lines the numbers up in front of their units, whatever the
 * length of the title.
 */
const styles = StyleSheet.create({ input: { width: 80, minHeight: 44, marginRight: 8, textAlign: 'right' } });
