import { NothingToShow } from '../../../common/components/NothingToShow';

/** Would send results to a clinic, and no account has one. */
const UrinalysisSending = () => <NothingToShow text="暂时没有可以咨询的诊所" />;

export default UrinalysisSending;
