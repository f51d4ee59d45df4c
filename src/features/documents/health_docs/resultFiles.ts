/*
 * Fetches and stores the files of results in two steps. The builder first asks the health centre,
 * with the session, to sign a request for one file; an uploader or downloader then sends that
 * request to the storage through `transfer`. An answer without a usable request makes the builder
 * give nothing, which `RemoteFileStorage` turns into an error, while a failed transfer gives
 * undefined.
 */
import { timeout } from '../../../ground/async';
import { anyId, recordOf, tableFrom, text, type Read } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import { phone } from '../../../platform/phone';
import { fileExt } from '../ShareManagerJS';
import { FileCache } from './FileCache';
import {
  RemoteFileStorage,
  type Downloader,
  type FileRequestBuilder,
  type PictureSize,
  type Uploader,
} from './RemoteFileStorage';

/**
 * Ten minutes for one transfer.
 */
const PATIENCE_MS = 600_000;
const ANY_BYTES = { 'Content-Type': 'application/octet-stream' };

/**
 * Only the url is required: the method and headers have defaults where the request is sent.
 */
const readSignedRequest = recordOf({ url: text }, { method: text, headers: tableFrom(text) });
type SignedFileRequest = Read<typeof readSignedRequest>;

/** The pictures and PDFs of results from laboratories and hospitals. */
export const createResultFileAgent = (session: Session) =>
  new RemoteFileStorage(
    new FileCache(`uid.${session.uid}:storage.result_data_file`),
    new ResultDataFileRequestBuilder(session, 'result_data'),
  );

export class ResultDataFileRequestBuilder implements FileRequestBuilder {
  constructor(
    private readonly session: Session,
    private readonly entityType: string,
  ) {}

  async buildUploader(entityId = phone.ids.timeBased(), path: string) {
    // The file is read before anything is signed, so a path that cannot be read fails without
    // asking the server.
    const file = await phone.files.readBlob(path);
    const { request, fileId } = await this.sign(entityId, { method: 'PUT', extension: fileExt(path) });
    return request && new BlobUploader(file, fileId, request);
  }

  /**
   * A whole file is a picture without a size: `params` stays empty.
   */
  buildDownloader(entityId: string, fileId: string) {
    return this.buildImageDownloader(entityId, fileId);
  }

  async buildImageDownloader(entityId: string, fileId: string, { height, width }: PictureSize = {}) {
    // The blank belongs to it.
    const params = height && width ? { 'x-oss-process': `image/resize,m_lfit,h_${height}, w_${width}` } : {};
    const { request } = await this.sign(entityId, { params, method: 'GET', file_id: fileId });
    return request && new BlobDownloader(request);
  }

  /**
   * The POST is only the question. The `method` among the wishes is the one that the signed
   * request will be used with.
   */
  private async sign(entityId: string, wishes: object) {
    // Escaping keeps an id such as `a/b` a single segment of the path.
    const path = `/users/${this.session.uid}/file_storage/${this.entityType}/${encodeURIComponent(entityId)}`;
    const answer = await this.session.requestHealthCenterApi<{ request?: unknown; file_id?: unknown }>(path, {
      request: { method: 'POST', body: { headers: ANY_BYTES, ...wishes } },
    });
    const request = readSignedRequest(answer?.request);
    if (!request) console.warn('Failed to sign url for upload.');
    return { request, fileId: anyId(answer?.file_id) };
  }
}

export class BlobUploader implements Uploader {
  constructor(
    private readonly file: Blob,
    private readonly ossName: string | undefined,
    private readonly request: SignedFileRequest,
    private readonly timeoutMillis = PATIENCE_MS,
  ) {}

  async upload() {
    // A method that the server has signed takes the place of this PUT. The name is given only once
    // the storage has accepted the bytes.
    const isThere = await transfer({ method: 'PUT', ...this.request }, this.timeoutMillis, this.file);
    return isThere ? this.ossName : undefined;
  }
}

export class BlobDownloader implements Downloader {
  constructor(
    private readonly request: SignedFileRequest,
    private readonly timeoutMillis = PATIENCE_MS,
  ) {}

  download() {
    return transfer({ method: 'GET', ...this.request }, this.timeoutMillis);
  }
}

/**
 * The body of a good answer, which is never a web page: that is the sign-in of a hotel's network. It goes to a storage of its
 * own, which the session token is no business of.
 */
async function transfer({ url, method, headers = {} }: SignedFileRequest & { method: string }, millis: number, body?: Blob) {
  try {
    const answer = await Promise.race([phone.http.transfer(url, { method, headers, body }), timeout(millis)]);
    // Only the beginning is compared, since a type can go on with a charset.
    const isGood = answer.status >= 200 && answer.status < 300 && !answer.body.type.startsWith('text/html');
    return isGood ? answer.body : undefined;
  } catch (error) {
    // A broken line and a bad status look the same to callers: both give undefined.
    console.warn('The transfer of a file failed', error);
    return undefined;
  }
}
