/*
 * Builds the explanation of an action from the content in its term. Content that names an article
 * waits until that article is loaded; other content goes straight to the sections. Each section
 * depends on its own part of the content, except the carousel, whose pages are looked up by the
 * action's type. Colours come from the look of that type.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { LoadingView } from '../../../common/components/placeholders/LoadingView';
import { HeadTextV2, Title4TextV2 } from '../../../common/components/text/typography';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ActionTerm } from '../ActionTerm';
import type { ActionContent } from '../ActionTermActions';
import { calendarLookOf } from '../shared/looks/actionLooks';
import { ActionCarousel } from './ActionCarousel';
import { carousel } from './carousel';
import { ConsultCard } from './ConsultCard';
import { Purchase } from './Purchase';
import { Section } from './Section';
import { SolutionStrip } from './SolutionStrip';
import { TextList } from './TextList';
import { WarmTip } from './WarmTip';

interface PanelProps {
  type: string;
  content: ActionContent;
}

/** What an action is good for, and how people go about it. */
export default function ActionContentPanel({ type, term }: { type: string; term: ActionTerm }) {
  // A term without content gives an empty object, so no section appears, though the type can still
  // have a carousel.
  const content = term.actions?.actionInfo?.content ?? {};
  const articleId = content.knowledge?.record_id;
  return articleId ? <AfterArticle id={articleId} type={type} content={content} /> : <Sections type={type} content={content} />;
}

/**
 * A component of its own, because hooks can't be called conditionally: this way an action without
 * an article asks for none.
 */
const AfterArticle = withAppContext(['calendarActions'])(function AfterArticle({
  calendarActions,
  id,
  ...panel
}: FromAppContext<'calendarActions'> & PanelProps & { id: string }) {
  // Only the progress is used here; the sections get the same content as they would without an
  // article.
  const article = useLoadable(() => calendarActions.queryById(id));
  return article.progress === 'loaded' ? <Sections {...panel} /> : <LoadingView />;
});

function Sections({ type, content }: PanelProps) {
  // A part that is left out hides its section. An empty list is still truthy, though, so its title
  // would be shown.
  const { summary, solution, consult, crowd, effects, purchase, warm_tip } = content;
  const look = calendarLookOf(type);
  // Looks without line colours of their own use their main colours for the title lines, too.
  const { colors, titleLineColors = colors, actionBgColor } = look;
  // Undefined for a type without pages, which leaves the carousel out.
  const pages = carousel[type];
  return (
    <View style={styles.panel}>
      {summary && (
        <Section title={summary.title}>
          <LinearGradient colors={colors} style={styles.summary}>
            <HeadTextV2>{summary.desc}</HeadTextV2>
          </LinearGradient>
        </Section>
      )}
      {pages && <ActionCarousel pages={pages} color={colors[0]} />}
      {solution && (
        <Section title={solution.title}>
          <HeadTextV2 color="gray70">{solution.text}</HeadTextV2>
          <View style={styles.solution}>
            <Title4TextV2 color="white" style={[styles.badge, { backgroundColor: actionBgColor }]}>
              TALVEN 推荐
            </Title4TextV2>
            <SolutionStrip ids={solution.pics ?? []} />
          </View>
        </Section>
      )}
      {consult !== undefined && (
        <Section title="或可咨询平台医生">
          <ConsultCard />
        </Section>
      )}
      {crowd && (
        <Section title="什么样的人需要TA" line={titleLineColors}>
          <TextList kind="crowd" texts={crowd} look={look} />
        </Section>
      )}
      {effects && (
        <Section title="TA在你身体里产生的作用" line={titleLineColors}>
          <TextList kind="effects" texts={effects} look={look} />
        </Section>
      )}
      {purchase && (
        <Section title="快速购买">
          <Purchase keys={purchase} />
        </Section>
      )}
      {warm_tip && (
        <Section title="温馨建议">
          <WarmTip {...warm_tip} />
        </Section>
      )}
    </View>
  );
}

/**
 * The badge sits 14 points above the top edge of the solution's box. The box's top margin of 14
 * makes room for it, and the top padding of 28 keeps the strip below it.
 */
const styles = StyleSheet.create({
  panel: { gap: 32 },
  summary: { padding: 16, borderRadius: 16 },
  solution: { marginTop: 14, paddingTop: 28, paddingBottom: 16, borderRadius: 16, backgroundColor: 'white' },
  badge: {
    position: 'absolute',
    top: -14,
    left: 16,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderRadius: 14,
    overflow: 'hidden',
  },
});
