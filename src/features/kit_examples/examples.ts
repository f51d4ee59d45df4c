import type { ComponentType, RefObject } from 'react';

import type { Hud } from '../../common/components/dialogs/Hud';
import { ActionExamples } from './ActionExamples';
import { ChartExamples } from './ChartExamples';
import { ControlExamples } from './ControlExamples';
import { CouponExamples } from './CouponExamples';
import { DateExamples } from './DateExamples';
import { HiddenPageExamples } from './HiddenPageExamples';
import { HudExamples } from './HudExamples';
import { IconExamples } from './IconExamples';
import { JourneyExamples } from './JourneyExamples';
import { JourneyReportExamples } from './JourneyReportExamples';
import { OverContentExamples } from './OverContentExamples';
import { PeopleExamples } from './PeopleExamples';
import { PlaceholderExamples } from './PlaceholderExamples';
import { PlanExamples } from './PlanExamples';
import { ReportStyleExamples } from './ReportStyleExamples';
import { RiskExamples } from './RiskExamples';
import { RoundExamples } from './RoundExamples';
import { SharingExamples } from './SharingExamples';
import { SheetExamples } from './SheetExamples';
import { SmallPieceExamples } from './SmallPieceExamples';
import { SwipeExamples } from './SwipeExamples';
import { TalkExamples } from './TalkExamples';
import { TestExamples } from './TestExamples';
import { TextExamples } from './TextExamples';

export interface ExamplesProps {
  /** That of the page. */
  hud: RefObject<Hud | null>;
}

/** What the page to try the kit shows, in its order: a title, and a component with the piece in each of its states. */
export const examples: readonly { title: string; Examples: ComponentType<ExamplesProps> }[] = [
  { title: '加载与短消息', Examples: HudExamples },
  { title: '面板与对话框', Examples: SheetExamples },
  { title: '分享', Examples: SharingExamples },
  { title: '控件', Examples: ControlExamples },
  { title: '图表', Examples: ChartExamples },
  { title: '检测与报告的样式', Examples: ReportStyleExamples },
  { title: '检测指引与芯片槽', Examples: TestExamples },
  { title: '文字', Examples: TextExamples },
  { title: '图标', Examples: IconExamples },
  { title: '日期', Examples: DateExamples },
  { title: '气泡与下拉刷新', Examples: OverContentExamples },
  { title: '聊天列表', Examples: TalkExamples },
  { title: '聊天的底栏', Examples: RoundExamples },
  { title: '头像', Examples: PeopleExamples },
  { title: '图片、朗读与进度', Examples: SmallPieceExamples },
  { title: '滑动', Examples: SwipeExamples },
  { title: '未开放的页面', Examples: HiddenPageExamples },
  { title: '优惠券', Examples: CouponExamples },
  { title: '旅程的行动', Examples: JourneyExamples },
  { title: '旅程的报告', Examples: JourneyReportExamples },
  { title: '日历的行动', Examples: ActionExamples },
  { title: '检测计划的一周', Examples: PlanExamples },
  { title: '指数与风险', Examples: RiskExamples },
  { title: '占位与阴影', Examples: PlaceholderExamples },
];
