import type { Navigation } from '../../../navigation/routeTypes';
import type { EvaluationReportRecord } from '../../evaluations/questionnaires/reports';
import type { HomeSuggestion } from './HomeSuggestions';

/** Where the card of a suggestion leads. */
export function goAdvice(suggestion: HomeSuggestion, navigation: Navigation) {
  switch (suggestion.title) {
    case 'defaultImg':
      return navigation.navigate('HealthEvaluation');
    case 'sickness_55_59':
      return navigation.navigate('HealthSicknessListScreen', { data: suggestion.data });
    case 'banner':
      return navigation.navigate('BannerScreen', { data: suggestion.data });
    case 'healthRanking':
      return openRanking(suggestion, navigation);
  }
}

/** Who has a ranking sees what it means, and can rank again from there. */
function openRanking(suggestion: HomeSuggestion & { title: 'healthRanking' }, navigation: Navigation) {
  const questionnaire = { qnrId: 'sick_rank', onSubmit };

  function onSubmit({ id, result }: EvaluationReportRecord, { replace }: Navigation) {
    void suggestion.onCallback(result?.value ?? null);
    replace('EvaluationReport', { id, onSubmit });
  }
  if (!suggestion.value) return navigation.navigate('EvaluationEnter', questionnaire);
  navigation.navigate('HealthRank', {
    suggest: suggestion,
    // eslint-disable-next-line no-restricted-syntax -- called by a tap on the ranking, which is the screen to replace
    startQnr: () => navigation.replace('EvaluationEnter', questionnaire),
  });
}
