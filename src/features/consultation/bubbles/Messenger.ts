import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import type { ChatMessage } from '../ChatMessage';
import type { ConvDetails } from '../convDetails';
import type { MessageFileCache } from '../MessageFileCache';

/** What the bubbles ask of the chat that their messages belong to. */
export interface Messenger {
  readonly _uid: string;
  readonly memberNames: Readonly<Record<string, string | undefined>>;
  readonly memberAvatars?: Readonly<Record<string, { url?: string; gender?: string } | undefined>>;
  readonly convDetails?: ConvDetails | null;
  readonly conv_type?: string;
  readonly _fileCache: MessageFileCache;
  readonly resultDataRecordsCache: ReadonlyMap<string, ResultDataRecord>;
  loadResultData(messageId: string): Promise<void>;
  resend(message: ChatMessage): Promise<void>;
}

export interface BubbleProps {
  message: ChatMessage;
  messenger: Messenger;
}

/** A doctor can write under the person's own uid. */
export const isOwn = ({ from, account_type }: ChatMessage, { _uid }: Pick<Messenger, '_uid'>) =>
  from === _uid && account_type !== 'doctor';
