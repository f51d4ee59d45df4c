/*
 * Opens the picker of results with the messenger of a clinic, or shows a notice when there is
 * none.
 */
import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { ResultPicker } from '../results/ResultPicker';

/** Sends results of the toilet to the account's clinic. */
export default withAppContext(['healthServicesManager'])(function UrinalysisSending({
  healthServicesManager: { currentClinic, clinics },
}: FromAppContext<'healthServicesManager'>) {
  // Without a current clinic, the first one that `clinics` yields stands in. The empty object lets
  // an account without clinics reach the notice.
  const { messenger } = currentClinic ?? [...clinics.values()][0] ?? {};
  return messenger ? <ResultPicker messenger={messenger} /> : <NothingToShow text="暂时没有可以咨询的诊所" />;
});
