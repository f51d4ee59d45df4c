import { timeout } from '../../ground/async';
import { clock } from '../../ground/clock';
import { md5 } from '../../ground/md5';
import { anyId, expected, recordOf, tableFrom, text } from '../../ground/readers';
import { RequestError, type Requestor } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { OWN_FILE, type FileStore } from '../../ground/storage';
import { phone } from '../../platform/phone';
import { fileExt } from '../documents/ShareManagerJS';
import type { ChatMessage } from './ChatMessage';

const UPLOAD_MS = 120_000;
const WRAPPED = /^WrappedUri:.*?::/;

/** Tells two picks of the same file apart. */
export const wrap = (uri: string) => `WrappedUri:${clock.now()}::${uri}`;

/** Where a file can be read, or written. */
const readSignedAddress = recordOf({ url: text }, { headers: tableFrom(text), file_id: anyId });

/** On the way to the phone, by path, for all chats. */
const loading = new Map<string, Promise<string>>();

/** The pictures and files of a chat: each is copied or fetched once. */
export class MessageFileCache {
  private readonly files: FileStore;

  constructor(
    private readonly session: Session,
    private readonly convid: string,
    private readonly request: Requestor = session.requestHealthCenterApi,
    /** Where the server tells how a file is uploaded. */
    private readonly uploads: { path: string; params: object } = { path: '/messages/signed_url', params: { convid } },
  ) {
    this.files = session.cache('askDct');
  }

  /** The path of the message's file. Nothing when it cannot be had; this never fails. */
  async getCachedFileOf({ content: { uri, file_id } }: Pick<ChatMessage, 'content'>) {
    // Whoever writes a message can name any id, but only this phone sets a `uri`.
    for (const key of [uri, file_id && !WRAPPED.test(file_id) && file_id]) {
      if (!key) continue;
      try {
        return await this.getCachedFile(key);
      } catch (error) {
        console.warn(`Cannot get the file ${key}`, error);
      }
    }
    return undefined;
  }

  /** Puts the message's file where the server wants it, and tells what the server calls it then. */
  async upload(message: ChatMessage) {
    const { path: place, params } = this.uploads;
    const request = { params: { ...params, token_type: 'write', extension: fileExt(message.content.uri ?? '') } };
    const address = readSignedAddress(await this.request(place, { request }));
    const path = await this.getCachedFileOf(message);
    if (!address || !path) throw new Error('There is no file to upload, or no place for it');
    const { url, headers, file_id } = address;
    const { status } = await Promise.race([phone.files.upload({ path, url, headers }), timeout(UPLOAD_MS)]);
    if (status >= 400) throw new RequestError(status);
    if (this.session.ended) throw new Error('The person has signed out meanwhile');
    return file_id;
  }

  /** By a file's id on the server, or by a wrapped address of the phone. */
  getCachedFile(key: string) {
    const name = md5(key) + (/\.\w+$/.exec(key)?.[0] ?? '');
    const path = this.files.fullPath(name);
    const load = loading.get(path) ?? this.load(key, name).finally(() => loading.delete(path));
    loading.set(path, load);
    return load;
  }

  private async load(key: string, name: string) {
    if (!(await this.files.exists(name))) {
      await this.files.ensureDir();
      if (WRAPPED.test(key)) await this.copy(key.replace(WRAPPED, ''), name);
      else await this.fetch(key, name);
    }
    return this.files.fullPath(name);
  }

  private async copy(source: string, name: string) {
    if (!OWN_FILE.test(source)) throw new Error(`${source} is no file of the phone`);
    await this.files.download(name, source);
  }

  private async fetch(file_id: string, name: string) {
    const params = { convid: this.convid, file_id, token_type: 'read' };
    const answer = await this.request('/messages/signed_url', { request: { params } });
    const { url, headers } = expected(readSignedAddress(answer), 'address of the file');
    await this.files.download(name, url, headers);
  }
}
