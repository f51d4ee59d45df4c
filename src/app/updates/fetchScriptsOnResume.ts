/*
 * Follows the state of the app and, when it turns active, finds, downloads and installs a script
 * in that order, unless a fetch is still under way.
 */
import { phone } from '../../platform/phone';
import type { UpdateChecker } from './UpdateChecker';

/** Whenever the person comes back, a newer script is fetched quietly. The next start runs it. */
export function fetchScriptsOnResume(updateChecker: UpdateChecker) {
  let isFetching = false;

  async function fetchScript() {
    isFetching = true;
    try {
      await updateScript();
    } catch (error) {
      console.warn('Cannot fetch a newer script', error);
    }
    // Reached after a failure too, since the catch ends it there. Otherwise no later return would
    // fetch again.
    isFetching = false;
  }

  return phone.appLife.onStateChange((state) => {
    if (state === 'active' && !isFetching && !updateChecker.isBusy) void fetchScript();
  });
}

async function updateScript() {
  const { scriptUpdates } = phone;
  if (!(await scriptUpdates.find())) return;
  await scriptUpdates.download(() => {});
  await scriptUpdates.installForRestart();
  await scriptUpdates.markAsWorking();
}
