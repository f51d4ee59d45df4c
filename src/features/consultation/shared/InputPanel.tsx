/*
 * Draws the bar at the bottom of a chat, with a button for other things to send, a text field and
 * a button that sends. The text lives in this component and starts from the draft. Each change is
 * also reported to the owner, who can keep it for the next time.
 */
import { useRef, useState } from 'react';
import { StyleSheet, View, type TextInput, type TextStyle } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon } from '../../../common/components/icons/Icon';
import { IconDisc } from '../../../common/components/icons/IconDisc';
import { UnScaleTextInput } from '../../../common/components/text/UnScaleTextInput';
import { useTheme } from '../../../common/components/theme';
import { phone } from '../../../platform/phone';

interface InputPanelProps {
  /** What was typed before, and not sent. */
  draft?: string;
  onDraft?: (text: string) => void;
  onSend: (text: string) => void;
  onFocus: () => void;
  /** For what else can be sent. */
  onMore: () => void;
}

export function InputPanel({ draft = '', onDraft, onSend, onFocus, onMore }: InputPanelProps) {
  const { colors, bigText, spacings } = useTheme();
  const input = useRef<TextInput>(null);
  // The draft counts on the first drawing alone; a later change of the property does not reach the
  // field. To show another draft, the owner has to mount a new panel, for instance with another
  // key.
  const [text, setText] = useState(draft);

  // Typing and sending both change the text through here, so that the field and the owner's draft
  // stay the same.
  function type(typed: string) {
    setText(typed);
    onDraft?.(typed);
  }

  // `text` is a constant of this drawing and outlives the emptying. With "abc" in the field, the
  // draft becomes empty first, and `onSend` still gets "abc". An empty field sends nothing.
  function send() {
    if (!text) return;
    type('');
    onSend(text);
  }

  return (
    <View
      style={[
        styles.panel,
        { borderTopColor: colors.lineGray, borderTopWidth: spacings.thinLineWidth, backgroundColor: 'white' },
      ]}
    >
      <Button
        accessibilityLabel="更多"
        style={styles.button}
        onPress={() => {
          phone.keyboard.dismiss();
          onMore();
        }}
      >
        <Icon icon="ADD" size={26} />
      </Button>
      <UnScaleTextInput
        ref={input}
        multiline
        value={text}
        placeholder="请输入您想说的话"
        style={[styles.field, { fontSize: bigText ? 20 : 14, lineHeight: bigText ? 28 : 20, backgroundColor: colors.lightGray }]}
        onChangeText={type}
        onFocus={onFocus}
      />
      <Button accessibilityLabel="发送" style={styles.button} {...keepingKeyboard} onPress={send}>
        <IconDisc icon="ARROW_TOP" size={36} iconSize={20} color="white" ground={text ? 'main' : 'gray15'} />
      </Button>
    </View>
  );
}

/** In a browser, a pressed button would take the keyboard away from the field. */
const keepingKeyboard = { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() };

/**
 * The heights hang together. The panel adds its padding of 8 twice to those of the field: 44 + 16
 * = 60 at least and 110 + 16 = 126 at most. One line of normal text fills the field at its least,
 * with 12 + 20 + 12 = 44, and the radius of 22 is half of that.
 */
const styles = StyleSheet.create({
  panel: { flexDirection: 'row', alignItems: 'flex-end', gap: 4, minHeight: 60, maxHeight: 126, padding: 8 },
  button: { width: 44, height: 44 },
  field: {
    flex: 1,
    minHeight: 44,
    maxHeight: 110,
    paddingHorizontal: 14,
    paddingTop: 12,
    paddingBottom: 12,
    borderRadius: 22,
    textAlignVertical: 'center',
    // A phone's field grows with its text by itself.
    fieldSizing: 'content',
  } as TextStyle,
});
