import { escape } from './escape';
import { page } from './reports/page';

const COLOR = '#6f5fd0';

/** People sign in, and let the app read their reports. */
export const genviaSignInPage = (redirectUri: string) =>
  page({
    title: 'genvia 登录',
    color: COLOR,
    content: `<header><h1>登录 genvia</h1><p>基因检测服务</p></header>
<main><section>
  <h2>澜栖 想要读取您的基因报告</h2>
  <p>登录即表示同意。您可以随时在 genvia 取消授权。</p>
  <form action="/authorize/sign_in">
    <input type="hidden" name="redirect_uri" value="${escape(redirectUri)}" />
    <input type="hidden" name="client_id" value="kyvlab" />
    <input type="tel" name="account" placeholder="手机号" aria-label="手机号" required />
    <button>登录并授权</button>
  </form>
  <p id="greeting"></p>
</section></main>
<script>
  const [form] = document.forms;
  form.onsubmit = () => (localStorage.account = form.account.value);
  if (localStorage.account) greeting.textContent = '欢迎回来，' + localStorage.account;
</script>
<style>
  form { display: grid; gap: 12px; margin-top: 20px; }
  input, form button { min-height: 48px; padding: 0 16px; border: 1px solid #17171726; border-radius: 12px; font: inherit; }
  form button { border: 0; background: ${COLOR}; color: white; font-weight: 500; }
</style>`,
  });

/** Where the partner sends people back to. It hands the app what lets the server in. */
export const authorisedPage = (code: string) =>
  page({
    title: '授权成功',
    messages: [{ action: 'sendCode', code }],
    content: '<header><h1>授权成功</h1></header><main><section><p>正在读取您的基因报告…</p></section></main>',
  });

export const deniedPage = page({
  status: 403,
  title: '无法打开',
  color: '#8a9499',
  content: '<header><h1>无法打开</h1></header><main><section><p>链接已失效，请返回应用重试。</p></section></main>',
});

const traits = [
  ['酒精代谢', '较慢', '少量饮酒也容易脸红，建议少喝或不喝。'],
  ['咖啡因代谢', '正常', '午后的一杯咖啡通常不会影响睡眠。'],
  ['乳糖耐受', '较弱', '牛奶引起腹胀时，可以换成酸奶。'],
  ['维生素 D 需求', '偏高', '多晒太阳，并定期检查。'],
] as const;

export const geneReportPage = (name: string) =>
  page({
    title: name,
    color: COLOR,
    content: `<header><h1>${escape(name)}</h1><p>genvia 基因检测</p></header>
<main><section>${traits
      .map(
        ([trait, result, advice]) =>
          `<p class="value"><span>${trait}<span class="range">${advice}</span></span><b>${result}</b></p>`,
      )
      .join('')}</section></main>`,
  });
