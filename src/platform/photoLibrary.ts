/** The pictures that the person keeps on the phone. */
export interface PhotoLibrary {
  /** Copies a picture file of the app into it, and completes with the entry's id. */
  save(fileUrl: string): Promise<string>;
}
