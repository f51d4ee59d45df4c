import { IconNames, type IconName } from '../../common/components/icons/Icon';
import {
  ecgPicture,
  officeBackground,
  officeDecoration,
  urinalysisBackground,
  urinalysisDecoration,
  type ReportPicture,
} from './reportPictures';

interface TestReportStyle {
  bgColor: string;
  /** Lies over the card of a report. */
  decorateBgPic: ReportPicture;
  /** Lies behind the card of a test. */
  basicBgPic: ReportPicture;
  icon: IconName;
}

const urinalysis: TestReportStyle = {
  bgColor: '#6BC7B7',
  decorateBgPic: urinalysisDecoration,
  basicBgPic: urinalysisBackground,
  icon: IconNames.BASIC_URINALYSIS_REPORT,
};
const ecg: TestReportStyle = { bgColor: '#FC938E', decorateBgPic: ecgPicture, basicBgPic: ecgPicture, icon: IconNames.ECG };
const office: TestReportStyle = {
  bgColor: '#6E9EE7',
  decorateBgPic: officeDecoration,
  basicBgPic: officeBackground,
  icon: IconNames.OFFICE,
};

/** How the cards of tests and of their reports look, by the type of the report. */
export const TEST_REPORT_TYPE = {
  BasicUrinalysisReport: urinalysis,
  BasicUrinalysisReportV2: urinalysis,
  BasicUrinalysisReportV3: urinalysis,
  ECGReport: ecg,
  EcgReport: ecg,
  OfficeHealthReport: office,
  OfficeHealthReportV2: office,
  /** For a report without a type, or of one that has no style. */
  Default: urinalysis,
};

export const reportStyleOf = (type = ''): TestReportStyle =>
  Object.hasOwn(TEST_REPORT_TYPE, type) ? TEST_REPORT_TYPE[type as keyof typeof TEST_REPORT_TYPE] : TEST_REPORT_TYPE.Default;
