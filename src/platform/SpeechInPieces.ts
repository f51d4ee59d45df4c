import type { Speech, SpeechEvent } from './speech';

/** What gives a piece of text a voice. */
export interface Speaker {
  /** Completes when the piece has been spoken, and fails when it cannot be. */
  speak(piece: string, onStart: () => void): Promise<void>;
  silence(): void;
}

/** Some voices fall silent in the middle of a longer text. */
const LONGEST = 100;

/** Speaks a text sentence by sentence, and tells of one start and one end. */
export class SpeechInPieces implements Pick<Speech, 'say' | 'stop' | 'on'> {
  private readonly listeners = new Set<{ event: SpeechEvent; listener: () => void }>();
  private current: object | null = null;

  constructor(private readonly speaker: Speaker) {}

  say(text: string) {
    this.stop();
    void this.speakAll(piecesOf(text));
  }

  stop() {
    if (!this.current) return;
    this.current = null;
    this.speaker.silence();
    this.tell('cancelled');
  }

  on(event: SpeechEvent, listener: () => void) {
    const entry = { event, listener };
    this.listeners.add(entry);
    return () => void this.listeners.delete(entry);
  }

  private tell(event: SpeechEvent) {
    this.listeners.forEach((entry) => entry.event === event && entry.listener());
  }

  private async speakAll(pieces: readonly string[]) {
    const speech = {};
    this.current = speech;
    let hasStarted = false;
    const start = () => {
      if (!hasStarted && this.current === speech) this.tell('started');
      hasStarted = true;
    };
    try {
      for (const piece of pieces) {
        await this.speaker.speak(piece, start);
        if (this.current !== speech) return;
      }
      this.current = null;
      this.tell('finished');
    } catch (error) {
      console.warn('The text was not spoken', error);
      if (this.current === speech) this.stop();
    }
  }
}

/** Ends at the end of a sentence wherever there is one. */
function piecesOf(text: string) {
  const pieces: string[] = [];
  for (const sentence of text.match(/[^。！？]*[。！？]*/g) ?? []) {
    const last = pieces.at(-1);
    if (last !== undefined && last.length + sentence.length <= LONGEST) pieces[pieces.length - 1] = last + sentence;
    else if (sentence) pieces.push(sentence);
  }
  return pieces;
}
