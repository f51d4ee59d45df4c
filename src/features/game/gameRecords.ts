import { anyId, flag, listOf, number, recordOf, text, type Read } from '../../ground/readers';

const readPlant = recordOf({ name: text }, { fertilizer: number, progress: number, mature: flag });
const readBasket = recordOf({ plant_name: text }, { amount: number });

/** How far the player has come. Fertilizer is counted in grams. */
const progress = { fertilizer_amount: number, current_plant: readPlant, harvest_baskets: listOf(readBasket) };

const readDescription = recordOf({ name: text, progress_fertilizer: number, max_progress: number }, { title: text });

const readTask = recordOf(
  { id: anyId },
  {
    name: text,
    category: text,
    title: text,
    description: text,
    /** What it has granted so far. */
    total_amount: number,
    collected_amount: number,
    max_collect_times: number,
    current_collect_times: number,
  },
);

/** The game as the server defines it, with the progress that a new player begins with. */
export const readGame = recordOf({}, { ...progress, plant_descriptions: listOf(readDescription), tasks: listOf(readTask) });

/** What the app has stored after the last move. */
export const readSnapshot = recordOf({}, { ...progress, tasks: listOf(recordOf({ id: anyId }, { collected_amount: number })) });

export type GameDefinition = Read<typeof readGame>;
export type Snapshot = Read<typeof readSnapshot>;
export type StoredPlant = Read<typeof readPlant>;
export type StoredBasket = Read<typeof readBasket>;
export type DescriptionRecord = Read<typeof readDescription>;
export type TaskRecord = Read<typeof readTask>;
export type StoredTask = Pick<TaskRecord, 'id' | 'collected_amount'>;

/** What plants and tasks change the stock with. False when there is too little. */
export interface StockOptions {
  incFertilizer: (amount: number) => boolean;
}
