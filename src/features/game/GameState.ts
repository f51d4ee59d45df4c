/*
 * Keeps the garden in MobX observables and changes it with the player's moves. updateRemote fills
 * it from a definition and a stored snapshot, first in the constructor and later in place, and
 * clientSnapshot turns it back into a record of the same shape as the stored one. The factories
 * hand incFertilizer to plants and tasks, so the stock has one owner while they decide when it
 * changes. Nothing is stored here: whoever makes a move has to see to that.
 */
import { action, makeObservable, observable, observableRef } from 'mobx';

import type { GameDefinition, Snapshot } from './gameRecords';
import { PlantDescription, PlantFactory, type Plant, type PlantBasket } from './plants';
import { TaskFactory, type FertilizerCollectionTask } from './tasks';

const isThere = <Value>(value: Value | null): value is Value => value !== null;

/** One plant at a time, the harvest, and the fertilizer that the player has and can earn. */
export class GameState {
  plantDescriptions: readonly PlantDescription[] = [];
  /** In stock, in grams. */
  fertilizerAmount = 0;
  currentPlant: Plant | null = null;
  harvestBasketes: readonly PlantBasket[] = [];
  tasks: readonly FertilizerCollectionTask[] = [];
  remoteState: GameDefinition = {};
  plantFactory!: PlantFactory;
  taskFactory!: TaskFactory;

  constructor(definition: GameDefinition, snapshot?: Snapshot | null) {
    makeObservable(this, {
      plantDescriptions: observableRef,
      fertilizerAmount: observable,
      currentPlant: observableRef,
      harvestBasketes: observableRef,
      tasks: observableRef,
      remoteState: observableRef,
      updateRemote: action,
      incFertilizer: action,
      harvest: action,
      seed: action,
    });
    this.updateRemote(definition, snapshot);
  }

  /** What the player has stored wins over what the definition begins with. */
  updateRemote(definition: GameDefinition, snapshot?: Snapshot | null) {
    const { plant_descriptions = [], tasks = [] } = definition;
    const options = { incFertilizer: (amount: number) => this.incFertilizer(amount) };
    this.plantDescriptions = plant_descriptions.map((description) => new PlantDescription(description));
    this.plantFactory = new PlantFactory(this.plantDescriptions, options);
    this.taskFactory = new TaskFactory(options);

    // The snapshot replaces the definition as a whole, not field by field. With 60 in the
    // definition and a snapshot without an amount, the stock is 0.
    const { fertilizer_amount = 0, current_plant, harvest_baskets = [] } = snapshot ?? definition;
    this.fertilizerAmount = fertilizer_amount;
    this.currentPlant = this.plantFactory.plantFromState(current_plant);
    this.harvestBasketes = harvest_baskets.map((basket) => this.plantFactory.basketFromState(basket)).filter(isThere);
    this.tasks = tasks
      .map((task) => {
        // Tasks are matched by id. One that is already held is updated and kept as the same
        // object; one that is missing from the new definition drops out.
        const stored = snapshot?.tasks?.find(({ id }) => id === task.id);
        const known = this.tasks.find(({ id }) => id === task.id);
        known?.updateRemote(task, stored);
        return known ?? this.taskFactory.createTask(task, stored);
      })
      .filter(isThere);
    this.remoteState = definition;
  }

  clientSnapshot() {
    const stateOf = <State>({ state }: { state: State }) => state;
    return {
      fertilizer_amount: this.fertilizerAmount,
      current_plant: this.currentPlant?.state ?? null,
      harvest_baskets: this.harvestBasketes.map(stateOf),
      tasks: this.tasks.map(stateOf),
    };
  }

  /** Says whether it did: the stock never falls below nothing. */
  incFertilizer(amount: number) {
    // With 25 in stock, -25 leaves 0, while -30 is refused and changes nothing.
    if (this.fertilizerAmount + amount < 0) return false;
    this.fertilizerAmount += amount;
    return true;
  }

  fertilize(amount: number) {
    // Nothing is subtracted here: the plant takes what it uses through the incFertilizer of its
    // options.
    if (this.fertilizerAmount >= amount) this.currentPlant?.fertilize(amount);
  }

  harvest() {
    if (!this.currentPlant?.mature) return;
    const { name } = this.currentPlant;
    // A new kind goes to the end, so the baskets stay in the order of the first harvests.
    if (!this.harvestBasketes.some(({ plantName }) => plantName === name))
      this.harvestBasketes = [...this.harvestBasketes, this.plantFactory.emptyBasket(name)].filter(isThere);
    this.harvestBasketes.find(({ plantName }) => plantName === name)?.inc();
    this.currentPlant = null;
  }

  seed(name: string) {
    // A plant that already stands is kept, and an unknown name leaves the bed empty.
    this.currentPlant ??= this.plantFactory.newPlant(name);
  }
}
