import { StyleSheet } from 'react-native';

import { phone } from '../../../platform/phone';

export const FontSize = {
  smallText: 10,
  tipSize: 12,
  normalText: 16,
  titleText: 18,
  largeText: 24,
  middleLargeText: 42,
  mostLargeText: 48,
};

export const Colors = {
  backgroundColor: '#FFFFFF',
  darkBackgroundColor: 'rgba(127,132,146,0.1)',
  cardBackgroundColor: '#FFFFFF',
  primaryColorI: '#283048',
  primaryColor: '#859398',
  alertColor: '#FF3B30',
  readyColor: '#4E8858',
  titleTextColor: '#283048',
  normalTextColor: '#283048',
  normalTextColorI: 'rgba(40,48,72, 0.8)',
  normalTextReverseColor: '#FFFFFF',
  additionalTextColor: '#859398',
  borderColor: 'rgba(40, 48, 72, 0.1)',
  reverseBorderColor: 'rgba(127,132,146, 0.2)',
  inputText: 'rgba(255,255,255, 0.5)',
  inputUnderLineColor: 'rgba(255,255,255, 0.5)',
  buttonColor: '#F4F4F4',
  noIdeaStateActionButtonColor: '#2D90E5',
};

/** What older screens style themselves with; newer ones use the theme. */
export const Theme = { fonts: FontSize, palette: Colors };

const isIos = phone.platformName === 'ios';

export const CommonStyles = StyleSheet.create({
  container: {
    flex: 1,
    flexDirection: 'column',
    justifyContent: 'flex-start',
    alignItems: 'center',
    backgroundColor: Colors.backgroundColor,
  },
  navHeader: {
    flex: 1,
    flexDirection: 'row',
    justifyContent: 'space-between',
    alignItems: 'center',
    height: isIos ? 64 : 44,
    paddingTop: isIos ? 20 : 0,
    marginBottom: 2,
  },
  navTitleText: { fontSize: FontSize.titleText, color: Colors.titleTextColor },
  smallText: { fontSize: FontSize.smallText },
  normalText: { fontSize: FontSize.normalText },
  titleText: { fontSize: FontSize.titleText },
  largeText: { fontSize: FontSize.largeText },
  defaultPadding: { padding: 10 },
});
