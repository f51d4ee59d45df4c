import { action, makeObservable, observableRef } from 'mobx';

import type { ChannelModel, ChannelModelParts } from '../../ground/channels/ChannelModel';
import { ChannelSubscriber, type ChannelState } from '../../ground/channels/ChannelSubscriber';
import { Loadable } from '../../ground/Loadable';
import { anyId, anyRecord, expected, listOf, recordOf, type Read } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { ChannelForm, readFormAdvice, readFormResult } from './ChannelForm';
import { UrineReportModel } from './UrineReportModel';

const readResults = listOf(recordOf({ _id: anyId }, { content: readFormResult }));

/** What the server asks and tells about the account's health. */
export class RiskAssessmentChannelModel implements ChannelModel {
  /** The questionnaires to fill in, newest first. */
  forms: readonly ChannelForm[] = [];
  /** The screenings that suit the person's age. */
  ageGroupScreening: ChannelForm | null = null;
  /** What the person may fall ill with. The server has nothing to tell of that yet. */
  readonly riskDashboardForm: ChannelForm | null = null;
  readonly urineReportModel: UrineReportModel;
  private readonly session: Session;
  private readonly channel: ChannelSubscriber;
  private readonly resultsPath: string;
  /** How far the person has come with the forms, by their ids. */
  private readonly results: Loadable<ReadonlyMap<string, Read<typeof readFormResult> | undefined>>;

  constructor({ name, session }: ChannelModelParts) {
    this.session = session;
    this.resultsPath = `/users/${session.uid}/channels/${name}/results`;
    this.channel = new ChannelSubscriber({ name, session, onChange: (state) => this.onChannelChange(state) });
    this.results = new Loadable(() => this.queryResults(), session);
    this.urineReportModel = new UrineReportModel({ session, refreshChannel: this.refreshChannel });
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

  getRisk(id: string) {
    const { risks } = anyRecord(this.riskDashboardForm?.controls[0]);
    return anyRecord(risks)[id];
  }

  private readonly refreshChannel = () => this.channel.query();

  /** Without the results nobody knows which forms are done, so a failure leaves all as it was. */
  private async onChannelChange({ advices }: ChannelState) {
    const { session, refreshChannel } = this;
    const results = await this.results.loadOrFail();
    if (!results) return;
    const forms = Object.entries(Object(advices)).flatMap(([id, advice]) => {
      const result = results.get(id);
      const json = result?.deleteForm ? undefined : readFormAdvice(advice);
      return json ? new ChannelForm(json, { session, result, refreshChannel }) : [];
    });
    this.show(forms);
  }

  private show(forms: ChannelForm[]) {
    const ofType = (wanted: string) => forms.filter(({ type }) => type === wanted);
    this.forms = ofType('questionnaire').sort((one, other) => other.advise_time - one.advise_time);
    this.ageGroupScreening = ofType('age_group_screening')[0] ?? null;
    this.urineReportModel.updateForm(ofType('urine_report')[0] ?? null);
  }

  private async queryResults() {
    const answer = await this.session.requestHealthCenterApi(this.resultsPath, forList());
    return new Map(expected(readResults(answer), 'results').map(({ _id, content }) => [_id, content]));
  }
}
