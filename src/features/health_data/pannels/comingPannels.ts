import type { PannelBundle, PannelModel, PannelParts } from './PannelModel';
import { ResultDataPannelModel } from './ResultDataPannelModel';

/** Holds the place of a panel that is still to come, with the newest document of its category. */
export const comingResultPannel = <const Id extends string>(id: Id) =>
  ({
    id,
    PannelModel: class extends ResultDataPannelModel {
      constructor(parts: PannelParts) {
        super(parts, id);
      }
    },
  }) satisfies PannelBundle;

class EmptyPannelModel implements PannelModel {
  async start() {}

  stop() {}

  foreground() {}

  background() {}
}

/** Holds the place of a panel whose source is still to come, too. */
export const comingPannel = <const Id extends string>(id: Id) => ({ id, PannelModel: EmptyPannelModel }) satisfies PannelBundle;
