import { useCallback, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet, View, type TextInput } from 'react-native';

import { Button } from '../../common/components/controls/Button';
import { BodyTextV2, CaptionText, HeadlineTextV2, HeadTextV2 } from '../../common/components/text/typography';
import { CODE_LENGTH, CodeBoxes } from './CodeBoxes';
import { ErrorPrompt } from './ErrorPrompt';
import { useVeriCodeRequest } from './useVeriCodeRequest';

interface VeriCodeViewProps {
  mobile: string;
  /** What the code is for, as the server knows it. */
  usage?: string;
  titles?: string[];
  hideMobile?: boolean;
  /** Called with the six digits; the person can try again once it has ended. */
  onVeriCode?: (code: string) => Promise<void>;
  ref?: Ref<{ clear(): void; focus(): void }>;
}

const masked = (mobile: string) => `${mobile.slice(0, 3)} **** ${mobile.slice(7)}`;

/** Sends a code by SMS and takes it. */
export function VeriCodeView({
  mobile,
  usage = 'login',
  titles = ['请输入验证码'],
  hideMobile = false,
  onVeriCode,
  ref,
}: VeriCodeViewProps) {
  const [veriCode, setVeriCode] = useState('');
  const [errorText, setErrorText] = useState<string | null>(null);
  const processing = useRef(false);
  const onRequestFailure = useCallback(() => setErrorText('获取验证码失败，请稍后重试'), []);
  const { fetching, waitingSecs, request } = useVeriCodeRequest(mobile, usage, onRequestFailure);
  const input = useRef<TextInput>(null);
  useImperativeHandle(ref, () => ({ clear: () => setVeriCode(''), focus: () => input.current?.focus() }), []);

  function resend() {
    // The button goes, and the new code can be typed at once.
    input.current?.focus();
    void request();
  }

  async function processVeriCode(text: string) {
    if (processing.current || /\D/.test(text)) return;
    const code = text.slice(0, CODE_LENGTH);
    setVeriCode(code);
    if (code.length < CODE_LENGTH || !onVeriCode) return;
    processing.current = true;
    await onVeriCode(code).finally(() => (processing.current = false));
  }

  return (
    <View>
      {titles.map((title) => (
        <HeadlineTextV2 key={title}>{title}</HeadlineTextV2>
      ))}
      <HeadTextV2 color="gray70" style={styles.hint}>
        验证码通过短信发送至:
      </HeadTextV2>
      <View style={styles.mobile}>
        <View style={styles.dot} />
        <HeadTextV2>{hideMobile ? masked(mobile) : mobile}</HeadTextV2>
      </View>
      <CodeBoxes input={input} code={veriCode} onChange={(text) => void processVeriCode(text)} />
      <View style={styles.resend}>
        {fetching ? (
          <CaptionText color="#36c3bf">发送中</CaptionText>
        ) : waitingSecs > 0 ? (
          <BodyTextV2 color="gray70">
            <BodyTextV2 color="main">{waitingSecs}秒</BodyTextV2>后可重新发送
          </BodyTextV2>
        ) : (
          <>
            <BodyTextV2 color="gray70">没收到验证码？</BodyTextV2>
            <Button onPress={resend}>
              <BodyTextV2 color="main">再次发送</BodyTextV2>
            </Button>
          </>
        )}
      </View>
      <ErrorPrompt text={errorText} onClose={() => setErrorText(null)} />
    </View>
  );
}

const styles = StyleSheet.create({
  hint: { marginTop: 12 },
  mobile: { flexDirection: 'row', alignItems: 'center', marginTop: 4 },
  dot: { width: 6, height: 6, borderRadius: 3, marginRight: 8, backgroundColor: '#36C3BF' },
  resend: { flexDirection: 'row', alignItems: 'center', minHeight: 48, marginTop: 12 },
});
