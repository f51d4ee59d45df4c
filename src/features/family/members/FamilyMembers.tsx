import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { MainButton } from '../../../common/components/controls/MainButton';
import { Hud } from '../../../common/components/dialogs/Hud';
import { runUnderHud } from '../../../common/components/dialogs/runUnderHud';
import { IconNames } from '../../../common/components/icons/Icon';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { closeScreen } from '../../../navigation/closeScreen';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderButton } from '../../../navigation/useHeaderButton';
import type { FamilyRecord } from '../UserFamilyManager';
import { MemberRow } from './MemberRow';
import { PartingDialog } from './PartingDialog';

interface Member {
  uid: string;
  name: string;
}

/** The relatives: write to them, part from one of them, or leave. */
function FamilyMembers({
  session,
  userProfile,
  userFamilyManager,
  navigation,
  route,
}: FromAppContext<'session' | 'userProfile' | 'userFamilyManager'> & ScreenProps<'FamilyMembers'>) {
  const { colors } = useTheme();
  const hud = useRef<Hud>(null);
  const family = useSameFamily(userFamilyManager.user_families, route.params?.idx);
  const [isEditing, setEditing] = useState(false);
  const [selectedUid, select] = useState<string>();
  const [leaving, setLeaving] = useState<Member>();
  const toggleEditing = () => {
    setEditing(!isEditing);
    select(undefined);
  };
  useHeaderButton(navigation, family && (isEditing ? '取消' : '编辑'), toggleEditing, { color: 'white' });

  const relatives = (family?.members ?? [])
    .filter((uid) => uid !== session.uid)
    .map((uid): Member => ({ uid, name: family?.details[uid]?.nickName || '家人' }));
  const selected = relatives.find(({ uid }) => uid === selectedUid);

  async function part({ uid }: Member) {
    setLeaving(undefined);
    const id = family?.id;
    if (!id) return;
    const isDone = await runUnderHud(hud, () => removeMember(id, uid), '操作失败');
    if (isDone && uid === session.uid) closeScreen(navigation, route.key);
  }

  async function removeMember(id: string, uid: string) {
    await userFamilyManager.removeMember(id, uid);
    if (userFamilyManager.status === 'error') throw new Error('The member is still in the family');
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.dark }]}>
      <Hud ref={hud} />
      <ScrollView contentContainerStyle={styles.content}>
        {relatives.map(({ uid, name }) => (
          <MemberRow
            key={uid}
            {...{ uid, name, session, isEditing }}
            isSelected={uid === selectedUid}
            onSelect={() => select(uid)}
          />
        ))}
        <Button style={styles.invite} onPress={() => navigation.navigate('FamilyAgreement')}>
          <IconDisc icon={IconNames.PLUS} size={48} iconSize={22} color="green" ground="white10" />
          <HeadTextV2 color="white75" style={styles.text}>
            邀请新的家庭亲友
          </HeadTextV2>
        </Button>
      </ScrollView>
      {family && (
        <View style={styles.foot}>
          {isEditing ? (
            <PartingButtons
              canRemove={Boolean(selected)}
              onLeave={() => setLeaving({ uid: session.uid, name: userProfile.nameOrMobile })}
              onRemove={() => setLeaving(selected)}
            />
          ) : (
            <MainButton
              dark
              title="发送消息"
              disabled={!family.convid}
              onPress={() => navigation.navigate('NewConversation', { convId: family.convid })}
            />
          )}
        </View>
      )}
      {leaving && (
        <PartingDialog name={leaving.name} onCancel={() => setLeaving(undefined)} onConfirm={() => void part(leaving)} />
      )}
    </View>
  );
}

export default withAppContext(['session', 'userProfile', 'userFamilyManager'])(FamilyMembers);

/** The family that stood at this place when the page opened. The list can change meanwhile, and others move up. */
function useSameFamily(families: readonly FamilyRecord[], idx: unknown) {
  const [id, setId] = useState<string>();
  const found = id === undefined && typeof idx === 'number' ? families[idx]?.id : undefined;
  if (found !== undefined) setId(found);
  return id === undefined ? undefined : families.find((family) => family.id === id);
}

interface PartingButtonsProps {
  canRemove: boolean;
  onLeave: () => void;
  onRemove: () => void;
}

function PartingButtons({ canRemove, onLeave, onRemove }: PartingButtonsProps) {
  const { colors } = useTheme();
  return (
    <>
      <Button style={[styles.button, { backgroundColor: colors.white10 }]} onPress={onLeave}>
        <Title2TextV2 color="white">退出家庭</Title2TextV2>
      </Button>
      <Button disabled={!canRemove} style={[styles.button, !canRemove && styles.faint]} onPress={onRemove}>
        <Title2TextV2 color="red">删除</Title2TextV2>
      </Button>
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingVertical: 8, paddingHorizontal: 24 },
  invite: { flexDirection: 'row', justifyContent: 'flex-start', gap: 16, minHeight: 72 },
  text: { flexShrink: 1 },
  foot: { gap: 8, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 32 },
  button: { minHeight: 52, borderRadius: 26 },
  faint: { opacity: 0.4 },
});
