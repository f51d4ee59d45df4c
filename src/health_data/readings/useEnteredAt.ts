import { useMemo, useState } from 'react';

import { clock } from '../../ground/clock';

/** The time of a new reading: when its form was filled in, which can lie open overnight, or what people choose instead. */
export function useEnteredAt(isComplete: boolean, stored?: number) {
  const [chosenAt, setChosenAt] = useState(stored === undefined ? undefined : new Date(stored));
  // eslint-disable-next-line react-hooks/exhaustive-deps -- once it is complete, and anew when it is filled in anew
  const enteredAt = useMemo(() => new Date(clock.now()), [isComplete]);
  return [chosenAt ?? enteredAt, setChosenAt] as const;
}
