let newestEdit = '';
document.addEventListener('input', (event) => void (newestEdit = (event as InputEvent).inputType), true);

export const useForwardDelete = () => () => /^delete.*Forward$/.test(newestEdit);
