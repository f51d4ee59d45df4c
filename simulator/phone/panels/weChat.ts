import type { VirtualPhone } from '../../../src/platform/browser/virtualPhone';
import type { WeChatReaction } from '../../../src/platform/browser/VirtualWeChat';
import { element, optionsOf, panel, picture } from '../dom';
import type { Phone } from '../Phone';

const reactions: Record<WeChatReaction, string> = { send: '发送或付款', cancel: '返回', refuse: '微信出错' };

const kinds = {
  launchMiniProgram: '打开小程序',
  shareLocalImage: '图片',
  shareWebpage: '网页',
  shareMiniProgram: '小程序',
  pay: '付款',
};

const INVITATION = '/pages/invite_family/';

type Received = VirtualPhone['weChat']['received'][number];

/** Whether WeChat is on the phone, what the person does in it, and what came there from the app. */
export function weChat(phone: Phone) {
  const isInstalled = element('input', { type: 'checkbox' });
  const isSupported = element('input', { type: 'checkbox' });
  const reaction = element('select', {}, ...optionsOf(reactions));
  const list = element('ul', { className: 'messages shares' });

  isInstalled.onchange = () => phone.app?.change({ weChatInstalled: isInstalled.checked });
  isSupported.onchange = () => phone.app?.change({ weChatSupported: isSupported.checked });
  reaction.onchange = () => phone.app && (phone.app.weChat.reaction = reaction.value as WeChatReaction);

  phone.onChange(() => {
    for (const field of [isInstalled, isSupported, reaction]) field.disabled = !phone.app;
    if (!phone.app) return;
    const { settings, weChat } = phone.app;
    isInstalled.checked = settings.weChatInstalled;
    isSupported.checked = settings.weChatSupported;
    reaction.value = weChat.reaction;
    const show = () => list.replaceChildren(...weChat.received.toReversed().map(item));
    weChat.onReceive = () => {
      show();
      const accept = list.firstElementChild?.querySelector('button');
      if (accept) phone.notify('微信', '亲友收到了邀请。点按替亲友接受，或稍后去“外面 › 微信”。', () => accept.click());
      else phone.notify('微信', `已转到微信：${titleOf(weChat.received.at(-1)!)}。详见“外面 › 微信”。`);
    };
    show();
  });
  return panel(
    '微信',
    element('label', {}, '已安装', isInstalled),
    element('label', {}, '版本够新', isSupported),
    element('label', {}, '收到分享或账单后', reaction),
    list,
  );
}

function titleOf({ operation, message }: Received) {
  const { scene } = message as { scene?: unknown };
  return kinds[operation] + (scene === undefined ? '' : Number(scene) === 1 ? ' · 朋友圈' : ' · 好友');
}

function item(received: Received) {
  const { operation, message, picture: shared, isSent } = received;
  const { thumbImageUrl, title, description, path, webpageUrl } = message as Record<string, string | undefined>;
  const created = element('li', {}, element('small', {}, titleOf(received), element('span', {}, isSent ? '已完成' : '已返回')));
  if (thumbImageUrl) created.append(element('img', { src: thumbImageUrl, alt: '' }));
  if (operation === 'pay')
    created.append(element('strong', {}, `￥${Number((message as { total_fee: number }).total_fee) / 100}`));
  if (title) created.append(element('strong', {}, title));
  if (description) created.append(element('span', {}, description));
  if (shared) created.append(picture(shared));
  const address = path ?? webpageUrl;
  if (address) created.append(element('code', {}, address));
  if (isSent && path?.startsWith(INVITATION)) created.append(acceptance(path));
  return created;
}

/** Lets the friend who got an invitation join the family. */
function acceptance(path: string) {
  const button = element('button', {}, '接受邀请');
  button.onclick = () => {
    button.disabled = true;
    void fetch('/simulator/relatives', {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify(Object.fromEntries(new URLSearchParams(path.split('?')[1]))),
    });
  };
  return button;
}
