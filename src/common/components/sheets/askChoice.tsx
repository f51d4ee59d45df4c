import { mountOverlay } from '../../../platform/overlays';
import { ChoiceSheet, type Choice, type ChoiceKey } from './ChoiceSheet';

const CLOSING_MS = 500;

/** Asks above the whole app. Completes with the key of the answer, or nothing when the sheet was closed without one. */
export const askChoice = (choice: Choice) =>
  new Promise<ChoiceKey | undefined>((resolve) => {
    const destroy = () => void setTimeout(overlay.remove, CLOSING_MS);
    const overlay = mountOverlay(<ChoiceSheet {...choice} resolve={resolve} destroy={destroy} />);
  });
