/*
 * Builds the header options of the basic report from a level that may not be known yet.
 */
import type { HeaderWishes } from '../../../../navigation/appStackNavigationOptions';
import { NavigationBackButton } from '../../../../navigation/headerButtons';
import type { ReportLevel } from './basicReport';
import { levelLook } from './look';

/** In the colour of the report, as soon as that is known. */
export function reportHeader(level: unknown): HeaderWishes {
  // The cast adds undefined to the type, because a level that is still missing finds no entry.
  const look = levelLook[level as ReportLevel] as (typeof levelLook)[ReportLevel] | undefined;
  return {
    title: '基础健康检测报告',
    float: true,
    showBorder: false,
    animateElements: ['background'],
    backgroundStyle: look && { backgroundColor: look.ground },
    headerTitleStyle: look && { color: 'white' },
    // Gray until the ground colour is known, since white needs that ground behind it.
    headerLeft: () => <NavigationBackButton color={look ? 'white' : 'gray'} />,
  };
}
