import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';

interface VisitRecord {
  id: string;
  /** Unix seconds. */
  created_time: number;
  description: string;
  /** Their names in the storage. */
  photos: string[];
  /** The phone has said that all photos are there. */
  isComplete?: boolean;
}

/** Photos of paper reports that people have taken themselves. */
export class VisitRecords implements World {
  /** The newest first. */
  readonly of = perAccount((): VisitRecord[] => []);

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/visit_record_files', ({ account, headers }) => {
      const addressOf = (name: string) => this.simulator.storage.signedAddress('GET', name, headers.host).url;
      const complete = this.of(account.uid).filter(({ isComplete }) => isComplete);
      return collection(
        complete.map(({ id, created_time, description, photos }) => ({
          id,
          created_time,
          description,
          images: photos.map(addressOf),
        })),
      );
    }),

    signedIn('POST /api/health_center/users/:uid/visit_record_files', ({ account, body, headers }) => {
      const types = String(body.mime).split(',');
      const description = String(body.description);
      if (!types.every((type) => /^image\/\w+$/.test(type)) || description.length > 100) {
        throw new Refusal(400, 'InvalidParameter', 'Expected the types of some pictures, and a short text');
      }
      const { id, photos } = this.add(account.uid, {
        description,
        photos: types.map((type) => this.simulator.storage.reserve(type)),
      });
      const upload_files = photos.map((filename, index) => ({
        filename,
        signed_url: this.simulator.storage.signedAddress('PUT', filename, headers.host).url,
        headers: { 'Content-Type': types[index] },
      }));
      return resource({ doc_id: id, upload_files });
    }),

    signedIn('PUT /api/health_center/users/:uid/visit_record_files/:id/status', ({ account, params }) => {
      const record = this.of(account.uid).find(({ id }) => id === params.id);
      if (!record) throw new Refusal(404, 'NotFound', `There is no record ${params.id}`);
      record.isComplete = true;
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  add(
    uid: string,
    {
      created_time = Math.floor(clock.now() / 1000),
      ...parts
    }: Partial<VisitRecord> & Pick<VisitRecord, 'description' | 'photos'>,
  ) {
    const record: VisitRecord = { id: randomUUID(), created_time, ...parts };
    this.of(uid).unshift(record);
    return record;
  }

  fillDemoAccount(demo: Account) {
    // The menu leads there only for those who take part in the research, as the father does.
    const people = this.simulator.families.relativesOf(demo).filter((uid) => uid === demo.uid || this.isInResearch(uid));
    for (const uid of people) {
      for (const { daysAgo, description, files } of demoRecords) {
        const created_time = clock
          .dayjs()
          .subtract(daysAgo, 'day')
          .hour(9)
          .minute(5 + files.length)
          .unix();
        this.add(uid, { created_time, description, photos: files.map((name) => this.keep(name)), isComplete: true });
      }
    }
  }

  private isInResearch(uid: string) {
    return this.simulator.accounts.ofUid(uid)?.profile.tags?.includes('proj_x52') ?? false;
  }

  private keep(file: string) {
    const name = this.simulator.storage.reserve('image/jpeg');
    this.simulator.storage.find(name)!.bytes = readFileSync(join(__dirname, 'photos', file));
    return name;
  }
}

const demoRecords = [
  { daysAgo: 420, description: '社区医院年度体检，血脂略高，医生建议清淡饮食', files: ['blood.jpg', 'ultrasound.jpg'] },
  { daysAgo: 372, description: '感冒发烧，开了三天的药', files: ['prescription.jpg'] },
  { daysAgo: 40, description: '复查血常规', files: ['blood.jpg'] },
  {
    daysAgo: 12,
    description: '年度体检报告，共三页。腹部彩超未见异常，下次复查在半年以后',
    files: ['ultrasound.jpg', 'blood.jpg', 'prescription.jpg'],
  },
];
