import { DiscoveredToiletDevice } from '../../bluetooth/devices';
import { useWhile } from '../../bluetooth/procedures/useWhile';

/** Looks for toilets for as long as `isWanted` holds. Also gives what goes on looking when the time is over. */
export function useToiletDiscovery(isWanted: boolean) {
  const [discovery] = useWhile(isWanted, () => {
    const begun = DiscoveredToiletDevice.createDiscovery();
    scan(begun);
    return [begun, () => begun.stopScan()];
  });
  return [discovery, (options?: { clear: boolean }) => discovery && scan(discovery, options)] as const;
}

type ToiletDiscovery = ReturnType<typeof DiscoveredToiletDevice.createDiscovery>;

function scan(discovery: ToiletDiscovery, options?: { clear: boolean }) {
  discovery.scan(options).catch((error: unknown) => console.error('ScanError', error));
}
