import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Avatar } from '../../../common/components/avatars/Avatar';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { DayPicker } from '../components/DayPicker';
import { ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';
import type { ShownProperty } from '../UserProfileModel';
import { changeAvatar } from './changeAvatar';

const SHOWN = ['name', 'gender', 'birthDate', 'height', 'weight'];

type UserProfileProps = FromAppContext<'appSpace' | 'userProfile'> & ScreenProps<'UserProfile'>;

function UserProfile({ appSpace, userProfile, navigation }: UserProfileProps) {
  const hud = useRef<Hud>(null);
  const [dateProperty, setDateProperty] = useState<ShownProperty | null>(null);
  const shown = SHOWN.map((key) => userProfile.getProperty(key)).filter((property) => property !== null);

  const save = (key: string, value: string) => runUnderHud(hud, () => userProfile.updateProperty(key, value), '保存失败');

  function choose({ key, title, enum: choices = [] }: ShownProperty) {
    ActionSheet.showActionSheetWithOptions(
      { title: `请选择${title}`, options: [...choices.map((choice) => choice.title), '取消'], cancelButtonIndex: choices.length },
      (index) => void (choices[index] && save(key, choices[index].value)),
    );
  }

  const edit = {
    string: (property: ShownProperty) => navigation.navigate('UserProfileEdit', { property }),
    enum: choose,
    date: setDateProperty,
  };

  return (
    <View style={styles.screen}>
      <Hud ref={hud} />
      <ListPage navigation={navigation}>
        <RowBlock>
          <ListRow title="头像" isLast={!shown.length} onPress={() => changeAvatar(userProfile, hud)}>
            <Avatar profile={userProfile} size={80} />
          </ListRow>
          {shown.map((property, index) => (
            <ListRow
              key={property.key}
              title={property.title}
              isLast={index === shown.length - 1}
              onPress={() => edit[property.type](property)}
            >
              <HeadTextV2 color="gray70" style={styles.value}>
                {[property.valueText, property.unit].filter(Boolean).join(' ')}
              </HeadTextV2>
              {property.type === 'string' && (
                <Icon icon={IconNames.FORWARD} size={appSpace.themeSettings.bigText ? 24 : 16} color="gray35" />
              )}
            </ListRow>
          ))}
        </RowBlock>
      </ListPage>
      <DayPicker
        visible={dateProperty !== null}
        title={dateProperty?.title}
        day={dateProperty?.valueText}
        onCancel={() => setDateProperty(null)}
        onChoose={(day) => {
          setDateProperty(null);
          void save(dateProperty!.key, day);
        }}
      />
    </View>
  );
}

export default withAppContext(['appSpace', 'userProfile'])(UserProfile);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  value: { flexShrink: 1, textAlign: 'right' },
});
