import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { Navigation } from '../../navigation/routeTypes';
import type { AttentionItem } from './HealthAttentionDataManager';
import { latestRecordOf } from './latestRecordOf';
import type { SpectrumItem } from './spectrumData';

/** Opens what there is to know of an item of the spectrum. */
export function goDetail(
  navigation: Navigation,
  item: SpectrumItem & Partial<AttentionItem>,
  category: string,
  healthDataManager: HealthDataManager,
) {
  const { id, name, state, level, attention, desc, advice, refs = [], providers = [] } = item;
  if (category === 'risks') {
    const data = { desc, relevant: refs, advice, providers };
    navigation.navigate('HealthRiskDetail', { id, name, state, level, isFocus: attention, data });
  }
  if (category === 'facts') navigation.navigate('IndexDetail', { ele: item, ...latestRecordOf(id, healthDataManager) });
  if (category === 'env_data') navigation.navigate('EnvironmentDetail', { name, level, isFocus: attention, data: item });
}
