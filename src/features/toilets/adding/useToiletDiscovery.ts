import { useRef } from 'react';

import { DiscoveredToiletDevice } from '../../../bluetooth/devices';
import { useWhile } from '../../../bluetooth/procedures/useWhile';

type ToiletDiscovery = ReturnType<typeof DiscoveredToiletDevice.createDiscovery>;

/** Looks for toilets for as long as `isWanted` holds. Also gives what goes on looking when the time is over. */
export function useToiletDiscovery(isWanted: boolean) {
  // The page of help keeps `scan`, and may send people to switch Bluetooth off and on, which begins a new search.
  const current = useRef<ToiletDiscovery>(undefined);
  const [discovery] = useWhile(isWanted, () => {
    const begun = DiscoveredToiletDevice.createDiscovery();
    current.current = begun;
    begun.search();
    return [
      begun,
      () => {
        begun.stopScan();
        current.current = undefined;
      },
    ];
  });
  return [discovery, (options?: { clear: boolean }) => current.current?.search(options)] as const;
}
