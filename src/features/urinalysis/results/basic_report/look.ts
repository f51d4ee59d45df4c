import { IconNames, type IconName } from '../../../../common/components/icons/Icon';
import type { ColorName } from '../../../../common/components/theme';
import type { ReportLevel } from './basicReport';

/** By level: of figures, and of the header. */
export const levelLook: Record<ReportLevel, { ink: ColorName; ground: string }> = {
  1: { ink: 'main', ground: '#44C9B0' },
  2: { ink: 'sub', ground: '#FFB522' },
  3: { ink: 'alert', ground: '#FF6D6B' },
};

const stateIcons = new Map<string | undefined, IconName>([
  ['hydration', IconNames.REPORT_WATER],
  ['VC', IconNames.REPORT_VC],
  ['vitality', IconNames.REPORT_VITALITY],
  ['calcium', IconNames.REPORT_CALCIUM],
  ['immunity', IconNames.REPORT_RESISTANCE],
]);

/** Of a state of the body. A new one has none. */
export const stateIcon = (id?: string) => stateIcons.get(id);
