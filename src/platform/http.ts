export interface HttpRequest {
  method: string;
  headers: Record<string, string>;
  body?: string;
  /** Whether a screen shows nothing before the answer comes. Where it is not said, a tap just before tells. */
  isAwaited?: boolean;
  /**
   * It waits for no line, and takes none from the others: a device close by can take minutes over its answer, and what starts one
   * goes out at once.
   */
  ownLine?: boolean;
  /** "error": it carries what no other server may see, and no redirect may take it there. */
  redirect?: 'error';
  /**
   * Aborts once nobody waits for the answer any more. That frees the line, of which a phone has but a few for each server, and
   * nothing is written hours later that people have changed since.
   */
  signal?: AbortSignal;
}

export interface HttpResponse {
  readonly status: number;
  header(name: string): string | null;
  /** Rejects with a `NetworkError` when it is something else. */
  json(): Promise<unknown>;
}

export interface FileTransfer {
  method: string;
  headers: Record<string, string>;
  body?: Blob;
}

export interface Http {
  /**
   * Resolves with any answer, whatever its status; rejects with a `NetworkError` when there is none. The sign-in page with
   * which a hotel's network answers everything is none.
   */
  request(url: string, request: HttpRequest): Promise<HttpResponse>;
  /** The same for the bytes of a file, which can take minutes. */
  transfer(url: string, transfer: FileTransfer): Promise<{ status: number; body: Blob }>;
}

/** The server gave no answer at all. Its text is shown to people. */
export class NetworkError extends Error {
  override name = 'NetworkError';

  constructor(options?: ErrorOptions) {
    super('网络异常，请重试', options);
  }
}
