import { collection } from '../../server/answers';
import { signedIn } from '../../server/routes';
import { chance } from '../chance';
import { perAccount, type World } from '../World';

interface Ranking {
  score: number;
  /** Unix seconds. */
  score_time: number;
  /** How many percent do worse, less those who do better. */
  beated_pct: number;
}

/** Where people stand among all who test. */
export class Rankings implements World {
  readonly of = perAccount((): Ranking[] => []);

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/rankings/:type', ({ account, params: { type }, query }) => {
      const { start = -Infinity, end = Infinity, limit = Infinity, reverse } = query;
      const found = this.of(account.uid)
        .filter(({ score_time: time }) => time >= Number(start) && time < Number(end))
        .sort((one, other) => one.score_time - other.score_time)
        .map(({ beated_pct, ...ranking }) => ({ ...ranking, ranking_type: type, ranking: { beated_pct } }));
      return collection((reverse === 'true' ? found.reverse() : found).slice(0, Number(limit)));
    }),
  ];

  /** After a test with this score. */
  rank(uid: string, score: number, score_time: number) {
    const beated_pct = Math.min(99, Math.round((score * 1.4 - 60 + chance(score_time) * 14) * 10) / 10);
    this.of(uid).push({ score, score_time, beated_pct });
  }
}
