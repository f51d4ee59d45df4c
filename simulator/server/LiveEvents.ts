import type { ServerResponse } from 'node:http';

/** What phone pages show live, by topic. A page that opens gets the latest state of each. */
export class LiveEvents {
  private readonly latest = new Map<string, string>();
  private readonly pages = new Set<ServerResponse>();

  show(topic: string, state: unknown) {
    const event = `event: ${topic}\ndata: ${JSON.stringify(state)}\n\n`;
    this.latest.set(topic, event);
    this.pages.forEach((page) => page.write(event));
  }

  serve(page: ServerResponse) {
    page.writeHead(200, { 'Content-Type': 'text/event-stream', 'Cache-Control': 'no-store' });
    page.write([...this.latest.values()].join(''));
    this.pages.add(page);
    page.on('close', () => this.pages.delete(page));
  }
}
