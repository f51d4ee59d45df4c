/*
 * Requests wakefulness on mounting; what `request` returns serves as the effect's cleanup.
 */
import { useEffect } from 'react';

import { phone } from '../../../platform/phone';

export function KeepScreenAwake() {
  useEffect(() => phone.keepAwake.request(), []);
  return null;
}
