/** What comes together with its region is often passed over. */
const LEAD_MS = 100;
const STAY_MS = 5000;

let region: HTMLElement | undefined;

export function announce(text: string) {
  region ??= createRegion();
  const news = document.createElement('p');
  news.textContent = text;
  setTimeout(() => region?.append(news), LEAD_MS);
  setTimeout(() => news.remove(), LEAD_MS + STAY_MS);
}

/** Out of sight, in a tree of its own: whoever searches the page for a text finds it only where it can be seen. */
function createRegion() {
  const created = document.createElement('div');
  created.ariaLive = 'polite';
  Object.assign(created.style, { position: 'fixed', opacity: '0', pointerEvents: 'none' });
  const home = document.createElement('div');
  home.attachShadow({ mode: 'closed' }).append(created);
  document.body.append(home);
  return created;
}
