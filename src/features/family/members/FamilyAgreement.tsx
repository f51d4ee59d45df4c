import { useRef } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { toShareMiniProgram } from '../../../common/components/sharing/shareOperations';
import { HeadlineTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { FamilyPicture } from '../../../common/img/scenes/FamilyPicture';
import { invitationOf } from './invitation';

const effects = [
  '您可以第一时间收到亲友们的检测报告，以便更好的关注他们的健康变化。',
  '您的亲友们也会在第一时间收到您的检测报告。',
];

/** Says what a family shares, and invites a relative. */
function FamilyAgreement({ userProfile, userFamilyManager }: FromAppContext<'userProfile' | 'userFamilyManager'>) {
  const { colors } = useTheme();
  const hud = useRef<Hud>(null);

  const invite = () =>
    runUnderHud(hud, async () => {
      const family = await userFamilyManager.findFamily();
      if (!hud.current) return; // the person has left meanwhile
      void toShareMiniProgram(invitationOf({ uid: userProfile.uid, name: userProfile.name, familyId: family?.familyId }), 0);
    });

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.picture}>
          <FamilyPicture size={168} />
        </View>
        <HeadlineTextV2 color="white">通过家庭亲友功能</HeadlineTextV2>
        {effects.map((text) => (
          <View key={text} style={styles.effect}>
            <HeadTextV2 color="green">•</HeadTextV2>
            <HeadTextV2 color="white75" style={styles.text}>
              {text}
            </HeadTextV2>
          </View>
        ))}
      </ScrollView>
      <MainButton title="邀请" style={styles.invite} onPress={() => void invite()} />
    </View>
  );
}

export default withAppContext(['userProfile', 'userFamilyManager'])(FamilyAgreement);

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { gap: 16, padding: 24 },
  picture: { alignItems: 'center', marginTop: 16, marginBottom: 24 },
  effect: { flexDirection: 'row', gap: 12 },
  text: { flex: 1 },
  invite: { marginHorizontal: 24, marginTop: 12, marginBottom: 32 },
});
