import { page } from './page';

/** For somebody who has just begun. */
export const noWeekReportPage = page({
  title: '双周报',
  color: '#36C3BF',
  content: `<header><h1>还没有双周报</h1></header>
<main><section><p>我们每两周根据您的检测写一份报告。</p><p>先去检测吧，报告写好后会出现在这里。</p></section></main>`,
});
