import type { Preferences } from '../storage';
import { ClientSettings } from './ClientSettings';

/** The display and notification choices of the settings screen. */
export class ThemeSettings extends ClientSettings {
  constructor(preferences: Preferences) {
    super(preferences, 'theme', [
      { key: 'bigText', title: '放大文字', type: 'boolean', defaultValue: false },
      { key: 'accuratePush', title: '精准推送', type: 'boolean', defaultValue: true },
    ]);
  }

  get bigText() {
    return this.getValue('bigText') as boolean;
  }

  set bigText(value) {
    this.change('bigText', value);
  }

  get accuratePush() {
    return this.getValue('accuratePush') as boolean;
  }

  set accuratePush(value) {
    this.change('accuratePush', value);
  }
}
