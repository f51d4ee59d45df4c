import type { ScriptUpdates } from '../scriptUpdates';
import { virtualPhone } from './virtualPhone';

// The start after the one that installed it is what makes a package the running one.
const { pendingScript } = virtualPhone.settings;
if (pendingScript) virtualPhone.change({ scriptLabel: pendingScript, pendingScript: '' });

const offered = () => virtualPhone.settings.offeredScript;

/** Only names and bytes are kept: every restart loads the same app again. */
export const scriptUpdates: ScriptUpdates = {
  async find() {
    const { scriptLabel, pendingScript } = virtualPhone.settings;
    const found = offered();
    return found && found.label !== scriptLabel && found.label !== pendingScript ? { size: found.size } : null;
  },
  download: (onProgress) => virtualPhone.downloads.run(offered()?.size ?? 0, onProgress),
  installForRestart: async () => virtualPhone.change({ pendingScript: offered()?.label ?? '' }),
  markAsWorking: async () => {},
  isPending: async () => Boolean(virtualPhone.settings.pendingScript),
  restart: () => location.reload(),
  runningLabel: async () => virtualPhone.settings.scriptLabel || null,
};
