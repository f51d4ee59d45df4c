/*
 * Registers the routes for signing in and the screens of the personal centre, from account and
 * settings to the health archive and the photos of reports. Each entry pairs a module, imported
 * through a function, with the options that shape its header or overlay. Options are a plain
 * object where they are fixed, and a callback where they need the navigation or the theme. Two
 * entries also decide whether a link may open them.
 */
import { IconNames } from '../../common/components/icons/Icon';
import { lazyScreen } from '../../common/lazyScreen';
import { appStackNavigationOptions } from '../../navigation/appStackNavigationOptions';
import { NavigationIconButton } from '../../navigation/headerButtons';
import type { FeatureBundle } from '../../navigation/Hooks';
import { overlay } from '../../navigation/overlay';
import { signInRoutes } from '../sign_in/signInRoutes';
import type { PersonalCentreRoutes } from './routes';

export const PersonalCentreBundle: FeatureBundle = {
  // The sign-in routes and the table below share one routes object, so their names must stay
  // distinct.
  onAppCreate({ routes }) {
    // A person who is signed in can add a further account.
    routes.register(signInRoutes);
    // Registering loads no screen, since each import() waits inside a function for lazyScreen to
    // call it. The type argument ties names and parameters to PersonalCentreRoutes. HealthHistory
    // takes its options from a callback because its add button needs the navigation; it opens
    // DiseaseDetail without parameters, so that screen has to cope with none, and its key must
    // match the name in the button. MineHealthData uses a callback to take its header colour from
    // the theme. BindToilet and UserGuide pass the overlay options as they are and set no title
    // here.
    routes.register<PersonalCentreRoutes>({
      About: {
        screen: lazyScreen(() => import('./screens/About')),
        options: appStackNavigationOptions({ title: '关于我们' }),
      },
      UserProfile: {
        screen: lazyScreen(() => import('./profile/UserProfile')),
        options: appStackNavigationOptions({ title: '个人信息' }),
      },
      UserProfileEdit: {
        screen: lazyScreen(() => import('./profile/UserProfileEdit')),
        options: appStackNavigationOptions({ title: '' }),
      },
      Settings: {
        screen: lazyScreen(() => import('./settings/Settings')),
        options: appStackNavigationOptions({ title: '设置' }),
      },
      NotificationSettings: {
        screen: lazyScreen(() => import('./settings/NotificationSettings')),
        options: appStackNavigationOptions({ title: '新消息通知' }),
      },
      SwitchAccount: {
        screen: lazyScreen(() => import('./account/SwitchAccount')),
        options: appStackNavigationOptions({ title: '我的账号' }),
      },
      UserAccount: {
        screen: lazyScreen(() => import('./account/UserAccount')),
        options: appStackNavigationOptions({ title: '我的账号' }),
      },
      CancelAccount: {
        screen: lazyScreen(() => import('./account/CancelAccount')),
        options: appStackNavigationOptions({ title: '账号注销' }),
      },
      VeriCancelAccount: {
        screen: lazyScreen(() => import('./account/VeriCancelAccount')),
        options: appStackNavigationOptions({ title: '身份验证', showBorder: false }),
        // Refuses whatever the link's parameters are, so the screen opens only by navigation from
        // within the app.
        acceptsLink: () => false, // it sends an SMS as soon as it opens
      },
      UserHealthInfo: {
        screen: lazyScreen(() => import('./archive/UserHealthInfo')),
        options: appStackNavigationOptions({ title: '健康档案' }),
      },
      UserHobby: {
        screen: lazyScreen(() => import('./archive/UserHobby')),
        options: appStackNavigationOptions({ title: '烟酒嗜好' }),
      },
      DietaryHabit: {
        screen: lazyScreen(() => import('./archive/DietaryHabit')),
        options: appStackNavigationOptions({ title: '饮食习惯' }),
      },
      HealthHistory: {
        screen: lazyScreen(() => import('./archive/HealthHistory')),
        options: appStackNavigationOptions(({ navigation }) => ({
          title: '健康史',
          headerRight: (
            <NavigationIconButton
              right
              icon={IconNames.ADD}
              accessibilityLabel="添加"
              onPress={() => navigation.navigate('DiseaseDetail')}
            />
          ),
        })),
      },
      DiseaseDetail: {
        screen: lazyScreen(() => import('./archive/DiseaseDetail')),
        options: appStackNavigationOptions({ title: '确诊疾病' }),
      },
      MineHealthData: {
        screen: lazyScreen(() => import('./summary/MineHealthData')),
        options: appStackNavigationOptions(({ theme: { colors } }) => ({
          title: '健康数据',
          headerStyle: { backgroundColor: colors.lightGray },
          animateElements: ['background', 'title'],
        })),
      },
      BindToilet: { screen: lazyScreen(() => import('./screens/BindToilet')), options: overlay },
      UserGuide: { screen: lazyScreen(() => import('../guides/UserGuide')), options: overlay },
      MineHealthRecordScreen: {
        screen: lazyScreen(() => import('./health_record/MineHealthRecordScreen')),
        options: appStackNavigationOptions({ title: '我的健康档案' }),
      },
      MineHealthRecordDetailScreen: {
        screen: lazyScreen(() => import('./health_record/MineHealthRecordDetailScreen')),
        options: appStackNavigationOptions({ title: '详情' }),
      },
      MineHealthRecordPublishScreen: {
        screen: lazyScreen(() => import('./health_record/MineHealthRecordPublishScreen')),
        options: appStackNavigationOptions({ title: '', float: true }),
        // Only a link that leaves images out is accepted. One with images set to a list of paths
        // is refused, and so is one with an empty list, because the test is for undefined and not
        // for length. Screens inside the app can still pass images when they navigate here.
        acceptsLink: ({ images }) => images === undefined, // it would name any file of the phone
      },
    });
  },
};
