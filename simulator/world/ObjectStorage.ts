import { createHmac, randomBytes, randomUUID } from 'node:crypto';

import { clock } from '../clock';
import { done, Refusal } from '../server/answers';
import { anyone } from '../server/routes';
import type { World } from './World';

const ADDRESS_LIFETIME_SECS = 3600;

const fileTypes: Record<string, string> = { jpg: 'image/jpeg', png: 'image/png', webp: 'image/webp', pdf: 'application/pdf' };

interface StoredFile {
  type: string;
  bytes?: Buffer;
}

/** Keeps files that are written and read through signed addresses, without a sign-in. */
export class ObjectStorage implements World {
  private readonly files = new Map<string, StoredFile>();
  private readonly key = randomBytes(32);

  readonly routes = [
    anyone('PUT /storage/:name', ({ params, query, bytes }) => {
      this.signedFile('PUT', params.name, query).bytes = bytes;
      return done;
    }),

    anyone('GET /storage/:name', ({ params, query }) => {
      const { type, bytes } = this.signedFile('GET', params.name, query);
      return { status: 200, type, body: bytes };
    }),
  ];

  /** A name to upload a file under. */
  reserve(type: string) {
    const name = `${randomUUID()}.${type.replace(/.*\/|\W.*/g, '')}`;
    this.files.set(name, { type });
    return name;
  }

  find(name: string) {
    return this.files.get(name);
  }

  /** Where a phone that chats reads a file, or writes a new one. */
  addressFor({ token_type, file_id = '', extension = '' }: Record<string, string>, host?: string) {
    if (token_type === 'read') return { url: this.signedAddress('GET', file_id, host).url, headers: {} };
    const type = fileTypes[extension.toLowerCase()] ?? 'application/octet-stream';
    const name = this.reserve(type);
    return { url: this.signedAddress('PUT', name, host).url, headers: { 'Content-Type': type }, file_id: name };
  }

  signedAddress(method: 'GET' | 'PUT', name: string, host = '') {
    const expires = clock.unix() + ADDRESS_LIFETIME_SECS;
    return { url: `http://${host}/storage/${name}?expires=${expires}&signature=${this.sign(method, name, expires)}`, expires };
  }

  private signedFile(method: 'GET' | 'PUT', name: string, { expires, signature }: Record<string, string>) {
    const isSigned = Number(expires) > clock.now() / 1000 && signature === this.sign(method, name, Number(expires));
    if (!isSigned) throw new Refusal(403, 'AccessDenied', 'The signature is wrong or has expired');
    const file = this.find(name);
    if (!file) throw new Refusal(404, 'NotFound', `There is no file ${name}`);
    return file;
  }

  private sign(method: string, name: string, expires: number) {
    return createHmac('sha256', this.key).update(`${method} ${name} ${expires}`).digest('hex');
  }
}
