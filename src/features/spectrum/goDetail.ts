/*
 * Opens the detail page that belongs to an item's category, with the parameters in the form for
 * that page; a category other than the three tested here opens nothing.
 */
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { Navigation } from '../../navigation/routeTypes';
import type { AttentionItem } from './HealthAttentionDataManager';
import { latestRecordOf } from './latestRecordOf';
import type { SpectrumItem } from './spectrumData';

/**
 * Has the shape that readRisk takes apart: the texts, providers and refs go under data, where refs
 * are called relevant. Missing lists become empty ones.
 */
export function riskParams({ id, name, state, level, attention, desc, advice, refs = [], providers = [] }: SpectrumItem) {
  return { id, name, state, level, isFocus: attention, data: { desc, relevant: refs, advice, providers } };
}

/** Opens what there is to know of an item of the spectrum. */
export function goDetail(
  navigation: Navigation,
  item: SpectrumItem & Partial<AttentionItem>,
  category: string,
  healthDataManager: HealthDataManager,
) {
  const { id, name, level, attention } = item;
  if (category === 'risks') navigation.navigate('HealthRiskDetail', { ...riskParams(item), isNewest: true });
  if (category === 'facts') navigation.navigate('IndexDetail', { ele: item, ...latestRecordOf(id, healthDataManager) });
  if (category === 'env_data') navigation.navigate('EnvironmentDetail', { name, level, isFocus: attention, data: item });
}
