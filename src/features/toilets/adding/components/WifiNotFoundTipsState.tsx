/*
 * Fills the shared error state with the texts for a missing network; props from the caller
 * override them.
 */
import type { ComponentProps } from 'react';

import { ErrorTipsState } from '../../../../bluetooth/states';

const TIPS = ['1. 请确保WIFI信号良好', '2. 确保马桶在您手机5米内'];

export const WifiNotFoundTipsState = (props: ComponentProps<typeof ErrorTipsState>) => (
  <ErrorTipsState headerText="配置设备WIFI" descriptionText="找不到我家的WIFI" tips={TIPS} {...props} />
);
