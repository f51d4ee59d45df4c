import type { UrineTestItem } from '../../../src/features/toilets/toiletRecords';
import { escape } from '../escape';
import { page } from './page';

export const testItemPage = ({ name = '', subtitle = '', for_people = '', duration = 0 }: UrineTestItem) =>
  page({
    title: name,
    content: `<header><h1>${escape(name)}</h1><p>${escape(subtitle)}</p></header>
<main>
  <section><h2>适合谁</h2><p>${escape(for_people)}</p></section>
  <section><h2>需要多久</h2><p>约 ${Math.ceil(duration / 60)} 分钟。采样完成后就可以离开，报告会自动送到手机。</p></section>
  <section><h2>怎样更准确</h2><p>晨起后的第一次排尿最能反映身体的状况。检测前请不要大量饮水，每次尽量选择相同的时间。</p></section>
</main>`,
  });
