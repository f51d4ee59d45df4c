/*
 * Lists the settings from two small tables, one of rows that open a page and one of switches, with
 * a last row for the About page. Each row stands in a block of its own, which is why all of them
 * are marked as last.
 */
import { SwitchButton } from '../../../common/components/controls/SwitchButton';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { ListPage, RowBlock } from '../components/ListPage';
import { ListRow } from '../components/ListRow';

/**
 * The constant assertion keeps each route a literal type, so the compiler can check it against the
 * routes that navigate accepts.
 */
const pagesAbove = [
  { title: '个人信息', route: 'UserProfile' },
  { title: '我的账号', route: 'SwitchAccount' },
  { title: '消息通知', route: 'NotificationSettings' },
] as const;

/**
 * Each key names a field of themeSettings that is both read and assigned, so a new switch needs a
 * writable boolean there.
 */
const switches = [
  { title: '放大文字', key: 'bigText' },
  { title: '精准推送', key: 'accuratePush' },
] as const;

type SettingsProps = FromAppContext<'appSpace'> & ScreenProps<'Settings'>;

function Settings({ appSpace: { themeSettings }, navigation }: SettingsProps) {
  return (
    <ListPage navigation={navigation}>
      {pagesAbove.map(({ title, route }) => (
        <RowBlock key={route}>
          <ListRow title={title} isLast onPress={() => navigation.navigate(route)} />
        </RowBlock>
      ))}
      {switches.map(({ title, key }) => (
        <RowBlock key={key}>
          <ListRow title={title} isLast>
            <SwitchButton
              accessibilityLabel={title}
              value={themeSettings[key]}
              onValueChange={(on) => void (themeSettings[key] = on)}
            />
          </ListRow>
        </RowBlock>
      ))}
      <RowBlock>
        <ListRow title="关于澜栖APP" isLast onPress={() => navigation.navigate('About')} />
      </RowBlock>
    </ListPage>
  );
}

export default withAppContext(['appSpace'])(Settings);
