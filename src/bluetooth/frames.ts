/** What a phone and a device say to each other: a request, or the answer that bears its number. */
export interface Frame {
  number: number;
  command: number;
  /** 0 in requests, and in the answers to those that went well. */
  status: number;
  data: readonly number[];
}

/** Number, command, status, and the length of the data in two bytes. */
const HEAD = 5;
/** Bluetooth carries no more at once. */
const PACKET = 20;

export function packetsOf({ number, command, status, data }: Frame) {
  const bytes = [number, command, status, data.length >> 8, data.length & 0xff, ...data];
  return Array.from({ length: Math.ceil(bytes.length / PACKET) }, (_, index) =>
    bytes.slice(index * PACKET, (index + 1) * PACKET),
  );
}

/** Puts the answer to one request together again. */
export class FrameReader {
  private bytes: number[] = [];

  constructor(private readonly request: Pick<Frame, 'number' | 'command'>) {}

  /** The frame that these bytes complete, if they do. */
  read(packet: readonly number[]): Frame | undefined {
    this.bytes = this.fromHeadOn([...this.bytes, ...packet]);
    const [number = 0, command = 0, status = 0, high = 0, low = 0] = this.bytes;
    const end = HEAD + high * 0x100 + low;
    if (this.bytes.length < end) return undefined;
    const data = this.bytes.slice(HEAD, end);
    return { number, command, status, data };
  }

  /** Of an answer that was given up, the rest can still arrive. */
  private fromHeadOn(bytes: readonly number[]) {
    const { number, command } = this.request;
    const isHead = (index: number) => bytes[index] === number && [command, undefined].includes(bytes[index + 1]);
    const start = bytes.findIndex((_, index) => isHead(index));
    return start < 0 ? [] : bytes.slice(start);
  }
}
