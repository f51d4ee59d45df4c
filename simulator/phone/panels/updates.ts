import type { AppVersion } from '../../world/Versions';
import { element, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const MB = 1024 * 1024;

/** What the app can be updated to, and how its downloads arrive. */
export function updates(phone: Phone) {
  const script = element('select', {}, ...optionsOf({ 0: '没有', [MB]: '1 MB', [4 * MB]: '4 MB', [20 * MB]: '20 MB' }));
  const speed = element('select', {}, ...optionsOf({ [20 * MB]: '快', [2 * MB]: '正常', [MB / 4]: '慢', 0: '停住' }));
  const fieldset = element('fieldset', {}, element('label', {}, '脚本更新包', script), element('label', {}, '下载速度', speed));
  const remove = element('button', { onclick: () => phone.app?.downloads.remove() }, '删除正在下载的文件');

  script.onchange = () => phone.app?.change({ offeredScript: scriptOf(Number(script.value), phone) });
  speed.onchange = () => phone.app?.change({ downloadSpeed: Number(speed.value) });
  phone.onChange(() => {
    fieldset.disabled = remove.disabled = !phone.app;
    if (!phone.app) return;
    const { offeredScript, downloadSpeed } = phone.app.settings;
    script.value = String(offeredScript?.size ?? 0);
    speed.value = String(downloadSpeed);
  });
  return panel('更新', publishing(), fieldset, element('div', { className: 'buttons single' }, remove));
}

/** The newest version that the server knows. Without a number there is none. */
function publishing() {
  const version = element('input', { name: 'version', placeholder: '2.4.0' });
  const note = element('textarea', { name: 'note', rows: 2 });
  const publish = element('button', {}, '发布');
  const form = element(
    'form',
    {},
    element('label', {}, '新版本', version),
    element('label', { className: 'wide' }, '更新内容', note),
    element('div', { className: 'buttons single' }, publish),
  );

  form.onsubmit = async (event) => {
    event.preventDefault();
    const newest = { version: version.value.trim(), note: note.value.trim(), url: `${location.origin}/talven/download` };
    const { ok } = await fetch('/simulator/versions', {
      method: 'PUT',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ versions: newest.version ? [newest] : [] }),
    });
    publish.textContent = ok ? '已发布' : '发布失败';
    setTimeout(() => (publish.textContent = '发布'), 2000);
  };
  void showPublished(version, note);
  return form;
}

async function showPublished(version: HTMLInputElement, note: HTMLTextAreaElement) {
  const answer = await fetch('/api/app_runtime/apps/lanqi/platforms/android/versions');
  const { entities } = (await answer.json()) as { entities: { properties: AppVersion }[] };
  version.value = entities[0]?.properties.version ?? '';
  note.value = entities[0]?.properties.note ?? '';
}

/** Each package has a label of its own, by which the phone knows that it is a new one. */
function scriptOf(size: number, { app }: Phone) {
  if (!size) return null;
  const { offeredScript, scriptLabel } = app!.settings;
  const last = Number((offeredScript?.label ?? scriptLabel).slice(1));
  return { label: `v${last + 1}`, size };
}
