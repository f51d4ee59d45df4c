/*
 * Shows two levels of permission: what the phone allows, and below it a switch for each category
 * of the app. The first row opens the app's settings on the phone, since the permission is not
 * changed here. The switches keep no state of their own: they show what appPushManager holds and
 * hand each change back to it by the id of the category.
 */
import { SwitchButton } from '../../../common/components/controls/SwitchButton';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { Caption, ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';

type NotificationSettingsProps = FromAppContext<'appPushManager'> & ScreenProps<'NotificationSettings'>;

/** Whether the phone lets the app notify, and about what the app does. */
function NotificationSettings({ appPushManager, navigation }: NotificationSettingsProps) {
  // The flag decides the text and colour of the first row and also whether the categories are
  // rendered at all, so no switch shows while the phone blocks notifications.
  const { appNotificationEnabled, clientNotificationCategories: categories } = appPushManager;
  return (
    <ListPage navigation={navigation}>
      <Caption text="请在 “设置” - “通知” 中开启" />
      <RowBlock>
        <ListRow title="接收新消息通知" isLast onPress={() => void phone.links.openAppSettings()}>
          <BodyTextV2 color={appNotificationEnabled ? 'gray70' : 'main'}>
            {appNotificationEnabled ? '已开启' : '去开启'}
          </BodyTextV2>
        </ListRow>
      </RowBlock>
      {appNotificationEnabled && (
        <>
          <Caption text="接收以下消息提醒" />
          <RowBlock>
            {categories.map(({ id, title, on }, index) => (
              <ListRow key={id} title={title} isLast={index === categories.length - 1}>
                <SwitchButton
                  accessibilityLabel={title}
                  value={on}
                  onValueChange={(value) => appPushManager.setClientNotificationCategoryState(id, value)}
                />
              </ListRow>
            ))}
          </RowBlock>
        </>
      )}
    </ListPage>
  );
}

export default withAppContext(['appPushManager'])(NotificationSettings);
