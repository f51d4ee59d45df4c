import type { Preferences } from '../storage';
import { ClientSettings } from './ClientSettings';

/** Features that only phones whose preferences name them show. */
export class ExperimentsSettings extends ClientSettings {
  constructor(preferences: Preferences) {
    super(preferences, 'experiments', [
      { key: 'enableExperiments', title: '尝鲜实验功能', type: 'boolean', defaultValue: false },
      { key: 'enableNewTabs', title: '尝鲜实验功能', type: 'boolean', defaultValue: false },
    ]);
  }

  get enableExperiments() {
    return this.getValue('enableExperiments') as boolean;
  }

  set enableExperiments(value) {
    this.change('enableExperiments', value);
  }
}
