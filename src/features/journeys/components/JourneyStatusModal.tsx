/*
 * Shows one dialog in three variants. `processOf` turns the props into a plain description, with
 * icon, colours, texts and buttons, and the component lays that out without looking at the type
 * again. A new variant therefore needs a case there and nothing in the layout. The component keeps
 * no state: `visible` comes from the caller, who has to change it in answer to the callbacks.
 */
import { ScrollView, StyleSheet, View } from 'react-native';

import { withBleEnv } from '../../../bluetooth';
import { Button } from '../../../common/components/controls/Button';
import { DialogBackdrop } from '../../../common/components/dialogs/DialogBackdrop';
import { Icon, IconNames, type IconName } from '../../../common/components/icons/Icon';
import { HeadTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { ModalLayer } from '../../../platform/views/ModalLayer';

interface JourneyStatusModalProps {
  visible: boolean;
  /**
   * Decides which of the optional props are read: `day` and `onQuit` for QUIT, `name` for CLOSE,
   * none of them for FINISH. `day` and `name` go into the title as they are, so the caller has to
   * supply the one that belongs to the type.
   */
  type: 'QUIT' | 'CLOSE' | 'FINISH';
  /** For how many days the person has kept going. */
  day?: number;
  /** Of a journey that was closed. */
  name?: string;
  /** The phone's back button. */
  onClose: () => void;
  /**
   * Bound to the first button of QUIT alone; the other one there stays on the journey and calls
   * `onRefresh`.
   */
  onQuit?: () => void;
  /** All other buttons. */
  onRefresh: () => void;
}

interface Process {
  icon: IconName;
  color: string;
  ground: string;
  title: string;
  text: string;
  /**
   * From left to right. The last one is drawn in the main colour and the others in grey, so the
   * order also sets the emphasis: QUIT puts staying last. The titles serve as React keys and must
   * differ within a dialog.
   */
  buttons: readonly (readonly [title: string, onPress?: () => void])[];
}

/**
 * There is no default case: with strict null checks, the return type makes the compiler complain
 * about a type that is added without a case of its own.
 */
const processOf = ({ type, day, name, onQuit, onRefresh }: JourneyStatusModalProps): Process => {
  switch (type) {
    case 'QUIT':
      return {
        icon: IconNames.SAD,
        color: '#f86060',
        ground: 'rgba(248,96,96,0.10)',
        title: `你已经坚持${day}天了，\n坚持才能赢得胜利。`,
        text: '此时退出将不会继续跟进你的身体各项指标，无法再为你推送个性化定制的行动！所以，你真的要退出这个旅程吗？',
        buttons: [
          ['仍要退出', onQuit],
          ['继续旅程', onRefresh],
        ],
      };
    case 'CLOSE':
      return {
        icon: IconNames.PITY,
        color: '#171717',
        ground: '#f7f7f7',
        title: `很遗憾，\n${name}已关闭`,
        text: '由于你已经持续多天没有进行过检测，我们获取不到你的近况，所以帮助你结束了这个旅程，若想再次加入可去旅程列表中选择加入旅程。',
        buttons: [
          ['就这样吧', onRefresh],
          ['重新加入', onRefresh],
        ],
      };
    case 'FINISH':
      return {
        icon: IconNames.HAPPY,
        color: '#00dcca',
        ground: 'rgba(0,220,202,0.10)',
        title: '恭喜你，\n探索完整个旅程',
        text: '真正能让你健康的是自律与坚持，不同的旅程不同的风景都在前方等你，接下来你可以回顾自己在这段旅程内的闪光时刻，也可以选择一段新的旅程去培养更好的自己。',
        buttons: [['好的', onRefresh]],
      };
  }
};

/** Asks whoever wants to leave a journey, or tells how one has ended. */
export const JourneyStatusModal = withBleEnv(function JourneyStatusModal(props: JourneyStatusModalProps) {
  const { colors } = useTheme();
  // Worked out on every render, also while the dialog is hidden.
  const { icon, color, ground, title, text, buttons } = processOf(props);
  return (
    <ModalLayer visible={props.visible} animationType="fade" onRequestClose={props.onClose}>
      <DialogBackdrop color={colors.gray70}>
        <View style={styles.card}>
          <ScrollView style={styles.scroll} contentContainerStyle={styles.content}>
            <View style={[styles.disc, { backgroundColor: ground }]}>
              <Icon icon={icon} size={32} color={color} />
            </View>
            <Title2TextV2 style={styles.title}>{title}</Title2TextV2>
            <HeadTextV2 color="gray70" style={styles.text}>
              {text}
            </HeadTextV2>
          </ScrollView>
          <View style={[styles.buttons, { borderTopColor: colors.lineGray }]}>
            {buttons.map(([name, onPress], place) => (
              <Button key={name} style={styles.button} onPress={onPress}>
                <Title3TextV2 color={place === buttons.length - 1 ? 'main' : 'gray50'}>{name}</Title3TextV2>
              </Button>
            ))}
          </View>
        </View>
      </DialogBackdrop>
    </ModalLayer>
  );
});

const styles = StyleSheet.create({
  card: {
    alignSelf: 'stretch',
    maxWidth: 400,
    maxHeight: '100%',
    borderRadius: 16,
    overflow: 'hidden',
    backgroundColor: 'white',
  },
  /** Scrolls where the screen is too small for it, so that the buttons stay in sight. */
  scroll: { flexGrow: 0 },
  content: { alignItems: 'center', paddingTop: 32 },
  disc: { alignItems: 'center', justifyContent: 'center', width: 64, height: 64, borderRadius: 32 },
  title: { marginTop: 16, paddingHorizontal: 24, textAlign: 'center' },
  text: { marginTop: 12, marginBottom: 24, paddingHorizontal: 24 },
  buttons: { flexDirection: 'row', borderTopWidth: StyleSheet.hairlineWidth },
  button: { flex: 1, minHeight: 56 },
});
