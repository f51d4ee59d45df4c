import type { ComponentType } from 'react';

import type { PannelModels } from '../../app/pannels';
import type { IconName } from '../../common/components/icons/Icon';
import type { DataRecord } from '../../health_data/collectors';
import type { Navigation } from '../../navigation/routeTypes';

/** What the view of one day of a kind gets. */
export interface DayProps<Kind extends DataRecord> {
  /** "YYYY-MM-DD" */
  date: string;
  /** The records of the day, newest first; never empty. */
  list: readonly Kind[];
  navigation: Navigation;
}

/** A way to a new record. Its title stands in the sheet that offers several. */
export type WayToAdd =
  | { type: 'addRecord'; title?: string }
  /** Measures with a device of the person's own. */
  | { type: 'tpDevice'; title?: string; deviceType: string };

export interface RecordTypeConfig {
  /** Where the records come from, and who is told of a change. */
  modelId: keyof PannelModels;
  title: string;
  listTitle: string;
  listSubtitle: string;
  /** An SVG drawing of 120 × 120 for a black ground. */
  listPic: string;
  /** Marks a day with records. */
  dateIcon: IconName;
  emptyIcon: IconName;
  emptyText: string;
  /** On the button of an empty day, in place of "添加" and the title. */
  emptyBtn?: string;
  /** Without it, only devices make such records. */
  howToAdd?: readonly WayToAdd[];
  /** Each view knows what its own records are. */
  Content: ComponentType<DayProps<never>>;
}
