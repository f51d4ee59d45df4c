import { page } from './reports/page';

export const goods = [
  { id: 'chips', name: '尿液检测芯片', price: '¥168', about: '一盒 60 片，家里两个人大约用一个月。' },
  { id: 'scale', name: '体脂秤', price: '¥249', about: '光脚站上去，体重和体脂直接记到应用里。' },
  { id: 'bracelet', name: '睡眠手环', price: '¥329', about: '记录心率、步数和每晚的睡眠，一次充电用两周。' },
];

type Good = (typeof goods)[number];

const row = ({ id, name, price }: Good) => `<a class="good" href="/sites/shop/${id}"><span>${name}</span><b>${price}</b></a>`;

const style = `<style>
  .good { display: flex; justify-content: space-between; padding: 16px 0; border-top: 1px solid #1717170f; color: inherit; text-decoration: none; }
  .good:first-of-type { border-top: 0; }
  .good b { color: #117f7c; }
</style>`;

export const shopPage = page({
  title: '澜栖商城',
  content: `<header><h1>为家人的健康准备</h1></header><main><section><h2>全部商品</h2>${goods.map(row).join('')}</section></main>${style}`,
});

export const goodPage = (good: Good) =>
  page({
    title: good.name,
    content: `<header><h1>${good.name}</h1></header>
<main><section><h2>${good.price}</h2><p>${good.about}</p></section>
<section><h2>一起看看</h2>${goods
      .filter((other) => other !== good)
      .map(row)
      .join('')}</section></main>${style}`,
  });
