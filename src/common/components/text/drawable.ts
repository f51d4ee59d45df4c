import { isValidElement, type ReactNode } from 'react';

/** What the server or a link puts in the place of a text can be anything. An object costs that text, not the screen. */
export function drawable(content: ReactNode): ReactNode {
  if (Array.isArray(content)) return content.every((part) => drawable(part) === part) ? content : content.map(drawable);
  return typeof content === 'object' && !isValidElement(content) ? null : content;
}
