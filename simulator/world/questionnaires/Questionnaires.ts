import { randomUUID } from 'node:crypto';

import { clock } from '../../clock';
import { collection, done, Refusal, resource } from '../../server/answers';
import { signedIn } from '../../server/routes';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import { chance } from '../chance';
import type { Report } from '../reports/Reports';
import { timeOn } from '../timeOn';
import { perAccount, type World } from '../World';
import { catalogue } from './catalogue';
import { grade, type Question, type Questionnaire } from './grade';
import { healthForm, officeHabits, unlisted } from './unlisted';

interface EvaluationReport {
  id: string;
  qnr_id: string;
  title: string;
  /** Unix seconds. */
  updated_time: number;
  [field: string]: unknown;
}

interface Answer {
  id: string;
  answer: unknown;
}

const API = '/api/health_center';
const USER = `${API}/users/:uid`;
const PAGE_SIZE = 10;

/** What people are asked, what they have answered, and what that says about them. */
export class Questionnaires implements World {
  private readonly list = [...catalogue];
  readonly reportsOf = perAccount((): EvaluationReport[] => []);
  /** The last answers, by the ids of the questions. */
  private readonly answersOf = perAccount(() => new Map<string, unknown>());
  /** What the reports of tests ask their readers, by the ids of the reports. */
  private readonly asked = new Map<string, Question[]>();

  readonly routes = [
    signedIn(`GET ${API}/questionnaires`, () => collection(this.list.map(intro))),

    signedIn(`GET ${API}/questionnaires/:id`, ({ account, params }) => {
      const questionnaire = this.find(params.id);
      const answers = this.answersOf(account.uid);
      const questions = questionnaire.questions.map((question) => ({
        ...question,
        history_answer: answers.get(`${params.id}/${question.id}`) ?? question.history_answer,
      }));
      return resource({ ...intro(questionnaire), questions });
    }),

    signedIn(`GET ${USER}/questionnaires`, ({ account, query: { before = Infinity, after = -Infinity, order } }) => {
      const found = this.reportsOf(account.uid)
        .filter(({ updated_time: time }) => time < Number(before) && time > Number(after))
        .sort((one, other) => other.updated_time - one.updated_time);
      return collection((order === '1' ? found.reverse() : found).slice(0, PAGE_SIZE));
    }),

    signedIn(`GET ${USER}/questionnaires/:id`, ({ account, params: { id } }) => {
      const report = this.reportsOf(account.uid).find(({ qnr_id }) => qnr_id === id);
      return report ? resource(report) : done;
    }),

    signedIn(`POST ${USER}/questionnaires`, ({ account, body }) =>
      resource(this.answer(account.uid, String(body.qnr_id), body.answers as Answer[])),
    ),

    signedIn(`GET ${USER}/reports/:id/questions`, ({ account, params }) =>
      resource(this.questionsOf(this.simulator.reports.findAmong([account.uid], params.id))),
    ),

    signedIn(`PUT ${USER}/reports/:id/questions`, ({ account, params, body }) => {
      const answers = new Map((body.questions as Answer[]).map(({ id, answer }) => [id, answer]));
      for (const question of this.questionsOf(this.simulator.reports.findAmong([account.uid], params.id))) {
        question.answer = question.history_answer = answers.get(question.id);
      }
      return done;
    }),
  ];

  constructor(private readonly simulator: Simulator) {}

  /** Another questionnaire, or another form of one. */
  add(questionnaire: Partial<Questionnaire> & Pick<Questionnaire, 'id' | 'questions'>) {
    const place = this.list.findIndex(({ id }) => id === questionnaire.id);
    const added = { title: '测评', grades: [], ...this.list[place], ...questionnaire };
    this.list.splice(place < 0 ? this.list.length : place, 1, added);
  }

  addReport(uid: string, fields: Partial<EvaluationReport> = {}) {
    const report = { id: randomUUID(), qnr_id: '', title: '测评', updated_time: clock.now() / 1000, ...fields };
    this.reportsOf(uid).push(report);
    return report;
  }

  /** Lets the report of a test ask its reader something. */
  ask(reportId: string, questions: Question[]) {
    this.asked.set(reportId, questions);
  }

  questionsOf({ _id, type }: Report) {
    const found = this.asked.get(_id) ?? (type.startsWith('OfficeHealth') ? structuredClone(officeHabits) : []);
    this.asked.set(_id, found);
    return found;
  }

  /** Two years of looking after oneself. */
  fillDemoAccount({ uid }: Account) {
    this.simulator.channels.writeAdvice(uid, 'quorvel', healthForm);
    for (let nth = 0; nth < 12; nth++) {
      const { id, questions } = this.list[(nth * 3) % this.list.length]!;
      const answers = questions.map((question, place) => ({ id: question.id, answer: someAnswer(question, nth * 7 + place) }));
      this.answer(uid, id, answers, timeOn(24 + nth * 61, 20, nth * 4));
    }
  }

  private answer(uid: string, id: string, answers: Answer[], updated_time = clock.now() / 1000) {
    const questionnaire = this.find(id);
    const remembered = this.answersOf(uid);
    for (const { id: question, answer } of answers) remembered.set(`${id}/${question}`, answer);
    if (id === 'urine_frequency') this.simulator.urinePlans.make(uid);
    const graded = grade(questionnaire, new Map(answers.map(({ id, answer }) => [id, answer])));
    return this.addReport(uid, { qnr_id: id, title: questionnaire.title, updated_time, ...graded });
  }

  private find(id: string) {
    const found = [...this.list, ...unlisted].find((questionnaire) => questionnaire.id === id);
    if (!found) throw new Refusal(404, 'NotFound', `There is no questionnaire ${id}`);
    return found;
  }
}

const intro = ({ id, title, subtitle, desc, refs, questions }: Questionnaire) => ({
  id,
  title,
  subtitle,
  desc,
  refs,
  num_of_questions: questions.length,
});

/** Of somebody who does mostly well. */
function someAnswer({ type, options = [], limit = 8 }: Question, seed: number) {
  if (type === 'numeric') return String(Math.round(limit - 12 * chance(seed)));
  if (type === 'radio') return Math.floor(options.length * chance(seed));
  return [options.length - 1];
}
