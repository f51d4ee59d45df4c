/*
 * Gathers cards from the risk assessment form, an optional invitation, and the local and remote
 * advices into one sorted list. Each call reads the sources anew and sorts an array of its own, so
 * the lists in the stores keep their order.
 */
import type { ChannelsManager } from '../../ground/channels/ChannelsManager';
import { clock } from '../../ground/clock';
import type { RiskAssessmentChannelModel } from '../evaluations/RiskAssessmentChannelModel';
import type { LocalAdvices } from '../toilets/LocalAdvices';
import type { AdviceCard } from './AdviceCard';
import type { RemoteAdvices } from './RemoteAdvices';

interface Sources {
  channels: ChannelsManager;
  localAdvices: LocalAdvices;
  remoteAdvices: RemoteAdvices;
}

/** All that somebody is advised to do now: the most important first, then the newest. An observer that asks for it follows each change. */
export function openAdvice({ channels, localAdvices, remoteAdvices }: Sources, { withNewJourney = false } = {}) {
  const cards: AdviceCard[] = [
    ...questionsIn(channels),
    ...(withNewJourney ? [newJourney] : []),
    ...localAdvices.currentAdvices,
    ...remoteAdvices.actionSheetAdvices.filter(({ closed }) => !closed).reverse(),
  ];
  // Read once, so that all comparisons agree. A card without a time counts as new, and goes before
  // one of the same weight from an hour ago. Weights 3 and 2 give 2 - 3 = -1, which puts the 3
  // first. Full ties keep the order of the array above, as the sort is stable.
  const now = clock.now();
  return cards.sort((one, other) => (other.weight ?? 0) - (one.weight ?? 0) || (other.time ?? now) - (one.time ?? now));
}

const newJourney: AdviceCard = {
  id: 'new_journey',
  title: '加入新旅程',
  message: '让生活变得更美好',
  img: 'journey',
  buttonText: '去加入',
  weight: 3,
  onPress: ({ navigation }) => navigation.navigate('UrinePlanQuestionaryEnter'),
};

function questionsIn(channels: ChannelsManager): AdviceCard[] {
  // Only the first form is offered. Without the channel or a form there is no card.
  const formData = channels.getChannelModel<RiskAssessmentChannelModel>('quorvel')?.forms[0];
  if (!formData) return [];
  return [
    {
      id: 'questionnaire',
      title: '补充健康信息',
      message: '回答问题得到更详尽的风险评估',
      img: 'questions',
      buttonText: '去补充',
      weight: 2,
      onPress: ({ navigation }) => navigation.navigate('Questionnaire', { formData }),
    },
  ];
}
