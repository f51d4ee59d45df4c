import { action, makeObservable, observable } from 'mobx';

import { CONFIG } from '../../ground/requests';
import type { Preferences } from '../../ground/storage';
import { isWebAddress } from '../../platform/webAddress';

const RECORD = 'endpoints';

interface SavedEndpoints {
  currentEp?: string;
  endpoints?: string[];
}

/** The servers that a tester has added, and the one that the app talks to. */
export class EndpointManager {
  /** The server that the build names. */
  readonly defaultEp = CONFIG.api_endpoint;
  endpoints: string[];
  currentEp: string;

  constructor(readonly preferences: Preferences) {
    const saved = preferences.clientPreferences.get<SavedEndpoints>(RECORD, {});
    // Earlier versions took any text.
    this.endpoints = (saved.endpoints ?? []).filter(isWebAddress);
    this.currentEp = isWebAddress(saved.currentEp) ? saved.currentEp : this.defaultEp;
    CONFIG.api_endpoint = this.currentEp;
    makeObservable<this, 'use'>(this, {
      endpoints: observable,
      currentEp: observable,
      add: action,
      setCurrent: action,
      remove: action,
      use: action,
    });
    // Another build can name a server that was added by hand.
    this.remove(this.defaultEp);
  }

  add(endpoint: string) {
    if (this.isKnown(endpoint)) return;
    this.endpoints.push(endpoint);
    this.use(endpoint);
  }

  setCurrent(endpoint: string) {
    if (this.isKnown(endpoint)) this.use(endpoint);
  }

  remove(endpoint: string) {
    if (!this.endpoints.includes(endpoint)) return;
    this.endpoints = this.endpoints.filter((other) => other !== endpoint);
    this.save();
  }

  isKnown(endpoint: string) {
    return endpoint === this.defaultEp || this.endpoints.includes(endpoint);
  }

  save() {
    const { currentEp, endpoints } = this;
    this.preferences.clientPreferences
      .save(RECORD, { currentEp, endpoints: [...endpoints] })
      .catch((error: unknown) => console.error('Failed to save the endpoints', error));
  }

  private use(endpoint: string) {
    this.currentEp = endpoint;
    CONFIG.api_endpoint = endpoint;
    this.save();
  }
}
