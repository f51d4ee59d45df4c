import type { UserSpace } from '../../../../../app/UserSpace';

/** Takes in what the person has begun to follow on a page. */
export async function refreshAttention({ healthAttentionDataManager, headLineManager }: UserSpace) {
  await healthAttentionDataManager.load();
  await headLineManager.getAttentionFacts();
}
