/** Says whether it has dealt with the press; if not, the handler that subscribed before it is asked. */
export type BackHandler = () => boolean;

/** The phone's back button. The handler that subscribed last is asked first; with no taker the app is left. */
export interface BackButton {
  subscribe(handler: BackHandler): () => void;
}
