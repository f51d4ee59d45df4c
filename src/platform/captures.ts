import { phone } from './phone';

const directory = () => `${phone.files.cacheDirectory}/captures`;

/** Keeps the picture of a view, and completes with its address. It shows what others may not see, so it must not stay. */
export async function keepCapture(write: (path: string) => Promise<void>) {
  await phone.files.makeDirectory(directory());
  const path = `${directory()}/${phone.ids.timeBased()}.png`;
  await write(path);
  return `file://${path}`;
}

export async function dropCapture(url?: string) {
  if (url) await phone.files.delete(url.replace(/^file:\/\//, '')).catch(console.warn);
}

/** What an app that was killed has left. */
export const dropOldCaptures = () => phone.files.delete(directory()).catch(console.warn);
