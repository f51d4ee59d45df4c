/*
 * Shows the current account's mobile number, which cannot be edited here, and the way to delete
 * the account.
 */
import { BodyTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';

/**
 * Only the profile is taken from the context. The deletion row merely navigates, so the session is
 * first needed by VeriCancelAccount, two screens further on.
 */
type UserAccountProps = FromAppContext<'userProfile'> & ScreenProps<'UserAccount'>;

const UserAccount = ({ userProfile, navigation }: UserAccountProps) => (
  <ListPage navigation={navigation}>
    <RowBlock>
      <ListRow title="手机号">
        <BodyTextV2 color="gray70">{userProfile.mobile}</BodyTextV2>
      </ListRow>
      <ListRow title="注销账号" isLast onPress={() => navigation.navigate('CancelAccount')} />
    </RowBlock>
  </ListPage>
);

export default withAppContext(['userProfile'])(UserAccount);
