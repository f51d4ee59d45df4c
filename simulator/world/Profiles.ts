import { done, Refusal, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import type { Simulator } from '../Simulator';
import type { ObjectStorage } from './ObjectStorage';
import type { World } from './World';

/** What people have told of themselves, and their pictures. */
export class Profiles implements World {
  constructor(private readonly simulator: Simulator) {}

  readonly routes = [
    signedIn('GET /api/users/:uid/profile', ({ account, headers }) => {
      const { avatar, ...fields } = account.profile;
      const download = avatar && this.simulator.storage.signedAddress('GET', avatar.filename, headers.host);
      return resource({ ...fields, ...(avatar && { avatar: { ...avatar, download } }) });
    }),

    signedIn('PUT /api/users/:uid/profile', ({ account, body }) => {
      const [field = '', ...more] = Object.keys(body);
      if (more.length || !isGood(field, body[field], this.simulator.storage)) {
        const message = wordsFor[field] ?? 'Expected one field of the profile with a value that fits it';
        throw new Refusal(400, 'InvalidParameter', message);
      }
      Object.assign(account.profile, body);
      this.simulator.accounts.show();
      this.simulator.talks.noteProfile(account.uid);
      return done;
    }),

    signedIn('POST /api/users/:uid/avatar_uploads', ({ body, headers }) => {
      const mime = String(body.mime);
      if (!/^image\/(jpeg|png|webp|gif)$/.test(mime)) throw new Refusal(400, 'InvalidParameter', 'An avatar is a picture');
      const filename = this.simulator.storage.reserve(mime);
      const { url } = this.simulator.storage.signedAddress('PUT', filename, headers.host);
      return resource({ filename, signed_url: url, headers: { 'Content-Type': mime } });
    }),

    // Not ":uid": people also see those of others.
    signedIn('GET /api/health_center/users/:person/avatar', ({ params, headers }) => {
      const person = this.simulator.accounts.ofUid(params.person);
      if (!person) throw new Refusal(404, 'NotFound', `There is no account ${params.person}`);
      const { avatar, gender } = person.profile;
      return resource({ gender, url: avatar && this.simulator.storage.signedAddress('GET', avatar.filename, headers.host).url });
    }),

    signedIn('POST /api/users/:uid/tags', ({ account, body: { tag } }) => {
      const tags = (account.profile.tags ??= []);
      if (typeof tag !== 'string' || !/^\w+$/.test(tag)) throw new Refusal(400, 'InvalidParameter', 'This is no tag');
      if (tags.includes(tag)) throw new Refusal(409, 'AlreadyExists', 'The account has this tag already');
      tags.push(tag);
      return done;
    }),
  ];
}

/** For what people can mistype: the app shows them what the server says. */
const wordsFor: Record<string, string | undefined> = { name: '昵称无效', height: '身高无效', weight: '体重无效' };

function isGood(field: string, value: unknown, storage: ObjectStorage) {
  switch (field) {
    case 'name':
      return typeof value === 'string' && value.trim() !== '';
    case 'gender':
      return value === 'M' || value === 'F';
    case 'birth_date':
      return Number.isInteger(value);
    case 'height':
    case 'weight':
      return Number(value) > 0 && Number(value) < 1000; // people type it, so it may come as text
    case 'avatar':
      return Boolean(storage.find((value as { filename: string } | null)?.filename ?? '')?.bytes);
    default:
      return false;
  }
}
