import { LinearGradient } from 'expo-linear-gradient';
import { useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { sleep } from '../../../ground/async';
import { useDismissal } from '../../../platform/overlays';
import { asChosen } from '../controls/asChosen';
import { Button } from '../controls/Button';
import { useSecondTap } from '../hooks/useSecondTap';
import { Icon, IconNames, type IconName } from '../icons/Icon';
import { FootnoteText, Title2Text, Title3Text } from '../text/typography';
import { SlidableModal } from './SlidableModal';

/** How long an answer stays lit before the sheet closes. */
const ANSWER_MS = 500;

const ORDER = ['negative', 'ambiguity', 'positive'] as const;
export type ChoiceKey = (typeof ORDER)[number];

export interface ChoiceSheetButton {
  key: ChoiceKey;
  text?: string;
  /** Shown by the pictured answers. */
  pic?: IconName;
}

export interface Choice {
  title: string;
  /** At most one of each key. They stand in a fixed order, whatever theirs is. */
  alertButtons: readonly ChoiceSheetButton[];
  /** Shows a cross that closes it without an answer. */
  cancelable?: boolean;
  /** "confirm" offers "negative" and "positive" as two large buttons; else the answers are pictures. */
  type?: 'confirm';
  /** Stands between the title and the answers. */
  children?: ReactNode;
}

interface ChoiceSheetProps extends Choice {
  /** Gets the key of the answer, or nothing. */
  resolve: (key?: ChoiceKey) => void;
  /** Asks the caller to take the sheet away, once it has had the time to close. */
  destroy: () => void;
}

/** A question with up to three answers. `askChoice` opens it. */
export function ChoiceSheet({ title, alertButtons, cancelable, type, resolve, destroy, children }: ChoiceSheetProps) {
  const [isOpen, setIsOpen] = useState(true);
  const [choice, setChoice] = useState<ChoiceKey>();
  const isClosing = useRef(false);
  const isSecondTap = useSecondTap();

  function close(key?: ChoiceKey) {
    setIsOpen(false);
    resolve(key);
    destroy();
  }
  useDismissal(close);

  async function choose(key?: ChoiceKey) {
    // The first answer counts, so a second one must not light up.
    if (isClosing.current || isSecondTap()) return;
    isClosing.current = true;
    setChoice(key);
    await sleep(ANSWER_MS);
    close(key);
  }

  const Answer = type === 'confirm' ? PillAnswer : PicturedAnswer;
  const answers = ORDER.flatMap((key) => alertButtons.find((button) => button.key === key) ?? []);
  return (
    <SlidableModal visible={isOpen} blankCloseDisabled onClose={() => close()}>
      {cancelable && (
        <Button accessibilityLabel="关闭" style={styles.cross} onPress={() => void choose()}>
          <Icon icon={IconNames.CLOSE} color="gray70" />
        </Button>
      )}
      <Title2Text fixedScale style={styles.title}>
        {title}
      </Title2Text>
      {children && <ScrollView style={styles.content}>{children}</ScrollView>}
      <View style={styles.answers}>
        {answers.map((answer) => (
          <Answer key={answer.key} answer={answer} isChosen={answer.key === choice} onPress={() => void choose(answer.key)} />
        ))}
      </View>
    </SlidableModal>
  );
}

interface AnswerProps {
  answer: ChoiceSheetButton;
  isChosen: boolean;
  onPress: () => void;
}

const PicturedAnswer = ({ answer: { text, pic }, isChosen, onPress }: AnswerProps) => (
  <Button {...asChosen(isChosen)} style={styles.pictured} onPress={onPress}>
    {pic && <Icon icon={pic} size={56} color={isChosen ? 'main' : 'gray35'} />}
    {text && (
      <FootnoteText fixedScale color={isChosen ? 'main' : 'gray'} style={styles.label}>
        {text}
      </FootnoteText>
    )}
  </Button>
);

const pillColors = {
  positive: { ground: ['#36c3bf', '#44c9b1'], text: '#ffffff' },
  negative: { ground: ['#F5F6FA', '#F5F6FA'], text: '#1A1F2B40' },
} as const;

function PillAnswer({ answer: { key, text }, onPress }: AnswerProps) {
  if (key === 'ambiguity') return null;
  const colors = pillColors[key];
  return (
    <Button style={styles.pill} onPress={onPress}>
      <LinearGradient colors={colors.ground} start={[0, 0]} end={[1, 0]} style={styles.pillGround}>
        <Title3Text fixedScale color={colors.text}>
          {text}
        </Title3Text>
      </LinearGradient>
    </Button>
  );
}

const styles = StyleSheet.create({
  cross: { position: 'absolute', top: 8, right: 8, width: 44, height: 44 },
  title: { marginHorizontal: 48, textAlign: 'center' },
  content: { flexGrow: 0, marginTop: 12, paddingHorizontal: 24 },
  answers: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', padding: 16, paddingTop: 24 },
  pictured: { minWidth: 88, padding: 8 },
  label: { marginTop: 8 },
  pill: { flex: 1, height: 52, marginHorizontal: 8 },
  pillGround: { alignSelf: 'stretch', flex: 1, alignItems: 'center', justifyContent: 'center', borderRadius: 26 },
});
