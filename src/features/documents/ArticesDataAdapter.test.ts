/*
 * Checks ArticesDataAdapter against a test server: first the requests it sends and how it reads
 * single articles, then how it pages through a list with a collector. Both tests begin with
 * `reader`, which makes an account, signs in and filters by one category.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { TimeSeriesDataCollector } from '../../health_data/collectors/TimeSeriesDataCollector';
import { ArticesDataAdapter } from './ArticesDataAdapter';

/** The articles on a healthy life, and where they come from. */
async function reader() {
  const { server, startApp, signIn } = await startWorld();
  const { uid } = server.addAccount({ mobile: '13900000006' });
  const session = await signIn(await startApp(), '13900000006');
  return { server, uid, session, adapter: new ArticesDataAdapter(session, { category: 'health_life' }) };
}

test('articles are asked for by category, time and subject, or one by its id', async () => {
  const { server, uid, session, adapter } = await reader();
  // Times go in as milliseconds and out as seconds, so 1500 is sent as '1.5'. Without an order the
  // request says reverse 'false', and without a filter, as in the next query, it names no
  // category.
  await adapter.query({ startTime: 1500, tags: ['vB', 'v1'] });
  await new ArticesDataAdapter(session).query({ limit: 8, order: 'desc' });
  expect(server.requestsTo('GET', /\/articles$/).map(({ query }) => query)).toEqual([
    { owner: uid, reverse: 'false', start: '1.5', tags: 'vB,v1', category: 'health_life' },
    { owner: uid, reverse: 'true', limit: '8' },
  ]);

  const [newest] = await adapter.query({ limit: 1, order: 'desc' });
  expect(await adapter.queryById(newest!.id)).toMatchObject({ title: newest!.title, cover: newest!.cover });
  // The id is encoded, so its slash becomes %2F and stays within one path segment. The failed
  // request gives undefined instead of an error.
  expect(await adapter.queryById('../users')).toBeUndefined();
  expect(server.requestsTo('GET', /\/articles\/[^/]+$/).at(-1)?.path).toContain('/articles/..%2Fusers');
  // 12.3456 seconds are 12345.6 milliseconds, and the fraction is cut off, not rounded up to
  // 12346.
  expect(adapter.buildArticle({ _id: 'a1', updated_time: 12.3456 })).toMatchObject({ at: 12345, updatedAt: 12345 });
});

test('articles without a time do not end the list', async () => {
  const { server, adapter } = await reader();
  const collector = new TimeSeriesDataCollector(adapter);
  // A word where a number belongs leaves the article without a usable time.
  server.next('GET', /\/articles$/, { fields: { updated_time: '昨天' } });
  // Were such an article taken for the oldest, paging would stop early and the count below would
  // fall short.
  while (!collector.backwardExhausted) await collector.backward({ limit: 8 });
  expect(collector.records).toHaveLength((await adapter.query()).length);
});
