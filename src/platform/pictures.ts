import type { ImageSourcePropType } from 'react-native';

export interface Pictures {
  /** A picture file's width and height in its own pixels. */
  sizeOf(fileUrl: string): Promise<{ width: number; height: number }>;
  /** The address of a picture that comes with the app, for others than the app's own images. */
  addressOf(resource: ImageSourcePropType): string;
}
