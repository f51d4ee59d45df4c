import { randomUUID } from 'node:crypto';

import { authorisedPage, deniedPage, geneReportPage, genviaSignInPage } from '../../pages/genviaPages';
import { done, goTo, Refusal, resource, type Answer } from '../../server/answers';
import { anyone, signedIn, type Call } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { perAccount, type World } from '../World';

const USER = '/api/health_center/users/:uid/genvia';
const CLIENT_ID = 'kyvlab';

/** A site of its own on this machine. From another one it can't be reached, so there all is one site. */
const SITE = 'genvia.localhost';
const isHere = /^(localhost|127\.0\.0\.1)(?=:|$)/;

/** The partner that tests genes, and what the server asks it for. */
export class Genvia implements World {
  /** Whose genes it has tested for somebody. */
  readonly profilesOf = perAccount((uid) => [
    { id: `${uid}-1`, name: `${this.simulator.accounts.ofUid(uid)?.profile.name ?? '我'}的基因报告` },
  ]);
  /** Who has let our server read their reports. */
  private readonly signedIn = new Set<string>();
  private readonly codes = new Set<string>();
  /** The report that each code opens, by its name. */
  private readonly reportCodes = new Map<string, string>();

  readonly routes = [
    signedIn(`GET ${USER}/access_token_vaild`, ({ account }) => resource({ access_token_vaild: this.signedIn.has(account.uid) })),
    signedIn(`PUT ${USER}/access_token`, ({ account, query: { code = '' } }) => {
      if (!this.codes.delete(code)) throw new Refusal(400, 'BadCode', 'The partner has given no such code');
      this.signIn(account);
      return done;
    }),
    signedIn(`GET ${USER}/reports`, ({ account }) => resource({ report: { profiles: this.reportsOf(account) } })),
    signedIn(`GET ${USER}/reports/:profile/provisional_code`, ({ account, params }) => {
      const profile = this.reportsOf(account).find(({ id }) => id === params.profile);
      if (!profile) throw new Refusal(404, 'NotFound', 'There is no such report');
      const code = randomUUID();
      this.reportCodes.set(code, profile.name);
      return resource({ code });
    }),
    anyone('GET /sites/genvia_callback', ({ query: { code } }) => (code ? authorisedPage(code) : deniedPage)),

    this.page('GET /authorize/', ({ redirect_uri = '' }) => genviaSignInPage(redirect_uri)),
    this.page('GET /authorize/sign_in', ({ redirect_uri }) => {
      const code = randomUUID();
      this.codes.add(code);
      return goTo(`${redirect_uri}?code=${code}`);
    }),
    this.page('GET /open_web/auth/', ({ token = '' }) => {
      const name = this.reportCodes.get(token);
      this.reportCodes.delete(token);
      return name ? geneReportPage(name) : deniedPage;
    }),

    anyone('DELETE /simulator/genvia', () => {
      this.endSignIns();
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  fillDemoAccount({ uid }: Account) {
    this.profilesOf(uid).push({ id: `${uid}-2`, name: '林建国的基因报告' });
  }

  signIn({ uid }: Account) {
    this.signedIn.add(uid);
  }

  /** People have to sign in there again. */
  endSignIns() {
    this.signedIn.clear();
  }

  private reportsOf(account: Account) {
    if (!this.signedIn.has(account.uid)) throw new Refusal(403, 'SignInEnded', 'The partner does not know this person');
    return this.profilesOf(account.uid);
  }

  /** One of the partner's own pages, for the app as its client. */
  private page(address: string, answer: (query: Call['query']) => Answer) {
    return anyone(address, ({ path, query, headers: { host = '' } }) => {
      if (isHere.test(host)) return goTo(`http://${host.replace(isHere, SITE)}${path}?${new URLSearchParams(query).toString()}`);
      return query.client_id === CLIENT_ID ? answer(query) : deniedPage;
    });
  }
}
