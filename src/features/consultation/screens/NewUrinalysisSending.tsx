import { NothingToShow } from '../../../common/components/NothingToShow';
import type { FromAppContext } from '../../../common/context/withAppContext';
import { ensureManager } from '../../../health_data/ensureManager';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Conversation } from '../Conversation';
import { ResultPicker } from '../results/ResultPicker';

type Props = FromAppContext<'healthDataManager'> & ScreenProps<'NewUrinalysisSending'>;

/** Sends results of the toilet to the doctors of a chat. A link has no chat to bring. */
export default ensureManager<Props>(function NewUrinalysisSending({ healthDataManager, route }) {
  const messenger = route.params?.messenger;
  if (!(messenger instanceof Conversation)) return <NothingToShow text="请在咨询对话中选择“历史检测”" />;
  return <ResultPicker healthDataManager={healthDataManager} messenger={messenger} />;
});
