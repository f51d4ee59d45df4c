/*
 * Picks the iOS status bar style from the name of the screen that has come to the front. Names in
 * `darkScreens` get light content, any other name dark content.
 */
import { phone } from '../platform/phone';
import type { StatusBarStyle } from '../platform/statusBar';

/** Screens with a dark header, on which the status bar must be light. */
export const darkScreens: readonly string[] = [
  'HealthLine',
  'HealthTestHomeTalvenu',
  'TalvenuGuide',
  'JourneyHome',
  'Mine',
  'MessageCenter',
  'JourneyV4Home',
  'Calendar',
  'MessageServiceScreen',
  'All',
  'Basic',
  'Office',
  'Ecg',
  'HealthTest',
  'JourneyCenter',
  'HealthSicknessListScreen',
  'SicknessDetailScreen',
  'EditActionScreen',
  'RecordsList',
  'RecordsHome',
  'AddRecord',
  'ScaleReport',
  'TestReports',
  'WeekScreen',
  'Scan',
  'ConvDetail',
  'DoctorDetail',
  'FamilyAgreement',
  'FamilyMembers',
];

/** Android colours its status bar by itself. */
export class StatusBarStyler {
  /**
   * The style set last. It is undefined at first, so the first screen on iOS sets one in any case.
   */
  private style?: StatusBarStyle;

  onScreenChange({ name }: { key: string; name: string }) {
    if (phone.platformName !== 'ios') return;
    const style = darkScreens.includes(name) ? 'light-content' : 'dark-content';
    // Going from `Mine` to `Calendar` stays light and ends here, without a call to the phone.
    if (style === this.style) return;
    this.style = style;
    phone.statusBar.setStyle(style);
  }
}
