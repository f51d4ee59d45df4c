import type { ComponentType, RefObject } from 'react';

import type { Hud } from '../components/Hud';
import { HudExamples } from './HudExamples';
import { SharingExamples } from './SharingExamples';
import { SheetExamples } from './SheetExamples';

export interface ExamplesProps {
  /** That of the page. */
  hud: RefObject<Hud | null>;
}

/** What the page to try the kit shows, in its order: a title, and a component with the piece in each of its states. */
export const examples: readonly { title: string; Examples: ComponentType<ExamplesProps> }[] = [
  { title: '加载与短消息', Examples: HudExamples },
  { title: '分享', Examples: SharingExamples },
  { title: '面板与对话框', Examples: SheetExamples },
];
