import { action, makeObservable, observableRef } from 'mobx';

import type { ChannelModel, ChannelModelParts } from '../../ground/channels/ChannelModel';
import { ChannelSubscriber, type ChannelState } from '../../ground/channels/ChannelSubscriber';
import { Loadable } from '../../ground/Loadable';
import { anyId, listOf, recordOf } from '../../ground/readers';
import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { ChannelForm, readFormAdvice } from './ChannelForm';
import { UrineReportModel } from './UrineReportModel';

/** How far somebody has come with an advice, by the advice's id. */
const readResults = listOf(recordOf({ _id: anyId }, { content: recordOf({}, {}) }));

/** What the server asks and tells about the account's health. */
export class RiskAssessmentChannelModel implements ChannelModel {
  /** The questionnaires to fill in, newest first. */
  forms: readonly ChannelForm[] = [];
  /** The screenings that suit the person's age. */
  ageGroupScreening: ChannelForm | null = null;
  readonly urineReportModel: UrineReportModel;
  private readonly session: Session;
  private readonly channel: ChannelSubscriber;
  private readonly resultsPath: string;
  /** The ids of the forms that are filled in. */
  private readonly done: Loadable<ReadonlySet<string>>;

  constructor({ name, session }: ChannelModelParts) {
    this.session = session;
    this.resultsPath = `/users/${session.uid}/channels/${name}/results`;
    this.channel = new ChannelSubscriber({ name, session, onChange: (state) => this.onChannelChange(state) });
    this.done = new Loadable(() => this.queryDone(), session);
    this.urineReportModel = new UrineReportModel({ session, refreshChannel: () => this.channel.query() });
    makeObservable<this, 'show'>(this, { forms: observableRef, ageGroupScreening: observableRef, show: action });
  }

  start() {}

  stop() {
    this.background();
  }

  foreground() {
    this.channel.start();
    this.urineReportModel.start();
  }

  background() {
    this.channel.stop();
    this.urineReportModel.stop();
  }

  /** Without the results nobody knows which forms are done, so a failure leaves all as it was. */
  private async onChannelChange({ advices }: ChannelState) {
    const done = await this.done.loadOrFail();
    if (!done) return;
    const forms = Object.entries(Object(advices)).flatMap(([id, advice]) => {
      const json = done.has(id) ? undefined : readFormAdvice(advice);
      return json ? new ChannelForm(json) : [];
    });
    this.show(forms);
  }

  private show(forms: ChannelForm[]) {
    const ofType = (wanted: string) => forms.filter(({ type }) => type === wanted);
    this.forms = ofType('questionnaire').sort((one, other) => other.advise_time - one.advise_time);
    this.ageGroupScreening = ofType('age_group_screening')[0] ?? null;
    this.urineReportModel.updateForm(ofType('urine_report')[0] ?? null);
  }

  private async queryDone() {
    const answer = await this.session.requestHealthCenterApi(this.resultsPath, {
      config: { transformer: transformFromSirenArray },
    });
    const results = readResults(answer) ?? [];
    return new Set(results.filter(({ content }) => Object(content).deleteForm).map(({ _id }) => _id));
  }
}
