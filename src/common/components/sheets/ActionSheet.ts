export interface ActionSheetOptions {
  title?: string;
  /** What can be chosen, with "取消" last. */
  options: readonly string[];
  cancelButtonIndex: number;
}

/** Gets the index of what was chosen, or that of "取消" when the sheet was closed in another way. */
export type OnAction = (index: number) => void;

/** A list to choose from that comes up from the bottom of the app. Any code can open it, once the app has its root. */
export const ActionSheet = {
  showActionSheetWithOptions(_options: ActionSheetOptions, _onAction: OnAction) {},
};
