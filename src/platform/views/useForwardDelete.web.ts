let newestEdit = '';
document.addEventListener('input', (event) => void (newestEdit = (event as InputEvent).inputType), true);

/** A hook, so that this file runs, and listens, before the first edit. */
export const useForwardDelete = () => () => /^delete.*Forward$/.test(newestEdit);
