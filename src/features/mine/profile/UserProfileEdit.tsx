import { useLayoutEffect, useRef, useState } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Hud } from '../../../common/components/dialogs/Hud';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { bodyHint } from '../../../health_data/readings/rangeHint';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useFocusOnArrival } from '../../../navigation/useFocusOnArrival';
import { useSaving } from '../../../navigation/useSaving';
import { useFinishButton } from '../components/useFinishButton';
import type { ShownProperty } from '../UserProfileModel';

const MAX_LENGTH = 64;

type UserProfileEditProps = FromAppContext<'userProfile'> & ScreenProps<'UserProfileEdit'>;

function UserProfileEdit(props: UserProfileEditProps) {
  const { key } = Object(props.route.params?.property) as { key?: unknown };
  const property = typeof key === 'string' ? props.userProfile.getProperty(key) : null;
  return <View style={styles.screen}>{property?.type === 'string' && <TextForm {...props} property={property} />}</View>;
}

export default withAppContext(['userProfile'])(UserProfileEdit);

function TextForm({ userProfile, navigation, route, property }: UserProfileEditProps & { property: ShownProperty }) {
  const { colors, fonts } = useTheme();
  const input = useRef<TextInput>(null);
  const [text, setText] = useState(property.valueText);
  const trimmed = text.trim();
  const hint = property.key === 'height' || property.key === 'weight' ? bodyHint(property.key, trimmed) : '';
  const { hud, save } = useSaving({ navigation, route }, '保存失败');
  const finish = () => void save(() => userProfile.updateProperty(property.key, trimmed));
  useFinishButton(navigation, finish, trimmed !== '' && !hint);
  useLayoutEffect(() => navigation.setOptions({ title: property.title }), [navigation, property.title]);
  useFocusOnArrival(input);

  return (
    <>
      <Hud ref={hud} />
      <View style={[styles.field, { borderBottomColor: colors.lineGray }]}>
        <UnScaleTextInput
          ref={input}
          accessibilityLabel={property.title}
          style={[fonts.headV2, styles.input]}
          isNumber={Boolean(property.unit)}
          maxLength={MAX_LENGTH}
          value={text}
          onChangeText={setText}
        />
        <BodyTextV2 accessibilityLiveRegion="polite" color="alert">
          {hint}
        </BodyTextV2>
        {hint !== '' && <BodyTextV2 color="gray50">{property.unit}</BodyTextV2>}
        {text !== '' && (
          <Button accessibilityLabel="清除" hitSlop={8} onPress={() => (setText(''), input.current?.focus())}>
            <Icon icon={IconNames.CLOSE_ROUND} size={20} color="gray35" />
          </Button>
        )}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, padding: 24, backgroundColor: 'white' },
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, borderBottomWidth: 1 },
  input: { flex: 1, minHeight: 52, minWidth: 0 },
});
