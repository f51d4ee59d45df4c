import { computed, makeObservable, observableRef, runInAction } from 'mobx';

import type { ChannelModelParts } from '../../ground/channels/ChannelModel';
import type { ChannelState } from '../../ground/channels/ChannelSubscriber';
import { FollowingChannelModel } from '../../ground/channels/FollowingChannelModel';
import { anyId, anyRecord, listOf, number, recordOf, text, type Read } from '../../ground/readers';

/** The forms that come first, in this order. */
const FIRST = ['hydration', 'vitality', 'immunity', 'vc'];

const readControl = recordOf(
  { type: text },
  { version: text, id: anyId, name: text, title: text, value: number, infer_value: number },
);
const readAdvice = recordOf({ _id: anyId }, { content: recordOf({}, { name: text, controls: listOf(readControl) }) });

/** An index of the person's health. `infer_value` stands in where nothing was measured. */
export type DashboardIndicatorControl = Read<typeof readControl>;

export interface DashboardForm {
  id: string;
  name?: string;
  controls: readonly DashboardIndicatorControl[];
}

/** One score for all indices of a channel, and what it means. */
export class DashboardSummary {
  constructor(readonly score: number | null) {}

  get summaryText() {
    const { score } = this;
    if (score === null) return '暂无数据';
    if (score < 60) return '你正处于高健康健康风险中';
    if (score < 70) return '状态有些差，去完成一下健康行动吧';
    if (score < 80) return '你目前状态一般，再加把劲吧';
    if (score < 90) return '身体状态ok，还有提升的空间';
    if (score < 95) return '身体状态还不错哦';
    return '状态很棒，继续保持哦';
  }
}

/** Sums up the health indices of a channel. It follows the channel that it is registered for; none is so far. */
export class DashboardSummaryChannelModel extends FollowingChannelModel {
  forms: readonly DashboardForm[] = [];

  constructor(parts: ChannelModelParts) {
    super(parts);
    makeObservable(this, { forms: observableRef, summary: computed });
  }

  get summary() {
    const values = this.forms
      .flatMap(({ controls }) => controls)
      .map(({ value, infer_value }) => value ?? infer_value)
      .filter((value) => value !== undefined);
    return new DashboardSummary(values.length ? Math.floor(geometricMean(values)) : null);
  }

  _onChannelChange({ advices }: ChannelState) {
    const forms = Object.values(anyRecord(advices)).flatMap((advice) => readForm(advice) ?? []);
    forms.sort((one, other) => placeOf(one) - placeOf(other) || compareNames(one.name, other.name));
    runInAction(() => (this.forms = forms));
  }
}

function readForm(json: unknown): DashboardForm | undefined {
  const advice = readAdvice(json);
  const { name, controls = [] } = advice?.content ?? {};
  const isIndex = ({ type, version }: DashboardIndicatorControl) => type === 'DashboardIndicatorControl' && version === '0.1';
  return advice && { id: advice._id, name, controls: controls.filter(isIndex) };
}

function placeOf({ name = '' }: DashboardForm) {
  const place = FIRST.indexOf(name);
  return place < 0 ? FIRST.length : place;
}

const compareNames = (one = '', other = '') => (one < other ? -1 : Number(one > other));

/** Without the last digits, which can hide that three times 90 make 90. */
function geometricMean(values: readonly number[]) {
  const logarithms = values.map((value) => Math.log(Math.max(value, 0)));
  const mean = Math.exp(logarithms.reduce((sum, each) => sum + each) / values.length);
  return Number(mean.toPrecision(12));
}
