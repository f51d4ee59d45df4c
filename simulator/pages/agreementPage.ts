import { paragraphs, readingPage } from './readingPage';

export interface Agreement {
  title: string;
  /** What matters most, for people who read no further. */
  summary: string[];
  sections: { title: string; paragraphs: string[] }[];
}

export const agreementPage = ({ title, summary, sections }: Agreement) =>
  readingPage({
    title,
    day: '2024-01-01',
    dayText: '2024 年 1 月 1 日起生效',
    content: `<ul>${summary.map((text) => `<li>${text}</li>`).join('\n')}</ul>
${sections.map((section, index) => `<h2>${index + 1}. ${section.title}</h2>\n${paragraphs(section.paragraphs)}`).join('\n')}`,
  });
