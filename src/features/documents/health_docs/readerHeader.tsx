import { DeviceWidth } from '../../../common/components/edges/deviceSize';
import { IconNames } from '../../../common/components/icons/Icon';
import { appStackNavigationOptions } from '../../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../../navigation/headerButtons';
import { docNavigationOf, quitPageKeyOf } from './docNavigation';
import { titleOf } from './healthDocuments';

/** Of both together. A long title must not lie over them. */
const BUTTONS_WIDTH = 110;

/** The cross leaves all documents at once; from the second page on, a word beside it goes back by one. */
export const readerHeader = appStackNavigationOptions((page) => {
  const isFurther = Boolean(quitPageKeyOf(page));
  return {
    title: titleOf(page.route.params?.docTitle),
    headerLeft: () => (
      <>
        <NavigationBackButton icon={IconNames.CLOSE} onPress={() => docNavigationOf(page).quit()} />
        {isFurther && <NavigationBackButton word="返回" />}
      </>
    ),
    ...(isFurther && { headerTitleContainerStyle: { maxWidth: DeviceWidth - 2 * BUTTONS_WIDTH } }),
  };
});
