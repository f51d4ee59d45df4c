/*
 * Reads the urinalysis report that the channel model `quorvel` holds, and judges by the last entry
 * of `procs` whether a test still runs.
 */
import type { ChannelsManager } from '../../../ground/channels/ChannelsManager';
import type { RiskAssessmentChannelModel } from '../../evaluations/RiskAssessmentChannelModel';
import type { UrineProgressReport } from '../../evaluations/urineProgress';

/** How the urinalysis goes that runs now, if any does. */
export function urineReportOf(channels: ChannelsManager) {
  return channels.getChannelModel<RiskAssessmentChannelModel>('quorvel')?.urineReportModel.report ?? null;
}

export function isTesting(report: UrineProgressReport | null) {
  const status = report?.procs?.at(-1)?.status;
  // Without entries nothing runs. A last entry with another status, or with none, counts as
  // running.
  return Boolean(report?.procs?.length) && status !== 'failed' && status !== 'success';
}
