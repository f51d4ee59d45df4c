import type { HeadLineManager } from '../../../../spectrum/HeadLineManager';

/** Takes in what the person has begun to follow on a page. */
export async function refreshAttention(headLineManager: HeadLineManager) {
  await headLineManager.attentionManager.load();
  await headLineManager.getAttentionFacts();
}
