const STEP_MS = 100;

/** Downloads arrive on the virtual phone as fast as its settings say; tests count the bytes themselves. */
export class VirtualDownloads {
  private running?: { receive: (bytes: number) => void; remove: () => void };

  constructor(private readonly settings: () => { downloadSpeed: number }) {}

  /** Completes when all bytes have arrived, and fails when the download is removed. */
  run(totalBytes: number, onProgress: (progress: { totalBytes: number; receivedBytes: number }) => void) {
    return new Promise<void>((resolve, reject) => {
      let arrived = 0;
      const end = (settle: () => void) => {
        clearInterval(timer);
        this.running = undefined;
        settle();
      };
      const receive = (receivedBytes: number) => {
        arrived = Math.min(receivedBytes, totalBytes);
        onProgress({ totalBytes, receivedBytes: arrived });
        if (arrived === totalBytes) end(resolve);
      };
      const timer = setInterval(() => {
        const step = (this.settings().downloadSpeed * STEP_MS) / 1000;
        if (step) receive(arrived + step);
      }, STEP_MS);
      this.running = { receive, remove: () => end(() => reject(new Error('The download was removed'))) };
    });
  }

  /** So many bytes of the running download have arrived. */
  receive(bytes: number) {
    this.running?.receive(bytes);
  }

  remove() {
    this.running?.remove();
  }
}
