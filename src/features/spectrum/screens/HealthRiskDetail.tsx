import { compareStructural } from 'mobx';
import { useState } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { DetailCard } from '../details/DetailCard';
import { DetailPage } from '../details/DetailPage';
import { RelevantIndexList } from '../details/risk/RelevantIndexList';
import { readRisk } from '../details/risk/risk';
import { RiskCard } from '../details/risk/RiskCard';
import { RiskExplanation } from '../details/risk/RiskExplanation';
import { riskParams } from '../goDetail';

type Props = ScreenProps<'HealthRiskDetail'> & FromAppContext<'headLineManager'>;

/** One risk of the spectrum, and the indices that tell of it. */
export default withAppContext(['headLineManager'])(function HealthRiskDetail({
  navigation,
  route: { params },
  headLineManager: {
    spectrumData: { risks },
  },
}: Props) {
  const [isExplaining, setIsExplaining] = useState(false);
  const known = params?.isNewest === true ? risks?.find(({ id }) => id === params.id) : undefined;
  const newest = known && riskParams(known);
  // A new test can have changed it since the tap. That of a report stays as it was then.
  const risk = readRisk(newest && !compareStructural(newest.data, params?.data) ? newest : params);
  if (!risk) return <NothingToShow />;
  const { level, relevant } = risk;
  return (
    <DetailPage navigation={navigation} level={level}>
      <RiskCard navigation={navigation} risk={risk} onExplain={() => setIsExplaining(true)} />
      {relevant && (
        <DetailCard title="相关指标" note={level === 'expired' ? '(已过期)' : undefined}>
          <RelevantIndexList relevant={relevant} navigation={navigation} />
          <Footnote1TextV2 color="gray50">
            当某一指标出现<Footnote1TextV2 color="alert"> ∗ </Footnote1TextV2>
            标识，建议您近期留意相关指标的状态和变化，保证良好的身体状态。
          </Footnote1TextV2>
        </DetailCard>
      )}
      <RiskExplanation risk={risk} isVisible={isExplaining} onClose={() => setIsExplaining(false)} />
    </DetailPage>
  );
});
