import type { Speaker } from '../SpeechInPieces';

/** A voice without a sound, for browsers that have none. */
export class VirtualVoice implements Speaker {
  /** What it was given to say. */
  readonly said: string[] = [];
  millisPerCharacter = 150;
  private timer?: ReturnType<typeof setTimeout>;

  async speak(piece: string, onStart: () => void) {
    this.said.push(piece);
    onStart();
    await new Promise((resolve) => (this.timer = setTimeout(resolve, piece.length * this.millisPerCharacter)));
  }

  silence() {
    clearTimeout(this.timer);
  }
}
