/*
 * Shows the members and the description of a conversation from the details that the route brings
 * along. They pass through `readConvDetails` before anything is drawn, as route parameters can
 * hold anything at run time. Pressing a member hands that whole entry on to the screen of the
 * doctor, which therefore has nothing to look up.
 */
import { StyleSheet, View } from 'react-native';

import { AvatarFrame } from '../../../common/components/avatars/AvatarFrame';
import { doctorAvatar } from '../../../common/components/avatars/defaultAvatars';
import { Button } from '../../../common/components/controls/Button';
import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { readConvDetails } from '../convDetails';

/** Who answers in a conversation, and what it is for. */
export default function ConvDetail({ navigation, route }: ScreenProps<'ConvDetail'>) {
  const { colors } = useTheme();
  // The empty object lets the destructuring go on when there are no details. Both names are then
  // undefined: the part with the members falls away, and the description shows its placeholder.
  const { users, description } = readConvDetails(route.params?.details) ?? {};
  // An array, because React Native flattens nested styles: the rows of the doctors put it into
  // another array, where later entries win.
  const card = [styles.card, { backgroundColor: colors.white10 }];
  // Members whose work mode is '1' are left out before the rows are made; one without a work mode
  // stays. The index can serve as the key, since the list comes whole with the route and nothing
  // here reorders it. `||` gives the placeholder for an empty description as well as for a missing
  // one.
  return (
    <SafeScrollView style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.content}>
      {users && <Heading title="群成员" />}
      {users
        ?.filter(({ workMode }) => workMode !== '1')
        .map((detail, index) => (
          <Button key={index} style={[card, styles.doctor]} onPress={() => navigation.navigate('DoctorDetail', { detail })}>
            <AvatarFrame size={36} picture={(size) => doctorAvatar(size, detail.avatarPath)} />
            <View style={styles.texts}>
              <View style={styles.line}>
                <Title3TextV2 color="white">{detail.nickName}</Title3TextV2>
                {detail.office && (
                  <View style={[styles.tag, { borderColor: colors.green }]}>
                    <Footnote1TextV2 color="green">{detail.office}</Footnote1TextV2>
                  </View>
                )}
              </View>
              <BodyTextV2 color="white50">{detail.major}</BodyTextV2>
            </View>
          </Button>
        ))}
      <Heading title="群介绍" />
      <View style={card}>
        <BodyTextV2 color="white75">{description || '暂无'}</BodyTextV2>
      </View>
    </SafeScrollView>
  );
}

/**
 * The role lets a screen reader announce the title as a heading and jump from one part to the
 * next.
 */
const Heading = ({ title }: { title: string }) => (
  <Title3TextV2 color="white" accessibilityRole="header" style={styles.heading}>
    {title}
  </Title3TextV2>
);

const styles = StyleSheet.create({
  content: { gap: 12, padding: 16 },
  heading: { marginTop: 8 },
  card: { padding: 16, borderRadius: 12 },
  doctor: { flexDirection: 'row', alignItems: 'flex-start', justifyContent: 'flex-start', gap: 12 },
  texts: { flex: 1, gap: 6 },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 4 },
  tag: { paddingHorizontal: 6, paddingVertical: 1, borderWidth: 1, borderRadius: 4 },
});
