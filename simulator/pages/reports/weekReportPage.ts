import type { Report } from '../../world/reports/Reports';
import type { WeekReport } from '../../world/reports/WeekReports';
import { escape } from '../escape';
import { moment, page, tells } from './page';

interface WeekReportPage {
  report: WeekReport;
  /** The test reports of these days. */
  tests: Report[];
  reader: string;
  /** The app's header lies over the page. */
  headerHeight: number;
}

const COLOR = '#36C3BF';
const DAYS = 14;
const DAY_SECS = 86_400;

/** How two weeks went, in words and a small calendar. */
export function weekReportPage({ report: { start_date, end_date }, tests, reader, headerHeight }: WeekReportPage) {
  const days = Array.from({ length: DAYS }, (_, day) => {
    const from = start_date + day * DAY_SECS;
    return { from, tests: tests.filter(({ created_time: time }) => time >= from && time < from + DAY_SECS) };
  });
  const scores = tests.flatMap(({ summary }) => (summary as { score?: number } | undefined)?.score ?? []);
  const average = scores.length ? Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length) : undefined;
  const good = scores.filter((score) => score === 100).length;

  return page({
    title: '双周报',
    color: COLOR,
    messages: [
      { action: 'setNavigationBarColor', color: COLOR },
      { action: 'setTintColor', tintColor: 'white' },
    ],
    content: `<style>
  header { padding-top: ${headerHeight + 12}px; }
  /* What scrolls away does not show below the app's buttons. */
  .under-buttons::before { content: ''; position: fixed; z-index: 1; inset: 0 0 auto; height: ${headerHeight}px; background: ${COLOR}; }
  .reader { display: flex; align-items: center; gap: 12px; }
  .face { display: grid; place-items: center; width: 48px; height: 48px; border-radius: 24px; background: #ffffff33 center / cover; font-size: 20px; }
  .days { display: grid; grid-template-columns: repeat(7, 1fr); gap: 8px; margin-top: 12px; text-align: center; }
  .days span { padding: 6px 0; border-radius: 10px; background: #f1f4f5; font-size: 13px; }
  .days .tested { background: ${COLOR}; color: white; font-weight: 600; }
</style>
<header>
  <div class="reader"><div class="face" role="img" aria-label="头像">${escape(reader.slice(0, 1))}</div><h1>HI, ${escape(reader)}</h1></div>
  <small>${moment(start_date, 'day')} – ${moment(end_date, 'day')}</small>
</header>
<main>
  <section><small>这两周的平均健康分</small><div class="score"><strong>${average ?? '--'}</strong><span class="badge">${
    tests.length
  } 次检测</span></div></section>
  <section><h2>您检测的日子</h2>
    <p>${tests.length >= 5 ? '很好，测得越规律，变化看得越清楚。' : '每周测三次以上，变化会看得更清楚。'}</p>
    <div class="days">${days
      .map(({ from, tests: onDay }) => `<span class="${onDay.length ? 'tested' : ''}">${moment(from, 'date')}</span>`)
      .join('')}</div>
  </section>
  <section><h2>结果怎么样</h2>
    <p>一切正常的检测有 ${good} 次，有指标需要留意的有 ${scores.length - good} 次。${
      scores.length > good ? '多数轻微的变化与饮食和休息有关；若同一项连续异常，请带着报告咨询医生。' : '请保持现在的习惯。'
    }</p>
  </section>
  <section><h2>接下来的两周</h2><p>早晨第一次如厕时检测。白天分几次喝够水，睡前两小时少喝；心脏或肾脏不好的人，请按医生说的量喝。</p></section>
  <nav>
    <button ${tells({ action: 'goHealthPlan' })}>查看健康计划</button>
    <button ${tells({ action: 'goEvaluation' })}>调整检测频率</button>
  </nav>
</main>
<footer><small>本报告仅供参考，不能代替执业医师当面诊断</small></footer>
<script>
  // The app's arrow stands over the coloured head, and then over the white rest.
  const tint = () => (scrollY < document.querySelector('main').offsetTop - ${headerHeight} ? 'white' : 'gray');
  let shown = 'white';
  document.body.className = 'under-buttons';
  addEventListener('scroll', () => {
    if (tint() === shown) return;
    tell({ action: 'setTintColor', tintColor: (shown = tint()) });
    document.body.classList.toggle('under-buttons', shown === 'white');
  });
  // A browser tells the window, an Android phone the document.
  for (const target of [window, document]) target.addEventListener('message', ({ data }) => {
    if (typeof data !== 'string') return;
    const { action, avatarPath } = JSON.parse(data);
    if (action === 'toTop') scrollTo(0, 0);
    if (action === 'avatar' && avatarPath) {
      const face = document.querySelector('.face');
      face.style.backgroundImage = 'url(' + JSON.stringify(avatarPath) + ')';
      face.textContent = '';
    }
  });
</script>`,
  });
}
