/*
 * Offers the way to habits, diet and health history, and loads the archive that those screens
 * read.
 */
import { useEffect } from 'react';

import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Caption, ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';

type UserHealthInfoProps = FromAppContext<'userHealthInfo'> & ScreenProps<'UserHealthInfo'>;

/** The way to all parts of the health archive. */
function UserHealthInfo({ userHealthInfo, navigation }: UserHealthInfoProps) {
  // Runs after the first render, and again if the context supplies another userHealthInfo. The
  // void matters: React would take a returned promise for a cleanup function. The rows do not wait
  // for the loading.
  useEffect(() => void userHealthInfo.load(), [userHealthInfo]);
  return (
    <ListPage navigation={navigation}>
      <Caption text="生活习惯" />
      <RowBlock>
        <ListRow title="烟酒嗜好" onPress={() => navigation.navigate('UserHobby')} />
        <ListRow title="饮食习惯" isLast onPress={() => navigation.navigate('DietaryHabit')} />
      </RowBlock>
      <Caption text="健康历史" />
      <RowBlock>
        <ListRow title="健康史" isLast onPress={() => navigation.navigate('HealthHistory')} />
      </RowBlock>
    </ListPage>
  );
}

export default withAppContext(['userHealthInfo'])(UserHealthInfo);
