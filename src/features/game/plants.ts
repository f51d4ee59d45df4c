/*
 * Keeps the state of plants and harvested vegetables and turns it into stored records and back.
 * PlantFactory looks up the description by name and builds a Plant or PlantBasket from it. Feeding
 * a plant takes the amount from the shared stock through the options, and growth follows from the
 * total it was fed. The state getters return plain objects in the shape that the factory reads.
 */
import { action, makeObservable, observable } from 'mobx';

import type { DescriptionRecord, StockOptions, StoredBasket, StoredPlant } from './gameRecords';

/** A kind of vegetable. */
export class PlantDescription {
  /**
   * The key that ties stored plants and baskets to this description.
   */
  readonly name: string;
  readonly title?: string;
  /** For one step of growth, in grams. */
  readonly progressFertilizer: number;
  /** The step at which it is ripe. */
  readonly maxProgress: number;

  constructor({ name, title, progress_fertilizer, max_progress }: DescriptionRecord) {
    this.name = name;
    this.title = title;
    this.progressFertilizer = progress_fertilizer;
    this.maxProgress = max_progress;
  }
}

export class Plant {
  name: string;
  /** All that it was fed, in grams. */
  fertilizer: number;
  /**
   * Whole steps of growth; fertilize() keeps it at or below maxProgress.
   */
  progress: number;
  mature: boolean;
  /** It has just grown, and nobody has seen it yet. */
  animate = false;

  constructor(
    readonly description: PlantDescription,
    private readonly options: StockOptions,
    { fertilizer, progress, mature }: Partial<StoredPlant> = {},
  ) {
    this.name = description.name;
    this.fertilizer = fertilizer ?? 0;
    this.progress = progress ?? 0;
    this.mature = mature ?? false;
    // MobX annotates fields that already exist, so the values are assigned first.
    makeObservable(this, {
      name: observable,
      fertilizer: observable,
      progress: observable,
      mature: observable,
      fertilize: action,
    });
  }

  get maxProgress() {
    return this.description.maxProgress;
  }

  get progressFertilizer() {
    return this.description.progressFertilizer;
  }

  /**
   * Leaves out animate, so a plant restored from its record starts without a pending animation.
   */
  get state() {
    const { name, fertilizer, progress, mature } = this;
    return { name, fertilizer, progress, mature };
  }

  /**
   * Progress is worked out anew from the total, so leftovers count later: at 100 g a step, 150 g
   * is step 1, and 180 g more makes 330 g, which is step 3.
   */
  fertilize(amount: number) {
    // The order matters: the stock is asked last, so a ripe plant or an amount of 0 takes nothing
    // from it. A falsy answer leaves the plant unchanged.
    if (this.mature || !amount || !this.options.incFertilizer(-amount)) return;
    const before = this.progress;
    this.fertilizer += amount;
    // The cap applies to the steps alone; fertilizer keeps everything that was fed.
    this.progress = Math.min(Math.floor(this.fertilizer / this.progressFertilizer), this.maxProgress);
    this.mature = this.progress >= this.maxProgress;
    // A feed that doesn't complete a step starts no animation.
    if (this.progress > before) this.animate = true;
  }

  finishAnimate() {
    this.animate = false;
  }
}

/** What was harvested of one kind. */
export class PlantBasket {
  amount: number;

  constructor(
    readonly plantDescription: PlantDescription,
    { amount }: Partial<StoredBasket> = {},
  ) {
    this.amount = amount ?? 0;
    makeObservable(this, { amount: observable, inc: action });
  }

  get plantName() {
    return this.plantDescription.name;
  }

  get state() {
    return { plant_name: this.plantName, amount: this.amount };
  }

  inc(count = 1) {
    this.amount += count;
  }
}

/** Gives null for a kind that the game does not describe, or no longer. */
export class PlantFactory {
  constructor(
    private readonly descriptions: readonly PlantDescription[],
    private readonly options: StockOptions,
  ) {}

  /**
   * An absent state has no name and so finds no description, which means that state is present
   * wherever the constructor runs.
   */
  plantFromState(state?: StoredPlant | null) {
    const description = this.describe(state?.name);
    return description && new Plant(description, this.options, state!);
  }

  basketFromState(state?: StoredBasket | null) {
    const description = this.describe(state?.plant_name);
    return description && new PlantBasket(description, state!);
  }

  /**
   * With nothing but a name, the constructor's defaults apply: no fertilizer, step 0, not ripe.
   */
  newPlant(name: string) {
    return this.plantFromState({ name });
  }

  emptyBasket(name: string) {
    return this.basketFromState({ plant_name: name });
  }

  /**
   * Turns the undefined of find() into null, which the callers pass on.
   */
  private describe(name?: string) {
    return this.descriptions.find((description) => description.name === name) ?? null;
  }
}
