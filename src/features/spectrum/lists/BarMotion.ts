/*
 * Holds the animated positions and opacities of a bar of entries and the block behind the chosen
 * one. The constructor puts everything in place without movement, and choose then glides all parts
 * to the new layout together.
 */
import { Motion } from '../../../platform/views/Motion';
import { RING_WIDTH } from '../sizes';
import { placesInBar } from './placesInBar';

const MOVE_MS = 300;

const looks = (isChosen: boolean) => ({ icon: { opacity: isChosen ? 1 : 0.3 }, name: { opacity: isChosen ? 1 : 0 } });

/** Moves the parts of the bar to where they belong. */
export class BarMotion {
  readonly block: Motion;
  readonly entries: readonly { place: Motion; icon: Motion; name: Motion }[];

  /**
   * The number of entries is settled here for good, and chosen must be one of their positions,
   * since the block takes its place from it.
   */
  constructor(
    entries: number,
    private chosen: number,
  ) {
    const places = placesInBar(entries, chosen, RING_WIDTH);
    this.block = new Motion({ translateX: places[chosen] });
    this.entries = places.map((translateX, index) => {
      const { icon, name } = looks(index === chosen);
      return { place: new Motion({ translateX }), icon: new Motion(icon), name: new Motion(name) };
    });
  }

  /**
   * Choosing the same entry again starts nothing. Otherwise all entries move, not just two,
   * because their places depend on which one is chosen.
   */
  choose(chosen: number) {
    if (chosen === this.chosen) return;
    this.chosen = chosen;
    const places = placesInBar(this.entries.length, chosen, RING_WIDTH);
    void this.block.glideTo({ translateX: places[chosen] }, MOVE_MS, 'inOut');
    this.entries.forEach(({ place, icon, name }, index) => {
      const look = looks(index === chosen);
      void place.glideTo({ translateX: places[index] }, MOVE_MS, 'inOut');
      void icon.glideTo(look.icon, MOVE_MS, 'inOut');
      void name.glideTo(look.name, MOVE_MS, 'inOut');
    });
  }
}
