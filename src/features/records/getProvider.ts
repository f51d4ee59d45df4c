import { text } from '../../ground/readers';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';

const devices: ReadonlyMap<unknown, string> = new Map([
  ['tsec_fat_scale', '体脂秤'],
  ['ic_fat_scale', '体脂秤'],
  ['sphygmomanometer', '血压仪'],
]);

/** Where a reading came from. `result_provider` is "user:" and the uid, or "third_party_device:", the kind, "." and an id. */
export function getProvider({ resultProvider }: Pick<ResultDataRecord, 'resultProvider'>) {
  const [kind, detail = ''] = text(resultProvider)?.split(':') ?? [];
  if (kind === 'user' || kind === 'uid') return '手动';
  return kind === 'third_party_device' ? devices.get(detail.split('.')[0]) : undefined;
}
