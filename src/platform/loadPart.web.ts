import { PartGoneError } from './PartGoneError';

const NEXT_TRY_MS = 1000;

/** Loads a part of the script when it is first needed. Without a line it keeps trying. */
export async function loadPart<Part>(load: () => Promise<Part>): Promise<Part> {
  try {
    return await load();
  } catch (error) {
    console.error('A part of the app did not load', error);
    const { message = '', request } = error as { message?: string; request?: string };
    // For a file that they lack, some servers send the start page, which holds no module.
    if (message.startsWith('Requiring unknown module') || (request && (await isRefused(request)))) throw new PartGoneError();
    if (!request) throw error;
    await new Promise((resolve) => setTimeout(resolve, NEXT_TRY_MS));
    return loadPart(load);
  }
}

async function isRefused(address: string) {
  const answer = await fetch(address, { method: 'HEAD' }).catch(() => null);
  return answer !== null && answer.status >= 400 && answer.status < 500;
}
