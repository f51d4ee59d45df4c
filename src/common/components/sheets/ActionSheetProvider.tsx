/*
 * Replaces the empty `showActionSheetWithOptions` with one that mounts an `ActionSheetList` as an
 * overlay and removes it once it has sunk.
 */
import { useState, type ReactNode } from 'react';

import { mountOverlay } from '../../../platform/overlays';
import { ActionSheet } from './ActionSheet';
import { ActionSheetList } from './ActionSheetList';

function bind() {
  ActionSheet.showActionSheetWithOptions = (options, onAction) => {
    const overlay = mountOverlay(<ActionSheetList {...options} onAction={onAction} onGone={() => overlay.remove()} />);
  };
}

/** Lets the app's code open an action sheet. */
export function ActionSheetProvider({ children }: { children?: ReactNode }) {
  // As a state initializer, `bind` runs before the children render, and later renders do not
  // repeat it.
  useState(bind);
  return children;
}
