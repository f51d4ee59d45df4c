import type { Answer } from '../server/answers';

export interface Agreement {
  title: string;
  /** What matters most, for people who read no further. */
  summary: string[];
  sections: { title: string; paragraphs: string[] }[];
}

const paragraphs = (texts: string[]) => texts.map((text) => `<p>${text}</p>`).join('\n');

/** An agreement as a page that is easy to read on a phone. */
export const agreementPage = ({ title, summary, sections }: Agreement): Answer => ({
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
  time { color: #171717a6; font-size: 15px; }
  ul { margin: 24px 0 0; padding: 20px 20px 20px 40px; border-radius: 16px; background: #eff7f7; }
  li + li { margin-top: 8px; }
  li::marker { color: #1b9c98; }
</style>
<h1>${title}</h1>
<time datetime="2024-01-01">2024 年 1 月 1 日起生效</time>
<ul>${summary.map((text) => `<li>${text}</li>`).join('\n')}</ul>
${sections.map((section, index) => `<h2>${index + 1}. ${section.title}</h2>\n${paragraphs(section.paragraphs)}`).join('\n')}
</html>`,
});
