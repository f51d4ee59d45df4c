/*
 * Looks up one risk in the channel by the id from the route and passes it to `RiskPage` together
 * with the first open questionnaire. Unlike the page of an index, it gets no content through the
 * parameters. Title and back button are set from here, since both depend on what the risk turns
 * out to be.
 */
import { useLayoutEffect } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId } from '../../../ground/readers';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import type { RiskAssessmentChannelModel } from '../RiskAssessmentChannelModel';
import { RiskBackButton } from './RiskBackButton';
import { levelOf, readAssessment } from './riskKinds';
import { RiskPage } from './shared/RiskPage';

/** One risk, as the server assesses it. */
function RiskDetail({ navigation, route: { params }, channels }: ScreenProps<'RiskDetail'> & FromAppContext<'channels'>) {
  const scrollProps = useHeaderScroll(navigation);
  const model = channels.getChannelModel<RiskAssessmentChannelModel>('quorvel');
  const risk = readAssessment(model?.getRisk(anyId(params?.riskId) ?? ''));
  // A missing risk or grade counts as 0, which is not evaluated, so the back button is then grey
  // instead of white.
  const { isEvaluated } = levelOf(risk?.grade);
  const title = risk?.name ?? '';

  // A layout effect runs before the screen is painted, so the header doesn't show an old title or
  // colour first. It stands above the early return and so runs without a risk too.
  useLayoutEffect(() => {
    navigation.setOptions({ title, headerLeft: () => <RiskBackButton isOnColor={isEvaluated} /> });
  }, [navigation, title, isEvaluated]);

  if (!risk) return <NothingToShow />;
  return (
    <RiskPage
      riskId={params?.riskId}
      risk={risk}
      isFirst={model?.riskDashboardForm?.advice.content.evaluated_status === 'not_evaluated'}
      formData={model?.forms[0]}
      navigation={navigation}
      scrollProps={scrollProps}
    />
  );
}

export default withAppContext(['channels'])(RiskDetail);
