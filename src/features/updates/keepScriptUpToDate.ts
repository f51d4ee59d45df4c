import { phone } from '../../platform/phone';
import type { UpdateChecker } from './UpdateChecker';

/** Whenever the person comes back, a newer script is fetched quietly. The next start runs it. */
export function keepScriptUpToDate(updateChecker: UpdateChecker) {
  const { scriptUpdates, appLife } = phone;
  let isFetching = false;

  async function run(work: () => Promise<void>) {
    isFetching = true;
    await work().catch((error: unknown) => console.warn('Cannot update the script', error));
    isFetching = false;
  }

  // The app has started, so the running script is good.
  void run(() => scriptUpdates.markAsWorking());
  appLife.onStateChange((state) => {
    if (state === 'active' && !isFetching && !updateChecker.isBusy) void run(fetchScript);
  });
}

async function fetchScript() {
  const { scriptUpdates } = phone;
  if (!(await scriptUpdates.find())) return;
  await scriptUpdates.download(() => {});
  await scriptUpdates.installForRestart();
}
