import { action, makeObservable, observableRef } from 'mobx';

import type { ClientPreferences, Preferences } from '../storage';

interface Setting {
  key: string;
  title: string;
  type: 'boolean';
  defaultValue: unknown;
}

/** A group of app-wide settings, kept as one record among the client preferences. */
export class ClientSettings {
  _data: Record<string, unknown>;
  private readonly client: ClientPreferences;

  constructor(
    preferences: Preferences,
    private readonly name: string,
    readonly settings: readonly Setting[],
  ) {
    this.client = preferences.clientPreferences;
    this._data = this.client.get(name, {});
    makeObservable(this, { _data: observableRef, setValue: action });
  }

  getValue(key: string): unknown {
    const setting = this.find(key);
    return setting && (this._data[key] ?? setting.defaultValue);
  }

  async setValue(key: string, value: unknown) {
    if (!this.find(key)) return;
    this._data = { ...this._data, [key]: value };
    await this.client.save(this.name, this._data);
  }

  /** For setters, which cannot wait: the new value holds for this run even if it cannot be saved. */
  protected change(key: string, value: unknown) {
    this.setValue(key, value).catch((error: unknown) => console.error(`Failed to save setting ${key}`, error));
  }

  private find(key: string) {
    return this.settings.find((setting) => setting.key === key);
  }
}
