import type { Answer } from '../server/answers';

interface ReadingPage {
  title: string;
  /** Such as 2024-01-01, and what people read of it. */
  day: string;
  dayText?: string;
  /** HTML. */
  content: string;
}

/** A longer text that is easy to read on a phone. */
export const readingPage = ({ title, day, dayText = day, content }: ReadingPage): Answer => ({
  status: 200,
  type: 'text/html; charset=utf-8',
  body: `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8" />
<meta name="viewport" content="width=device-width, initial-scale=1" />
<title>${title}</title>
<link rel="icon" href="/logo.svg" />
<style>
  body { max-width: 640px; box-sizing: border-box; margin: auto; padding: 24px 20px 64px; color: #171717;
    font: 17px/1.8 -apple-system, 'PingFang SC', 'Noto Sans CJK SC', 'Microsoft YaHei', sans-serif; }
  h1 { margin: 0; font-size: 26px; line-height: 1.4; }
  h2 { margin: 40px 0 8px; font-size: 19px; line-height: 1.5; }
  p { margin: 0 0 12px; }
  time { display: block; margin-bottom: 24px; color: #171717a6; font-size: 15px; }
  .cover { display: block; width: 100%; margin-bottom: 24px; border-radius: 16px; }
  ul { margin: 0; padding: 20px 20px 20px 40px; border-radius: 16px; background: #eff7f7; }
  li + li { margin-top: 8px; }
  li::marker { color: #1b9c98; }
</style>
<h1>${title}</h1>
<time datetime="${day}">${dayText}</time>
${content}
</html>`,
});

export const paragraphs = (texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('\n');
