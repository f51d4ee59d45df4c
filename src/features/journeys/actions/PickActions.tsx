/*
 * Lists what can be picked for a one-tap action and passes each pick up through `onPick`. Answers
 * are buttons side by side, while a footnote is a text link that opens a dialog and counts as
 * picked when that dialog is closed. Nothing is reported here; the owner of `onPick` decides what
 * a pick leads to.
 */
import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { NoticeModal } from '../../../common/components/dialogs/NoticeModal';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { RiskExplained } from '../../../common/img/scenes/RiskExplained';
import type { PickButton } from '../journeyPlans';
import { ControlButton } from './ControlButton';
import type { JourneyActionLook } from './journeyActionLooks';

interface PickActionsProps {
  /**
   * If empty, a single check-in button takes their place and calls `onPick` without a choice.
   */
  answers: readonly PickButton[];
  /**
   * Drawn below the answers or the check-in button alike, so both ways stay open.
   */
  footnotes: readonly PickButton[];
  look: JourneyActionLook;
  /** Without a choice it is a plain check-in. */
  onPick: (choice?: PickButton) => void;
}

/** What people can answer. Whoever has read a footnote has answered with it. */
export const PickActions = ({ answers, footnotes, look, onPick }: PickActionsProps) => (
  <>
    {answers.length ? (
      <View style={styles.answers}>
        {answers.map((answer, place) => (
          <ControlButton
            key={place}
            title={answer.button_text ?? ''}
            look={look}
            style={styles.answer}
            onPress={() => onPick(answer)}
          />
        ))}
      </View>
    ) : (
      <ControlButton title="打卡" look={look} onPress={() => onPick()} />
    )}
    {footnotes.map((footnote, place) => (
      <Footnote key={place} footnote={footnote} onRead={() => onPick(footnote)} />
    ))}
  </>
);

/**
 * Opening the dialog reports nothing yet. `onRead` hangs on its closing, so the pick comes after
 * the text was on screen.
 */
function Footnote({ footnote, onRead }: { footnote: PickButton; onRead: () => void }) {
  // Leaves 32 on either side if the dialog is centred: a window 390 wide gives 326. The hook keeps
  // it right when the window changes.
  const width = useWindowDimensions().width - 64;
  const [isOpen, setOpen] = useState(false);
  // The empty default lets a footnote without a dialog render with its texts left out, instead of
  // failing on `dialog.title`.
  const { button_text, dialog = {} } = footnote;
  return (
    <>
      <Button onPress={() => setOpen(true)}>
        <HeadTextV2 color="gray70">{`${button_text ?? ''}>`}</HeadTextV2>
      </Button>
      <NoticeModal isVisible={isOpen} footText={dialog.footText} componentStyle={[styles.dialog, { width }]} onClose={onRead}>
        <RiskExplained />
        <View style={styles.texts}>
          <Title2TextV2>{dialog.title}</Title2TextV2>
          <HeadTextV2 color="gray70" style={styles.text}>
            {dialog.text}
          </HeadTextV2>
        </View>
      </NoticeModal>
    </>
  );
}

const styles = StyleSheet.create({
  answers: { flexDirection: 'row', gap: 16, alignSelf: 'stretch' },
  answer: { flex: 1, minWidth: 0 },
  dialog: { backgroundColor: 'white' },
  texts: { gap: 12, padding: 20 },
  text: { lineHeight: 24 },
});
