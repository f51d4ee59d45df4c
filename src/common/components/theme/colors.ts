export const colorsDefault = {
  main: '#36C3BF',
  main2: '#44C9B0',
  mainGround: '#F9FAFB',
  sub: '#FAC457',
  sub2: '#FF9C91',
  extra2: '#4563CD',

  normal: '#4BC3BB',
  warn: '#FABF5A',
  alert: '#FF6D6B',
  danger: '#E64528',

  green: '#00DCCA',
  yellow: '#FDC91A',
  orange: '#FDA01A',
  red: '#FA6B6B',

  dark: '#131313',
  gray: '#171717',
  gray70: '#171717B3',
  gray50: '#17171780',
  gray35: '#17171759',
  gray30: '#1717174D',
  gray15: '#17171726',
  gray10: '#1717171A',
  brightGray: '#595A6C',
  lightGray: '#F7F7F7',
  lineGray: '#E6E7EB',
  lineGray2: '#0000000D',
  cardButton: '#6E778F',

  white: '#FFFFFF',
  white75: '#FFFFFFBF',
  white50: '#FFFFFF80',
  white40: '#FFFFFF66',
  white30: '#FFFFFF4D',
  white10: '#FFFFFF1A',
  transparent: 'transparent',

  water: '#6CA4F5',
  vc: '#FEB26A',
  rope: '#E88083',
  shoulder: '#9C9EE8',
  jogging: '#6DC1A7',
  journeySit: '#59CEE3',
  journeySit35: '#59CEE3E3',
  journeySit10: '#59CEE31A',

  urineMain: '#FABF5A',
  urineGround: '#FAF7F2',
  bloodPressureMain: '#4BC3BB',
  bloodPressureGround: '#EFF7F7',
  bloodGlucoseMain: '#FD8489',
  bloodGlucoseGround: '#FAF2F3',
  indexGround: '#DDC8AF',

  vip: '#F3CE88',
  vipHighlight: '#FBDC81',
  vipText: '#815A12',
  vipText70: '#AA7D2B',
  vipText35: '#C1964C',
};

export type ColorName = keyof typeof colorsDefault;

/** The colour of a result, an index or a risk that the server has graded; `default` where there is no grade. */
export const levelColors = {
  good: '#00DCCA',
  average: '#00DCCA',
  alert: '#FDC91A',
  poor: '#FF9500',
  dangerous: '#FA6B6B',
  unknown: '#1717171A',
  no_data: '#1717171A',
  default: '#1717171A',
};
