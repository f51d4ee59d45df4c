interface Size {
  width: number;
  height: number;
}

export interface PickedPicture {
  /** It ends with the extension that fits the picture. */
  path: string;
  mime: string;
  /** What the file was called where the person found it. */
  name?: string;
}

export interface PickOptions {
  /** Cuts the picture to this size, in its own pixels. */
  size?: Size;
  /** From 0 to 1: how much a phone keeps of it when it makes the file smaller. */
  quality?: number;
  /** The person has chosen; what follows can take a moment. */
  onProcessing?: () => void;
}

/** Pictures that the person takes or chooses. All reject with a `PickFailure`. */
export interface PicturePicker {
  takePhoto(options?: PickOptions & { front?: boolean }): Promise<PickedPicture[]>;
  choosePhotos(options?: PickOptions & { limit?: number }): Promise<PickedPicture[]>;
  /** The answers point to files that are there until then. */
  removeTemporaryFiles(): Promise<void>;
}

/** Any other code is the phone's own. */
export type PickFailureCode = 'NO_PERMISSION' | 'NO_CAMERA' | 'CANCELLED' | (string & {});

export class PickFailure extends Error {
  constructor(
    readonly code: PickFailureCode,
    cause?: unknown,
  ) {
    super(`No picture: ${code}`, { cause });
  }
}

/** The largest part in the middle of a picture that has the proportions of the size. */
export function middleOf(picture: Size, size: Size) {
  const scale = Math.min(picture.width / size.width, picture.height / size.height);
  const [width, height] = [size.width * scale, size.height * scale];
  return { originX: (picture.width - width) / 2, originY: (picture.height - height) / 2, width, height };
}
