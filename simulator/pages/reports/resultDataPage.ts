import type { ResultDocument } from '../../world/health_data/HealthData';
import { escape } from '../escape';
import { moment, page } from './page';
import { valueRow, valuesOf } from './values';

interface ResultDataPage {
  results: ResultDocument[];
  /** Whose they are, if not the reader's own. */
  owner?: string;
  isInApp: boolean;
}

export const resultDataPage = ({ results, owner, isInApp }: ResultDataPage) =>
  page({
    title: '测量数据',
    content: `<header><h1>${owner ? `${escape(owner)}的` : ''}测量数据</h1>${isInApp ? '<p>点按指标，可以查看它的变化</p>' : ''}</header>
<main>${results
      .map((result) => {
        const rows = valuesOf(result).map((value) =>
          valueRow(value, isInApp ? { action: 'goIndex', fact: value.term, resultId: value.resultId } : undefined),
        );
        return `<section><h2>${escape(result.title)}</h2><small>${moment(result.start_time, 'time')}</small>${rows.join('\n')}</section>`;
      })
      .join('\n')}</main>`,
  });
