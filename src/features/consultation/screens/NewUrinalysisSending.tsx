import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { Conversation } from '../Conversation';
import { ResultPicker } from '../results/ResultPicker';

/** Sends results of the toilet to the doctors of a chat. A link has no chat to bring. */
export default function NewUrinalysisSending({ route }: ScreenProps<'NewUrinalysisSending'>) {
  const messenger = route.params?.messenger;
  if (!(messenger instanceof Conversation)) return <NothingToShow text="请在咨询对话中选择“历史检测”" />;
  return <ResultPicker messenger={messenger} />;
}
