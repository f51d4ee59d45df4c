/*
 * Holds one account's profile, offers its fields for reading and changing, and keeps the picture
 * as a file on the phone. The profile lives in a ServerDocument: the getters read it through
 * getProperty, and edits go back through updateField. A reaction calls loadAvatar for each new
 * profile value, so loading, editing and uploading reach the picture by the same path. The
 * picture's state is a separate object that setAvatar replaces whole.
 */
import { action, makeObservable, observableRef, reaction } from 'mobx';

import { timeout } from '../../ground/async';
import { clock } from '../../ground/clock';
import { ServerDocument } from '../../ground/documents/ServerDocument';
import { RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { UserPreferenceKeys } from '../../ground/storage';
import { phone } from '../../platform/phone';
import {
  fieldOf,
  profileDocument,
  propertyOf,
  textOf,
  toField,
  valueOf,
  type ProfileDocument,
} from './profile/profileProperties';

/**
 * While another picture loads, or after it has failed, localPath can still name the earlier one,
 * so there is something to show.
 */
export interface AvatarState {
  filename?: string;
  status: 'init' | 'loading' | 'loaded' | 'failed';
  localPath?: string;
}

const PARTNER_PROJECT_TAGS = ['proj_x52', 'proj_x52_demo', 'proj_x52_test'];

/** The person waits for it, and can do nothing else meanwhile. */
const UPLOAD_MS = 60_000;

/**
 * Uploading, loading and discarding must agree on this name, or an uploaded picture would not be
 * found in the store. 'a.jpg' becomes 'avatar_a.jpg'.
 */
const storedName = (filename: string) => `avatar_${filename}`;

export type ShownProperty = NonNullable<ReturnType<UserProfileModel['getProperty']>>;

export class UserProfileModel {
  readonly session: Session;
  _avatar: AvatarState = { status: 'init' };
  private readonly document: ServerDocument<ProfileDocument>;

  constructor({ session }: { session: Session }) {
    this.session = session;
    this.document = new ServerDocument({
      session,
      key: UserPreferenceKeys.USER_PROFILE,
      storage: session.preferences,
      reader: profileDocument,
      request: () => session.requestBaseApi(this.path('profile')),
    });
    // Kept by reference, because loadAvatar compares the state object by identity. A deep
    // observable would put a proxy in its place.
    makeObservable<this, 'setAvatar'>(this, { _avatar: observableRef, setAvatar: action });
    // Runs at once for a profile that is already there. It passes false so that an expired address
    // does not load the profile from here, which could set off this reaction over and over.
    reaction(
      () => this._profile,
      (profile) => profile && void this.loadAvatar(false),
      { fireImmediately: true },
    );
    this.load().catch((error: unknown) => console.error(`Load user profile failed with uid ${this.uid}`, error));
  }

  get uid() {
    return this.session.uid;
  }

  get loaded() {
    return this._profile !== null;
  }

  get _profile() {
    return this.document.value;
  }

  get name() {
    return this.getPropertyValue('name') as string | null;
  }

  get mobile() {
    return this.getPropertyValue('mobile') as string | null;
  }

  /** Tells whose account it is, also of somebody who has given no name. */
  get nameOrMobile() {
    return this.name || this.mobile || '';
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

  /**
   * One matching tag is enough. Without a profile or without tags the answer is false.
   */
  get isx52User() {
    return this._profile?.tags?.some((tag) => PARTNER_PROJECT_TAGS.includes(tag)) ?? false;
  }

  /**
   * Null for an unknown key as well as for a profile that is not there yet, so a caller cannot
   * tell the two apart.
   */
  getProperty(key: string) {
    const property = propertyOf(key);
    if (!property || !this._profile) return null;
    const value = valueOf(property, this._profile);
    return { ...property, value, valueText: textOf(property, value) };
  }

  getPropertyValue(key: string) {
    return this.getProperty(key)?.value ?? null;
  }

  load() {
    return this.document.loadOrFail();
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
    // Whichever settles first decides. Losing the race does not stop the upload itself.
    const { status } = await Promise.race([phone.files.upload({ path, url, headers }), timeout(UPLOAD_MS)]);
    if (status >= 400) throw new RequestError(status);
    // This comes before the profile names the picture: the reaction to that change then finds the
    // file in the store and needs no download.
    await this.session.fileStore.download(storedName(filename), `file://${path}`);
    await this.updateField('avatar', { filename });
    await this.document.load(); // only for its new address: the picture is there
  }

  /** Brings the profile's picture onto the phone. */
  async loadAvatar(refresh = true) {
    const { filename, download } = this._profile?.avatar ?? {};
    const { localPath } = this._avatar;
    if (!filename) return this.setAvatar({ status: 'loaded', localPath });
    // A picture that is still loading does not return here. The call starts over, and its new
    // state object turns the older call's finish into nothing.
    if (filename === this._avatar.filename && this._avatar.status === 'loaded') return;

    const loading: AvatarState = { filename, status: 'loading', localPath };
    this.setAvatar(loading);
    // Meanwhile a newer profile can have begun to bring another picture, or the same from a better address.
    const finish = (avatar: AvatarState) => this._avatar === loading && this.setAvatar(avatar);
    try {
      const { fileStore } = this.session;
      const name = storedName(filename);
      if (!(await fileStore.exists(name))) {
        // The clock's milliseconds are divided to match expires in seconds: 1700000000 has passed
        // when the clock says 1700000001000. No url counts as expired, a url without expires as
        // lasting.
        const expired = !download?.url || (download.expires ?? Infinity) < clock.now() / 1000;
        // The reaction to the new profile takes over from here. The await matters: without it a
        // failed load would miss the catch below and leave the status at 'loading'.
        if (refresh && expired) return await this.load();
        await fileStore.downloadPicture(name, download?.url ?? '');
      }
      finish({ filename, status: 'loaded', localPath: fileStore.fullPath(name) });
    } catch (error) {
      console.error('Load avatar error', error);
      finish({ filename, status: 'failed', localPath });
    }
  }

  /** The picture on the phone cannot be shown. Without it, the next profile brings it anew. */
  async discardAvatar() {
    const { filename, status } = this._avatar;
    if (!filename || status !== 'loaded') return;
    // Drops the path before the file goes. The 'failed' status also lets loadAvatar past its early
    // return for a loaded picture.
    this.setAvatar({ filename, status: 'failed' });
    await this.session.fileStore.unlink(storedName(filename)).catch((error: unknown) => console.warn(error));
  }

  async addTag(tag: string) {
    await this.session.requestBaseApi(this.path('tags'), { request: { method: 'POST', body: { tag } } });
  }

  /**
   * The first function gives the profile with one field replaced. The second sends that field
   * alone, so the others are not written back.
   */
  private updateField(field: keyof ProfileDocument, value: unknown) {
    return this.document.change(
      (profile) => ({ ...profile, [field]: value }),
      () => this.session.requestBaseApi(this.path('profile'), { request: { method: 'PUT', body: { [field]: value } } }),
    );
  }

  private setAvatar(avatar: AvatarState) {
    this._avatar = avatar;
  }

  private path(resource: string) {
    return `/users/${this.uid}/${resource}`;
  }
}
