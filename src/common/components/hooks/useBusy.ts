import { useRef, useState } from 'react';

/** Whether something is under way. Handlers ask `isBusyNow`, since a second tap can come before the next drawing. */
export function useBusy() {
  const busy = useRef(false);
  const [isBusy, setBusy] = useState(false);
  return {
    isBusy,
    isBusyNow: () => busy.current,
    keepBusy(next: boolean) {
      busy.current = next;
      setBusy(next);
    },
  };
}
