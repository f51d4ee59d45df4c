import { action, compareStructural, computed, makeObservable, observableRef } from 'mobx';

import { assert } from '../../../ground/async';
import type { Session } from '../../../ground/session';
import { givenAnswer, isHeld, isValid, toggle, type AnswerValue, type QnrQuestion } from './questions';
import { reportQuestionsPath, type EvaluationReportRecord } from './reports';
import { Submission } from './Submission';

/** A question on the way through a questionnaire. */
export interface QnrStep {
  /** The place of the question. */
  idx: number;
  question: QnrQuestion;
  answer: AnswerValue | null;
  /** Whether the answer will do. */
  valid: boolean;
}

interface QnrAnswer {
  id: QnrQuestion['id'];
  answer: unknown;
}

interface QuestionnaireParts {
  /** A report's questions have none. */
  id?: string;
  questions: readonly QnrQuestion[];
}

/** A questionnaire that somebody answers, one question at a time. An answer can decide which question follows. */
export class Questionnaire {
  readonly id?: string;
  questions: readonly QnrQuestion[];
  /** The way so far. */
  data: readonly QnrStep[];
  private submission?: Submission;

  /** With the id of a report, its answers are changed. */
  constructor(
    readonly session: Session,
    { id, questions }: QuestionnaireParts,
    readonly reportId: string | null = null,
  ) {
    assert(questions.length > 0, 'A questionnaire needs questions');
    this.id = id;
    this.questions = questions;
    this.data = [this.firstStep()];
    makeObservable(this, {
      questions: observableRef,
      data: observableRef,
      next: computed,
      changeAnswer: action,
      goNext: action,
      goPrev: action,
      refreshData: action,
    });
  }

  get current() {
    return this.data.at(-1)!;
  }

  /** The question that follows the current answer. */
  get next(): Pick<QnrStep, 'idx' | 'question'> | undefined {
    const { idx, question, answer } = this.current;
    const chosen = question.type === 'radio' && answer !== null ? question.options?.[answer as number] : undefined;
    const skipTo = chosen?.skip_to;
    if (skipTo) return this.stepTo(this.questions.findIndex(({ id }) => String(id) === skipTo));
    return chosen?.end ? undefined : this.stepTo(idx + 1);
  }

  /** Whether the answers so far, and those of the last time, are enough to send. */
  get isCovered() {
    const answered = this.data.filter(({ answer }) => isHeld(answer)).length;
    const known = this.questions.filter(({ history_answer }) => isHeld(history_answer)).length;
    return known > 0 && answered + known >= this.questions.length;
  }

  /** Takes the place of an option that was tapped, or a typed text. */
  changeAnswer(value: number | string) {
    const { question, answer } = this.current;
    switch (question.type) {
      case 'radio':
      case 'numeric':
        return this.answer(value);
      case 'multi_choice':
        return this.answer(toggle(question, (answer as readonly number[] | null) ?? [], value as number));
    }
  }

  goNext() {
    if (!this.next) return;
    const { question } = this.next;
    const answer = givenAnswer(question);
    this.data = [...this.data, { ...this.next, answer, valid: isValid(question, answer) }];
  }

  /** Forgets the current answer. */
  goPrev() {
    if (this.data.length > 1) this.data = this.data.slice(0, -1);
  }

  /** Begins anew, without any earlier answer. */
  refreshData() {
    this.questions = this.questions.map((question) => ({ ...question, answer: null, history_answer: null }));
    this.data = [this.firstStep()];
  }

  assembleData() {
    const answers = this.data.map(({ answer, question }): QnrAnswer => ({ answer, id: question.id }));
    if (this.reportId === null) return { answers, qnr_id: this.id };
    if (this.data.length >= this.questions.length) return { questions: answers };
    const seen = new Set(answers.map(({ id }) => String(id)));
    const others = this.questions.filter(({ id }) => !seen.has(String(id)));
    return { questions: [...answers, ...others.map(({ id, history_answer = null }) => ({ answer: history_answer, id }))] };
  }

  /**
   * Completes with the report that the server makes of new answers, which is none of the known ones. Changed answers belong
   * to a report that is there.
   */
  async submit(known: readonly EvaluationReportRecord[] = []) {
    const body = this.assembleData();
    if (this.reportId !== null) {
      const path = reportQuestionsPath(this.session, this.reportId);
      await this.session.requestHealthCenterApi(path, {
        request: { method: 'PUT', body },
        config: { changes: this.reportId },
      });
      return undefined;
    }
    // Other answers make another report.
    if (!compareStructural(this.submission?.body, body)) this.submission = new Submission(this.session, body, known);
    return this.submission!.send();
  }

  private answer(answer: AnswerValue) {
    const { current } = this;
    this.data = [...this.data.slice(0, -1), { ...current, answer, valid: isValid(current.question, answer) }];
  }

  /** Shows the earlier answer, but wants it to be given again. */
  private firstStep(): QnrStep {
    const [question] = this.questions;
    return { idx: 0, question: question!, answer: givenAnswer(question!), valid: false };
  }

  private stepTo(idx: number) {
    const question = this.questions[idx];
    return question && { idx, question };
  }
}
