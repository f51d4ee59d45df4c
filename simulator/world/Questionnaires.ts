import { done, resource } from '../server/answers';
import { signedIn } from '../server/routes';
import { perAccount, type World } from './World';

/** What people have answered. */
export class Questionnaires implements World {
  /** By the questionnaire's id. */
  readonly answersOf = perAccount(() => new Map<string, object>());

  readonly routes = [
    signedIn('GET /api/health_center/users/:uid/questionnaires/:id', ({ account, params: { id } }) => {
      const answers = this.answersOf(account.uid).get(id);
      return answers ? resource(answers) : done;
    }),
  ];
}
