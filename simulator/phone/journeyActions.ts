import { content, moodButtons, question } from '../journeyContents';

/** Actions of a journey, as the server describes them to the screens on which people do them. */
export const journeyActions = {
  ShortScienceAction: {
    detail: {
      id: 'introduce_gene',
      title: '钙是怎么流失的',
      actions: { active: { record_id: 'causes_of_ca_loss', pick_action: [question] } },
    },
    action: { state: 'active' },
  },
  ChoiceJourneyAction: {
    detail: {
      id: 'emotion_diary',
      title: '今天心情怎么样',
      actions: { active: { buttons: moodButtons } },
    },
    action: { state: 'active' },
  },
  ContentAction: {
    detail: { id: 'physical_examination_plan', title: '您的健康建议', content },
    action: { state: 'active', desc: { selections: { 'urinalysis-desc': 'poor' } } },
  },
};
