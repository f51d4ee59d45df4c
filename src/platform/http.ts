export interface HttpRequest {
  method: string;
  headers: Record<string, string>;
  body?: string;
}

export interface HttpResponse {
  readonly status: number;
  header(name: string): string | null;
  json(): Promise<unknown>;
}

export interface Http {
  /** Resolves with any answer, whatever its status; rejects with a `NetworkError` when there is none. */
  request(url: string, request: HttpRequest): Promise<HttpResponse>;
}

/** The server gave no answer at all. Its text is shown to people. */
export class NetworkError extends Error {
  override name = 'NetworkError';

  constructor(options?: ErrorOptions) {
    super('网络异常，请重试', options);
  }
}
