import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { useDismissal } from '../../../platform/overlays';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { Button } from '../controls/Button';
import { useBottomEdge } from '../edges/bottomEdge';
import { AutoHideKeyboard } from '../phone/AutoHideKeyboard';
import { BodyInput, BodyTextV2, HeadTextV2, Title2TextV2, Title3TextV2 } from '../text/typography';
import { useTheme } from '../theme';

const FADE_MS = 200;
/** The least space below it: it stands above the middle even before the keyboard comes. */
const LIFT = 120;

export interface FormDialogField {
  /** Names the typed text in the result. */
  key: string;
  title?: string;
  placeholder?: string;
}

export interface Form {
  title?: string;
  message?: string;
  form: readonly FormDialogField[];
}

export interface FormResult {
  key: 'cancel' | 'submit';
  [field: string]: string;
}

interface FormDialogBoxProps extends Form {
  onAnswer: (result: FormResult) => void;
  onGone: () => void;
}

export function FormDialogBox({ title, message, form, onAnswer, onGone }: FormDialogBoxProps) {
  const { colors, spacings } = useTheme();
  const width = Math.min(280, useWindowDimensions().width - 40);
  const texts = useRef<Record<string, string>>({});
  const { mask, box, fadeOut } = useFade();
  const isAnswered = useRef(false);

  function answer(result: FormResult) {
    if (isAnswered.current) return;
    isAnswered.current = true;
    onAnswer(result);
    void fadeOut().then(onGone);
  }
  const cancel = () => answer({ key: 'cancel' });
  useDismissal(cancel);
  const submit = () => answer({ ...texts.current, key: 'submit' });

  const line = { borderColor: colors.lineGray };
  const thin = spacings.thinLineWidth;
  return (
    <ModalLayer visible onRequestClose={cancel}>
      <MovingView motion={mask} style={[StyleSheet.absoluteFill, { backgroundColor: colors.gray }]} />
      <Layer>
        <MovingView motion={box} style={[styles.box, { width, backgroundColor: colors.white }]}>
          <View style={styles.content}>
            {title && <Title2TextV2 style={styles.text}>{title}</Title2TextV2>}
            {message && (
              <BodyTextV2 color="gray70" style={styles.text}>
                {message}
              </BodyTextV2>
            )}
            {form.map(({ key, ...field }) => (
              <Field key={key} {...field} onText={(text) => (texts.current[key] = text)} />
            ))}
          </View>
          <View style={[styles.buttons, line, { borderTopWidth: thin }]}>
            <Button style={styles.button} onPress={cancel}>
              <Title3TextV2 color="gray70">取消</Title3TextV2>
            </Button>
            <Button style={[styles.button, line, { borderLeftWidth: thin }]} onPress={submit}>
              <Title3TextV2 color="main">确认</Title3TextV2>
            </Button>
          </View>
        </MovingView>
      </Layer>
    </ModalLayer>
  );
}

const Layer = AutoHideKeyboard(function Layer({ children }: { children: ReactNode }) {
  const paddingBottom = Math.max(LIFT, useBottomEdge());
  return <View style={[styles.layer, { paddingBottom }]}>{children}</View>;
});

function useFade() {
  const [motions] = useState(() => ({ mask: new Motion({ opacity: 0 }), box: new Motion({ opacity: 0, scale: 1.3 }) }));
  const { mask, box } = motions;
  useEffect(() => {
    void mask.glideTo({ opacity: 0.7 }, FADE_MS);
    void box.glideTo({ opacity: 1, scale: 1 }, FADE_MS);
  }, [mask, box]);
  const fadeOut = () => Promise.all([mask.glideTo({ opacity: 0 }, FADE_MS), box.glideTo({ opacity: 0 }, FADE_MS)]);
  return { mask, box, fadeOut };
}

function Field({ title, placeholder, onText }: Omit<FormDialogField, 'key'> & { onText: (text: string) => void }) {
  const { fontSize } = useTheme().fonts.headV2;
  return (
    <View style={styles.field}>
      {title && <HeadTextV2 style={styles.fieldTitle}>{title}</HeadTextV2>}
      <BodyInput
        accessibilityLabel={title ?? placeholder}
        placeholder={placeholder}
        style={[styles.input, { fontSize }]}
        onChangeText={onText}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  box: { borderRadius: 16, overflow: 'hidden' },
  content: { padding: 20 },
  text: { marginBottom: 12, textAlign: 'center' },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 44,
    marginTop: 8,
    paddingHorizontal: 12,
    borderRadius: 12,
    backgroundColor: '#F7F7F7',
  },
  fieldTitle: { marginRight: 12 },
  input: { flex: 1, minWidth: 0, height: 44, padding: 0 },
  buttons: { flexDirection: 'row' },
  button: { flex: 1, height: 52 },
});
