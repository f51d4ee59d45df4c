export function element<Name extends keyof HTMLElementTagNameMap>(
  name: Name,
  properties: Partial<HTMLElementTagNameMap[Name]> = {},
  ...children: (Node | string)[]
): HTMLElementTagNameMap[Name] {
  const created = document.createElement(name);
  Object.assign(created, properties);
  created.append(...children);
  return created;
}

/** The options of a field: their texts by their values. */
export const optionsOf = (texts: Record<string, string>) =>
  Object.entries(texts).map(([value, text]) => element('option', { value }, text));

export const panel = (title: string, ...children: (Node | string)[]) =>
  element('details', { className: 'panel' }, element('summary', {}, title), ...children);

export const hint = (text = '') => element('p', { className: 'hint' }, text);

/** It opens in a tab of its own. */
export const picture = (src: string) => element('a', { href: src, target: '_blank' }, element('img', { src, alt: '图片' }));
