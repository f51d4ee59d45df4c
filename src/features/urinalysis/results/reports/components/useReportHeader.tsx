import { useLayoutEffect } from 'react';

import { BodyText } from '../../../../../common/components/text/typography';
import { appStackNavigationOptions } from '../../../../../navigation/appStackNavigationOptions';
import { NavigationBackButton, NavigationButton, NavigationShareButton } from '../../../../../navigation/headerButtons';
import type { ScreenProps } from '../../../../../navigation/routeTypes';
import type { PageHeader } from '../pages/reportActions';

interface ReportHeaderParts extends ScreenProps<'UrinalysisReport'> {
  title: string;
  header: PageHeader;
  /** Nobody shares the report of somebody else. */
  isOwner: boolean;
  onShare: () => void;
}

/** Gives the screen the header that its page asks for. */
export function useReportHeader({ navigation, route, title, header, isOwner, onShare }: ReportHeaderParts) {
  const { color, tintColor = color ? 'white' : 'gray', canShare, resultIds } = header;
  useLayoutEffect(() => {
    const options = appStackNavigationOptions({
      title: color ? title : '',
      float: !color,
      showBorder: false,
      headerStyle: color ? { backgroundColor: color } : undefined,
      headerTitleStyle: color ? { color: 'white' } : undefined,
      // Leaves room for both buttons.
      headerTitleContainerStyle: { maxWidth: '46%' },
      headerLeft: <NavigationBackButton color={tintColor} />,
      headerRight: isOwner && (
        <>
          {resultIds && (
            <NavigationButton onPress={() => navigation.navigate('ResultData', { docIds: resultIds, title })}>
              <BodyText color={tintColor}>数据</BodyText>
            </NavigationButton>
          )}
          {canShare && <NavigationShareButton color={tintColor} onPress={onShare} />}
        </>
      ),
    });
    navigation.setOptions(options({ navigation, route }));
  });
}
