import { fileExt } from '../ShareManagerJS';
import type { FileCache } from './FileCache';

export interface PictureSize {
  height?: number;
  width?: number;
}

/** Each gives nothing when the transfer did not succeed. */
export interface Uploader {
  /** Gives the name that the file has in the storage. */
  upload(): Promise<string | undefined>;
}

export interface Downloader {
  download(): Promise<Blob | undefined>;
}

/** Asks the server to let a file through. Each gives nothing when the server lets none. */
export interface FileRequestBuilder {
  buildUploader(entityId: string | undefined, path: string): Promise<Uploader | undefined>;
  buildDownloader(entityId: string, fileId: string): Promise<Downloader | undefined>;
  buildImageDownloader(entityId: string, fileId: string, size?: PictureSize): Promise<Downloader | undefined>;
}

/** The files of something that the server knows. Each is fetched once, and then read from the phone. */
export class RemoteFileStorage {
  constructor(
    private readonly cache: FileCache,
    private readonly requests: FileRequestBuilder,
  ) {}

  waitForReady() {
    return this.cache.waitForReady();
  }

  /** The path on the phone, or nothing when the file did not come. */
  getFile(entityId: string, fileName: string) {
    return this.get(entityId, fileName, '', () => this.requests.buildDownloader(entityId, fileName));
  }

  /** A picture made to fit, when both sides are given. Each size is a file of its own. */
  getImage(entityId: string, fileName: string, size: PictureSize = {}) {
    const { height, width } = size;
    if (!height || !width) return this.getFile(entityId, fileName);
    const download = () => this.requests.buildImageDownloader(entityId, fileName, size);
    return this.get(entityId, fileName, `@_${height}x${width}`, download);
  }

  /** Takes a file of the phone to the server, and gives the name that it has there. */
  async createFile(entityId: string, path: string) {
    await this.waitForReady();
    const uploader = await this.requests.buildUploader(entityId, path);
    if (!uploader) throw new Error(`The server does not take ${path}`);
    const fileName = await uploader.upload();
    if (fileName) {
      const { key, ext } = placeOf(entityId, fileName);
      await this.cache.setFileFromPath(key, path, ext);
    } else console.warn(`Failed to upload file: ${path}`);
    return fileName;
  }

  cleanWithTotalSize(largest: number) {
    return this.cache.cleanWithTotalSize(largest);
  }

  cleanWithDate(cutoff: Date) {
    return this.cache.cleanWithDate(cutoff);
  }

  cleanWithFileCount(most: number) {
    return this.cache.cleanWithFileCount(most);
  }

  private async get(entityId: string, fileName: string, size: string, build: () => Promise<Downloader | undefined>) {
    await this.waitForReady();
    const { key, ext } = placeOf(entityId, fileName);
    const kept = await this.cache.getFile(key + size, ext);
    if (kept) return kept;
    const downloader = await build();
    if (!downloader) throw new Error(`The server does not give ${fileName}`);
    const file = await downloader.download();
    if (file) return this.cache.setFileFromBlob(key + size, file, ext);
    console.warn(`Failed to download file: ${fileName}`);
    return undefined;
  }
}

/** The name comes from the server, so no more of it than the end gets into a path. A name without a dot is all extension. */
function placeOf(entityId: string, fileName: string) {
  const ext = fileExt(fileName);
  const stem = fileName.slice(0, fileName.length - ext.length).replace(/\.$/, '');
  return { key: `e_${entityId}_f_${stem}`, ext };
}
