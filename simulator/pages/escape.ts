/** Makes any text safe to stand in a page, also between double quotes. */
export const escape = (text: unknown) => String(text).replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
