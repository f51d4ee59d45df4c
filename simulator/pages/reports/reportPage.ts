import type { ResultDocument } from '../../world/health_data/HealthData';
import type { Question } from '../../world/questionnaires/grade';
import type { Level } from '../../world/reports/levels';
import type { Report } from '../../world/reports/Reports';
import { escape } from '../escape';
import { moment, page, tells } from './page';
import { valueRow, valuesOf } from './values';

const colors: Record<Level, string> = { good: '#44C9B0', alert: '#FFB522', poor: '#FF8A3D', dangerous: '#FF6D6B' };

const advice: Record<Level, string> = {
  good: '一切都好。保持规律的作息，每天喝够水，明天同一时间再来检测。',
  alert: '有轻微的变化，多半与饮食或休息有关。今天吃得清淡些，明早再测一次。',
  poor: '有指标需要留意。请明早用第一次尿复测；若仍然异常，请去看医生。',
  dangerous: '有指标明显异常。请尽快带着这份报告去看医生，最好当天就去。正在用的药不要自己停。',
};

const heartAdvice =
  '心率或呼吸不在正常范围。请安静坐十分钟再测；仍然这样，请尽快去看医生。有胸痛、胸闷、头晕或喘不过气时，请立即拨打 120。';

interface ReportPage {
  report: Report;
  results: ResultDocument[];
  /** What it asks its reader. */
  questions: Question[];
  /** Whom the page greets. */
  reader?: string;
  /** Whose report it is, if not the reader's own. */
  owner?: string;
  /** Only there can it lead on. */
  isInApp: boolean;
  /** Only then it asks something, and leads to what acts on the reader's account. */
  isOwn: boolean;
  /** What the owner follows already. */
  followed: readonly string[];
}

/** What a test has shown, in plain words: what stands out comes first. */
export function reportPage({ report, results, questions, reader = '', owner, isInApp, isOwn, followed }: ReportPage) {
  const {
    score = '--',
    state = '',
    level = 'good',
  } = Object(report.summary) as { score?: number; state?: string; level?: Level };
  const values = results.flatMap(valuesOf);
  const abnormal = values.filter((value) => value.level !== 'good');
  const normal = values.filter((value) => value.level === 'good');
  const toFollow = abnormal.map(({ term }) => term.id).filter((id) => !followed.includes(id));
  const docIds = report.result_data_ids;
  const row = (value: (typeof values)[number]) => {
    // The app follows the values of a urinalysis from here, and all others from the page of measured data.
    const isUrine = results.some(({ _id, category }) => _id === value.resultId && category === 'urinalysis');
    const way = isUrine ? { action: 'goIndex', term: value.term, recordId: value.resultId } : { action: 'goResultData', docIds };
    return valueRow(value, isInApp ? way : undefined);
  };

  return page({
    title: report.title ?? '',
    color: colors[level],
    messages: isInApp
      ? [
          { action: 'setNavigationBarColor', color: colors[level] },
          { action: 'shareReportV2' },
          { action: 'setResultDataEntry', docIds },
        ]
      : [],
    content: `<header>
  <h1>HI, ${escape(reader)}</h1>
  <small>${owner ? `${escape(owner)}的` : ''}${escape(report.title)} · ${moment(report.created_time, 'time')}</small>
</header>
<main>
  <section><small>健康分</small><div class="score"><strong>${score}</strong><span class="badge">${escape(state)}</span></div></section>
  <section>
    <h2>${abnormal.length ? `本次检测发现 ${abnormal.length} 项异常` : '恭喜你，本次检测未发现异常'}</h2>
    ${abnormal.map(row).join('\n')}
    <p>${report.type === 'EcgReport' && level !== 'good' ? heartAdvice : advice[level]}</p>
    ${isOwn && toFollow.length ? followButton(report.uid, toFollow) : ''}
  </section>
  ${isOwn && questions.length ? habits(report._id, questions) : ''}
  ${isInApp ? links(docIds, isOwn) : ''}
  ${normal.length ? `<section><h2>正常的指标</h2>${normal.map(row).join('\n')}</section>` : ''}
</main>
<footer><small>本结果仅供参考，不能代替执业医师当面诊断</small></footer>`,
  });
}

/** The page itself tells the server, and then the app that there is something new to follow. */
const followButton = (uid: string, ids: string[]) => `<br /><nav class="single"><button id="follow">关注异常指标</button></nav>
<script>
  document.getElementById('follow').onclick = async ({ target }) => {
    target.disabled = true;
    const headers = { Authorization: 'Bearer ' + new URLSearchParams(location.search).get('token') };
    const follow = (id) => fetch('/api/health_center/users/${uid}/spectrum/attentions/' + id, { method: 'POST', headers }).then(({ ok }) => ok, () => false);
    const done = await Promise.all(${JSON.stringify(ids)}.map(follow));
    target.disabled = done.every(Boolean);
    target.textContent = target.disabled ? '已关注，可在光谱里查看' : '没有成功，请重试';
    tell({ action: 'addAttention' });
  };
</script>`;

/** Whoever has answered looks at the answers first. */
function habits(reportId: string, questions: Question[]) {
  const allAnswered = questions.some(({ answer }) => answer !== undefined);
  const way = { action: 'goEvaluation', reportId, allAnswered, qnrTitle: '生活习惯' };
  return `<section><h2>您的生活习惯</h2>
    <p>${allAnswered ? '谢谢，您的回答已用于这份报告。' : '回答几个小问题，报告会更适合您。'}</p><br />
    <nav><button ${tells(way)}>${allAnswered ? '查看我的回答' : '开始回答'}</button></nav></section>`;
}

const links = (docIds: string[], isOwn: boolean) => `<nav>
  <button ${tells({ action: 'goResultData', docIds })}>查看测量数据</button>
  ${isOwn ? ownLinks : ''}
</nav><br />`;

const ownLinks = `<button ${tells({ action: 'goCalendar' })}>查看今日计划</button>
  <button ${tells({ action: 'goRecords' })}>补充饮酒记录</button>`;
