/** Says which one of several is chosen: browsers know `aria-current`, and React Native only its own `selected`. */
export const asChosen = (isChosen: boolean) => ({ 'aria-current': isChosen, accessibilityState: { selected: isChosen } });
