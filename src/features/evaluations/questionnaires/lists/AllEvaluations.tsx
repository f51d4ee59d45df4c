/*
 * Fetches the list of questionnaires once when the tab mounts and shows it as cards; a tap on a
 * card opens the questionnaire's first page with its id. The items live in the store, so the
 * component keeps nothing but the flag for the pull-to-refresh spinner. Opening and pulling share
 * one path through `update`, while a retry after a failure asks the store directly, without the
 * spinner.
 */
import { useEffect, useState } from 'react';

import { Button } from '../../../../common/components/controls/Button';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import type { Navigation } from '../../../../navigation/routeTypes';
import { QuestionCount } from '../QuestionCount';
import { EvaluationCard } from './EvaluationCard';
import { EvaluationList } from './EvaluationList';

type Props = { navigation: Navigation } & FromAppContext<'healthEvaluationManager'>;

/** Every questionnaire that people can choose. */
export const AllEvaluations = withAppContext(['healthEvaluationManager'])(function AllEvaluations({
  healthEvaluationManager: store,
  navigation,
}: Props) {
  const [isUpdating, setUpdating] = useState(false);

  // Nothing is returned, because the render reads the new list from the store. The flag spans the
  // whole request, so the spinner stays until the answer is in.
  async function update() {
    setUpdating(true);
    await store.queryAll();
    setUpdating(false);
  }
  // eslint-disable-next-line react-hooks/exhaustive-deps -- when it opens
  useEffect(() => void update(), []);

  return (
    <EvaluationList
      state={store.state}
      onRetry={() => store.queryAll()}
      data={store.allHElist}
      emptyText="暂无问卷"
      footer="更多测评即将开启"
      isUpdating={isUpdating}
      onRefresh={update}
      renderItem={({ item: { id, title, subtitle, num_of_questions } }) => (
        <Button activeOpacity={0.7} onPress={() => navigation.navigate('EvaluationEnter', { qnrId: id })}>
          <EvaluationCard
            qnrId={id}
            title={title}
            subtitle={subtitle}
            badge={<QuestionCount qnrId={id} count={num_of_questions} />}
          />
        </Button>
      )}
    />
  );
});
