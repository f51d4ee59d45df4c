/** Whether the newest edit of a text took what stood behind the caret. React Native tells nothing of a Delete key. */
export const useForwardDelete = () => () => false;
