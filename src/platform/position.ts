export interface Coordinates {
  latitude: number;
  longitude: number;
}

/** Where the phone is. Whoever asks must have seen to the permission before. */
export interface Position {
  /** Fails when the phone cannot tell. */
  current(): Promise<Coordinates>;
  /** Tells of every change until the function that it gives is called. */
  follow(onChange: (position: Coordinates) => void): () => void;
}

const PATIENCE_MS = 5000;

/** Some phones never answer, as in a cellar. */
export const soonOrNever = (answer: Promise<Coordinates>) =>
  new Promise<Coordinates>((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error('The phone does not say where it is')), PATIENCE_MS);
    answer.then(resolve, reject).finally(() => clearTimeout(timer));
  });
