import { useEffect, useState } from 'react';

import { phone } from '../platform/phone';
import type { HealthDataManager } from './HealthDataManager';

/** For a form that writes a new reading: under this id `UnsentReadings` keeps it, and hears when the form has closed. */
export function useNewReadingId({ unsentReadings }: HealthDataManager) {
  const [id] = useState(() => phone.ids.timeBased());
  useEffect(() => () => unsentReadings.closeForm(id), [unsentReadings, id]);
  return id;
}
