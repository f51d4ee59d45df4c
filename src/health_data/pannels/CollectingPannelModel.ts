import type { PannelModel } from './PannelModel';

interface StandingCollector {
  collect(): Promise<void>;
  destroy(): void;
  enableAutoFetch(): void;
  disableAutoFetch(): void;
}

/** A panel lives as its collector does. */
export abstract class CollectingPannelModel<Collector extends StandingCollector> implements PannelModel {
  constructor(readonly collector: Collector) {}

  async start() {
    await this.collector.collect();
  }

  stop() {
    this.collector.destroy();
  }

  foreground() {
    this.collector.enableAutoFetch();
  }

  background() {
    this.collector.disableAutoFetch();
  }
}
