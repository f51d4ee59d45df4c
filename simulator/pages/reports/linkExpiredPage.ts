import { page } from './page';

export const linkExpiredPage = page({
  status: 403,
  title: '链接已失效',
  color: '#8a9499',
  content: `<header><h1>链接已失效</h1></header>
<main><section><p>为了保护隐私，分享的报告只能在 15 分钟内查看。</p><p>请让对方重新分享给您。</p></section></main>`,
});
