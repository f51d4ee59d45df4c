import type { PhotoLibrary } from '../photoLibrary';
import { files, objectUrlOf, pathOf } from './files';

const DIRECTORY = '/photos';

/** The virtual phone's photos. They are still there after a restart. */
export class VirtualPhotoLibrary implements PhotoLibrary {
  /** How many pictures were ever put in. */
  saved = 0;
  onChange = () => {};

  save = async (fileUrl: string) => {
    const id = `${Date.now()}-${++this.saved}.png`;
    await files.makeDirectory(DIRECTORY);
    await files.copy(pathOf(fileUrl), `${DIRECTORY}/${id}`);
    this.onChange();
    return id;
  };

  /** The ids, newest first. */
  list = async () => (await files.list(DIRECTORY)).sort().reverse();

  /** An address for a page; release it with `URL.revokeObjectURL`. */
  show = (id: string) => objectUrlOf(`${DIRECTORY}/${id}`);
}
