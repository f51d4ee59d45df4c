import type { SharedFile, ShareManager } from '../shareManager';
import { files, writeBlob } from './files';

/** Of the phone, not of the app. */
const DIRECTORY = '/downloads';

/** Other apps of the phone, which let the person hand over their PDF files. */
export class VirtualShareManager implements ShareManager {
  private listener?: (file: SharedFile) => void;
  /** What started the app. */
  private first: SharedFile | null = null;

  constructor(private readonly settings: () => { platformName: 'android' | 'ios' }) {}

  onShareReceived = (listener: (file: SharedFile) => void) => {
    this.listener = listener;
    return () => void (this.listener = undefined);
  };

  checkIntent = () => {
    if (this.first) this.listener?.(this.first);
    this.first = null;
  };

  async share(file: File) {
    const path = `${DIRECTORY}/${file.name}`;
    await files.makeDirectory(DIRECTORY);
    await writeBlob(path, file);
    const shared = { url: `file://${this.settings().platformName === 'ios' ? encodeURI(path) : path}`, type: 'pdf' };
    if (this.listener) this.listener(shared);
    else this.first = shared;
  }
}
