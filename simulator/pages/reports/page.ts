import type { Answer } from '../../server/answers';
import { escape } from '../escape';

interface Page {
  title: string;
  /** HTML. */
  content: string;
  /** Of the level that the page tells of. */
  color?: string;
  /** What it tells the app when it has loaded. */
  messages?: object[];
  status?: number;
}

/** An attribute that makes an element tell the app something when it is pressed. */
export const tells = (message: object) => `data-message="${escape(JSON.stringify(message))}"`;

const formats = {
  time: { dateStyle: 'medium', timeStyle: 'short' },
  day: { month: 'long', day: 'numeric' },
  date: { day: 'numeric' },
} satisfies Record<string, Intl.DateTimeFormatOptions>;

/** A moment as its reader's clock shows it, which the server cannot know. `seconds` are Unix seconds. */
export const moment = (seconds: number, format: keyof typeof formats) =>
  `<time datetime="${new Date(seconds * 1000).toISOString()}" data-format="${format}"></time>`;

const inScript = (value: unknown) => JSON.stringify(value).replaceAll('<', '\\u003c');

/** The look of all pages on test results, and their way to talk to the app around them. */
export const page = ({ title, content, color = '#44C9B0', messages = [], status = 200 }: Page): Answer => ({
  status,
  type: 'text/html; charset=utf-8',
  body: `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<meta name="referrer" content="no-referrer" />
<title>${escape(title)}</title>
<link rel="icon" href="/logo.svg" />
<style>
  * { box-sizing: border-box; }
  html { scrollbar-width: thin; scrollbar-color: #17171733 transparent; }
  body { max-width: 640px; margin: auto; background: #f6f7f8; color: #171717;
    font: 16px/1.6 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif; }
  header { padding: 16px 20px 72px; background: ${color}; color: white; }
  header h1 { margin: 0; font-size: 22px; line-height: 1.4; }
  main { margin-top: -56px; padding: 0 16px 40px; }
  section { margin-bottom: 12px; padding: 16px; border-radius: 16px; background: white; }
  h2 { margin: 0 0 8px; font-size: 17px; }
  p { margin: 0; }
  small, .range { color: #17171799; font-size: 13px; }
  header small { color: inherit; font-size: 14px; opacity: .85; }
  .score { display: flex; flex-wrap: wrap; align-items: center; gap: 12px; }
  .score strong { color: ${color}; font-size: 56px; line-height: 1; }
  .badge { padding: 2px 10px; border-radius: 12px; background: ${color}1f; font-size: 14px; font-weight: 500; white-space: nowrap; }
  .value { display: flex; align-items: center; width: 100%; padding: 12px 0; border: 0; border-top: 1px solid #1717170f;
    background: none; color: inherit; font: inherit; text-align: left; }
  .value:first-of-type { border-top: 0; }
  .value > span:first-child { flex: 1; padding-right: 12px; }
  .value > span:last-of-type { white-space: nowrap; }
  .value .range { display: block; }
  .value b { font-size: 18px; font-weight: 600; }
  .alert b { color: #b76e00; } .poor b { color: #c2410c; } .dangerous b { color: #d3302f; }
  .value + p { margin-top: 12px; }
  button { cursor: pointer; }
  button.value::after { content: ''; width: 7px; height: 7px; margin-left: 12px; border: solid #17171766; border-width: 1.5px 1.5px 0 0;
    transform: rotate(45deg); }
  nav { display: grid; grid-template-columns: 1fr 1fr; gap: 8px; }
  nav.single { grid-template-columns: 1fr; }
  nav button:last-child:nth-child(odd) { grid-column: 1 / -1; }
  section nav button { background: #eff7f7; }
  nav button:disabled { color: #17171799; }
  nav button { min-height: 48px; padding: 8px; border: 0; border-radius: 12px; background: white; color: #117f7c; font: inherit;
    font-weight: 500; }
  footer { padding: 0 16px 32px; text-align: center; }
</style>
${content}
<script>
  const tell = (message) =>
    (window.ReactNativeWebView ?? { postMessage: (text) => parent.postMessage(text, '*') }).postMessage(JSON.stringify(message));
  addEventListener('click', ({ target }) => {
    const message = target.closest('[data-message]')?.dataset.message;
    if (message) tell(JSON.parse(message));
  });
  const formats = ${inScript(formats)};
  for (const time of document.querySelectorAll('time[data-format]'))
    time.textContent = new Date(time.dateTime).toLocaleString('zh-CN', formats[time.dataset.format]);
  const messages = ${inScript(messages)};
  messages.forEach(tell);
  if (messages.length) addEventListener('load', () => tell({ type: 'setHeight', height: document.body.scrollHeight }));
</script>
</html>`,
});
