import { createHmac, randomBytes, randomUUID } from 'node:crypto';

const ADDRESS_LIFETIME_SECS = 3600;

interface StoredFile {
  type: string;
  bytes?: Buffer;
}

/** Keeps files that are written and read through signed addresses, without a sign-in. */
export class ObjectStorage {
  private readonly files = new Map<string, StoredFile>();
  private readonly key = randomBytes(32);

  /** A name to upload a file under. */
  reserve(type: string) {
    const name = `${randomUUID()}.${type.replace(/.*\/|\W.*/g, '')}`;
    this.files.set(name, { type });
    return name;
  }

  find(name: string) {
    return this.files.get(name);
  }

  signedAddress(method: 'GET' | 'PUT', name: string, host = '') {
    const expires = Math.floor(Date.now() / 1000) + ADDRESS_LIFETIME_SECS;
    return { url: `http://${host}/storage/${name}?expires=${expires}&signature=${this.sign(method, name, expires)}`, expires };
  }

  isSigned(method: 'GET' | 'PUT', name: string, { expires, signature }: Record<string, string>) {
    return Number(expires) > Date.now() / 1000 && signature === this.sign(method, name, Number(expires));
  }

  private sign(method: string, name: string, expires: number) {
    return createHmac('sha256', this.key).update(`${method} ${name} ${expires}`).digest('hex');
  }
}
