import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { phone } from '../../../platform/phone';
import { RequestError } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { UserPreferenceKeys } from '../../../ground/storage';
import { fieldOf, propertyOf, textOf, toField, valueOf, type ProfileDocument } from './profileProperties';

export interface AvatarState {
  filename?: string;
  status: 'init' | 'loading' | 'loaded' | 'failed';
  localPath?: string;
}

const PARTNER_PROJECT_TAGS = ['proj_x52', 'proj_x52_demo', 'proj_x52_test'];

const storedName = (filename: string) => `avatar_${filename}`;

/** The account's profile. The last one received stays at hand, so that a start without a line has a name to show. */
export class UserProfileModel {
  readonly session: Session;
  loaded = false;
  _profile: ProfileDocument | null = null;
  _avatar: AvatarState = { status: 'init' };

  constructor({ session }: { session: Session }) {
    this.session = session;
    makeObservable<this, 'hold' | 'setAvatar'>(this, {
      loaded: observable,
      _profile: observableRef,
      _avatar: observableRef,
      name: computed,
      isx52User: computed,
      hold: action,
      setAvatar: action,
    });
    const saved = session.preferences.getItem<ProfileDocument>(UserPreferenceKeys.USER_PROFILE);
    if (saved) this.take(saved);
    this.load().catch((error: unknown) => console.error(`Load user profile failed with uid ${this.uid}`, error));
  }

  get uid() {
    return this.session.uid;
  }

  get name() {
    return this.getPropertyValue('name') as string | null;
  }

  get mobile() {
    return this.getPropertyValue('mobile') as string | null;
  }

  get gender() {
    return this.getPropertyValue('gender') as string | null;
  }

  get birthDate() {
    return this.getPropertyValue('birthDate') as string | null;
  }

  get height() {
    return this.getPropertyValue('height') as number | string | null;
  }

  get weight() {
    return this.getPropertyValue('weight') as number | string | null;
  }

  get avatar() {
    return this._avatar;
  }

  get isx52User() {
    return this._profile?.tags?.some((tag) => PARTNER_PROJECT_TAGS.includes(tag)) ?? false;
  }

  getProperty(key: string) {
    const property = propertyOf(key);
    if (!property || !this._profile) return null;
    const value = valueOf(property, this._profile);
    return { ...property, value, valueText: textOf(property, value) };
  }

  getPropertyValue(key: string) {
    return this.getProperty(key)?.value ?? null;
  }

  async load() {
    const profile = await this.session.requestBaseApi<ProfileDocument>(this.path('profile'));
    if (!profile) throw new Error('The server sent no profile');
    this.take(profile);
  }

  async updateProperty(key: string, value: unknown) {
    const property = propertyOf(key);
    if (!property) throw new Error(`Cannot update: ${key} no such key`);
    await this.updateField(fieldOf(property), toField(property, value));
  }

  async uploadAvatar({ path, mime }: { path: string; mime: string }) {
    const upload = await this.session.requestBaseApi<{ filename: string; signed_url: string; headers?: Record<string, string> }>(
      this.path('avatar_uploads'),
      { request: { method: 'POST', body: { mime } } },
    );
    const { filename, signed_url: url, headers } = upload!;
    const { status } = await phone.files.upload({ path, url, headers });
    if (status >= 400) throw new RequestError(status);
    await this.session.fileStore.download(storedName(filename), `file://${path}`);
    await this.updateField('avatar', { filename });
    await this.load();
  }

  /** Brings the profile's picture onto the phone. */
  async loadAvatar(refresh = true) {
    const { filename, download } = this._profile?.avatar ?? {};
    const { localPath } = this._avatar;
    if (!filename) return this.setAvatar({ status: 'loaded', localPath });
    if (filename === this._avatar.filename && this._avatar.status === 'loaded') return;

    this.setAvatar({ filename, status: 'loading', localPath });
    try {
      const { fileStore } = this.session;
      const name = storedName(filename);
      if (!(await fileStore.exists(name))) {
        const expired = !download?.url || (download.expires ?? Infinity) < Date.now() / 1000;
        if (refresh && expired) return await this.load();
        await fileStore.download(name, download?.url ?? '');
      }
      this.setAvatar({ filename, status: 'loaded', localPath: fileStore.fullPath(name) });
    } catch (error) {
      console.error('Load avatar error', error);
      this.setAvatar({ filename, status: 'failed', localPath });
    }
  }

  async addTag(tag: string) {
    await this.session.requestBaseApi(this.path('tags'), { request: { method: 'POST', body: { tag } } });
  }

  private async updateField(field: keyof ProfileDocument, value: unknown) {
    if (!this._profile) throw new Error('Cannot update when not loaded');
    await this.session.requestBaseApi(this.path('profile'), { request: { method: 'PUT', body: { [field]: value } } });
    this.take({ ...this._profile, [field]: value });
  }

  private take(profile: ProfileDocument) {
    // An answer after the sign-out must not bring the person's data back to the phone.
    if (this.session.ended) return;
    this.hold(profile);
    this.session.preferences
      .setItem(UserPreferenceKeys.USER_PROFILE, profile)
      .catch((error: unknown) => console.error('Failed to save the profile', error));
    void this.loadAvatar(false);
  }

  private hold(profile: ProfileDocument) {
    this._profile = profile;
    this.loaded = true;
  }

  private setAvatar(avatar: AvatarState) {
    this._avatar = avatar;
  }

  private path(resource: string) {
    return `/users/${this.uid}/${resource}`;
  }
}
