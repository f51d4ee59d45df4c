import { linkExpiredPage } from '../../pages/reports/linkExpiredPage';
import { reportPage } from '../../pages/reports/reportPage';
import { resultDataPage } from '../../pages/reports/resultDataPage';
import { testItemPage } from '../../pages/reports/testItemPage';
import { Refusal, resource } from '../../server/answers';
import { anyone, signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import { testItems } from '../toilets/testItems';
import type { World } from '../World';
import { VisitorTokens } from './VisitorTokens';

const USER = '/api/health_center/users/:uid';

/** The pages on which people read their reports, and let others read them. */
export class ReportPages implements World {
  readonly tokens = new VisitorTokens();

  readonly routes = [
    signedIn(`GET ${USER}/reports/:id/visitor_token`, ({ account, params }) =>
      resource({ token: this.tokens.issue([this.simulator.reports.find(account, params.id)._id]) }),
    ),

    signedIn(`GET ${USER}/result_data_documents/:id/visitor_token`, ({ account, params }) => {
      const ids = params.id.split(',');
      ids.forEach((id) => this.simulator.healthData.find(account, id));
      return resource({ token: this.tokens.issue(ids) });
    }),

    anyone('GET /sites/report', ({ query: { token = '', uid = '', doc_id = '', app, name } }) => {
      const { accounts, families, reports, healthData, questionnaires, spectrum } = this.simulator;
      const account = accounts.ofToken(token);
      if (!account && !this.tokens.admits(token, [doc_id])) return linkExpiredPage;
      const report = reports.findAmong(account ? families.relativesOf(account) : [uid], doc_id);
      const owner = accounts.ofUid(report.uid);
      return reportPage({
        report,
        results: report.result_data_ids.map((id) => healthData.find(report, id)),
        questions: questionnaires.questionsOf(report),
        reader: name || owner?.profile.name,
        owner: account && account.uid !== report.uid ? owner?.profile.name : undefined,
        isInApp: Boolean(app),
        isOwn: Boolean(app) && account?.uid === report.uid,
        followed: spectrum.followedBy(report.uid),
      });
    }),

    anyone('GET /sites/result_data', ({ query: { token = '', uid = '', doc_ids = '', app } }) => {
      const { accounts, families, healthData } = this.simulator;
      const ids = doc_ids.split(',').filter(Boolean);
      const account = accounts.ofToken(token);
      if (!account && !this.tokens.admits(token, ids)) return linkExpiredPage;
      const owners = account ? families.relativesOf(account) : [uid];
      const owner = owners.find((one) => ids.some((id) => healthData.documentsOf(one).has(id))) ?? '';
      return resultDataPage({
        results: ids.flatMap((id) => healthData.documentsOf(owner).get(id) ?? []),
        owner: owner === account?.uid ? undefined : accounts.ofUid(owner)?.profile.name,
        isInApp: Boolean(app),
      });
    }),

    anyone('GET /sites/test_items/:id', ({ params }) => {
      const item = testItems.find(({ id }) => id === params.id);
      if (!item) throw new Refusal(404, 'NotFound', 'There is no such test');
      return testItemPage(item);
    }),
  ];

  constructor(private readonly simulator: Simulator) {}
}
