/*
 * Shows an article in a web view, with cards below it that ask what the reader makes of it. A pick
 * is kept locally and reported through `useActionReport`; once `isDone` holds, the buttons on the
 * cards give way to a line that tells the outcome. `Article` sits inside an outer scroll view, so
 * its height has to be set from what the page reports. Without questions, a single card lets the
 * reader confirm the reading.
 */
import { useState, type ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { number } from '../../../ground/readers';
import { CONFIG } from '../../../ground/requests';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { readPageMessage } from '../../../navigation/obeyPage';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { WebScreen } from '../../../navigation/WebScreen';
import { ShortScienceBackground } from '../../calendar/shared/looks/ShortScienceBackground';
import type { PickButton } from '../journeyPlans';
import { journeyActionScreen, type JourneyActionProps } from './journeyActionScreen';
import { useActionReport } from './useActionReport';

/** From here on, the page gets half its height, and scrolls by itself. */
const LONG = 1000;

/** Something to read, and what people make of it. */
function ShortScienceAction({ navigation, detail, action, descriptor, ...stores }: JourneyActionProps) {
  const { colors } = useTheme();
  const scroll = useHeaderScroll(navigation);
  // `isDone` changes what the cards say, while the `action` handed in decides further down whether
  // there are cards at all.
  const { isOver, isDone, report } = useActionReport(detail, stores);
  const [answer, setAnswer] = useState<PickButton>();
  const { record_id, pick_action = [] } = descriptor;

  // The choice is kept as well as sent, because `report` gives back no answer here and `outcome`
  // needs its `cmd`. Setting it first means it is in place when `isDone` turns true.
  function pick(choice: PickButton) {
    setAnswer(choice);
    void report(choice);
  }
  // Making up for it plans nothing.
  const outcome = answer?.cmd && !isOver ? '行动已加入计划' : '行动未加入计划';

  // An action that came in as done shows the article alone. One that has no `action` at all still
  // gets its cards. When several cards are shown, one pick settles them all, as they share
  // `isDone` and `outcome`.
  return (
    <Animated.ScrollView
      {...scroll}
      style={[styles.screen, { backgroundColor: colors.lightGray }]}
      contentContainerStyle={styles.content}
    >
      {record_id && <Article id={record_id} />}
      {action?.state !== 'done' &&
        (pick_action.length ? (
          pick_action.map(({ title, subtitle, buttons = [] }, place) => (
            <Card key={place} title={title} text={subtitle}>
              {isDone ? (
                <Choice title={outcome} />
              ) : (
                buttons.map((button, place) => (
                  <Choice key={place} title={button.button_text ?? ''} onPress={() => pick(button)} />
                ))
              )}
            </Card>
          ))
        ) : (
          <Card title={detail.title} text="阅读完以上文字即为完成该行动">
            {isDone ? <Choice title="阅读已完成" /> : <Choice title="我读完了" onPress={() => void report()} />}
          </Card>
        ))}
      <ShortScienceBackground type={detail.id} />
    </Animated.ScrollView>
  );
}

export default journeyActionScreen(ShortScienceAction);

/** Its page says how high it is. */
function Article({ id }: { id: string }) {
  // `bigText` matters because the page measures itself with usual text: enlarged text may need
  // more room than the height it told, so the page must then be able to scroll.
  const { colors, bigText } = useTheme();
  const window = useWindowDimensions();
  // Stays undefined until the page has sent a usable height; a later message replaces it.
  const [told, setTold] = useState<number>();
  // A page whose height is still unknown counts as long, so that its text can be reached by
  // scrolling in the meantime.
  const isLong = !told || told >= LONG;
  // A page of 800 gets 800 and scrolls with the screen, while one of 1000 gets 500 and scrolls
  // inside that. Before the page has spoken, the height comes from the window, less the header and
  // 220.
  const height = told ? (isLong ? told / 2 : told) : window.height - 220 - NAVIGATION_TOP_AREA_HEIGHT;

  // Other messages are ignored, and so is a height that is missing, zero or negative, which would
  // fold the article away. The former height then stays.
  function hear(text: string) {
    const { type, height } = readPageMessage(text);
    if (type === 'setHeight' && (number(height) ?? 0) > 0) setTold(height as number);
  }

  // The height sits on the wrapper, since a web view does not grow with its content by itself.
  return (
    <View style={{ height }}>
      <WebScreen
        url={`${CONFIG.api_endpoint}/sites/article?articleId=${encodeURIComponent(id)}&app=kyv_app`}
        ground={colors.lightGray}
        scrolls={isLong || bigText} // what it tells is the height with usual text
        onMessage={hear}
      />
    </View>
  );
}

interface CardProps {
  title?: string;
  text?: string;
  /** Buttons side by side. */
  children: ReactNode;
}

const Card = ({ title, text, children }: CardProps) => (
  <View style={styles.card}>
    <Title2TextV2 accessibilityRole="header">{title}</Title2TextV2>
    <BodyTextV2 color="gray70">{text}</BodyTextV2>
    <View style={styles.choices}>{children}</View>
  </View>
);

/** Without `onPress` it says what was chosen. */
function Choice({ title, onPress }: { title: string; onPress?: () => void }) {
  const { colors } = useTheme();
  // `onPress` alone decides between a button and a statement: without it the colours turn grey and
  // the button is disabled, so a reported choice cannot be sent twice from here.
  const look = onPress ? { backgroundColor: colors.main } : { backgroundColor: colors.gray10 };
  return (
    <Button style={[styles.choice, look]} disabled={!onPress} onPress={onPress}>
      <Title3TextV2 color={onPress ? 'white' : 'gray50'}>{title}</Title3TextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 24, paddingTop: NAVIGATION_TOP_AREA_HEIGHT },
  card: { gap: 6, marginTop: 12, marginHorizontal: 16, padding: 20, borderRadius: 16, backgroundColor: 'white' },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: 12, marginTop: 14 },
  choice: { flexGrow: 1, minWidth: 100, minHeight: 48, paddingHorizontal: 16, borderRadius: 24 },
});
