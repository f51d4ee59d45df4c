import type { PermissionState } from '../../../src/platform/permissions';
import { element, panel } from '../dom';
import type { Phone } from '../Phone';

const answers: Record<PermissionState, string> = {
  denied: '还没有问过',
  granted: '允许',
  limited: '部分允许',
  blocked: '拒绝',
  unavailable: '没有相册',
};

/** The pictures that the person keeps on the phone, and whether the app may get at them. */
export function photos(phone: Phone) {
  const permission = element('select', {}, ...Object.entries(answers).map(([value, text]) => element('option', { value }, text)));
  const empty = element('p', { className: 'hint' }, '还没有照片。在应用里保存的图片会出现在这里。');
  const pictures = element('div', { className: 'photos' });

  permission.onchange = () => {
    const { settings, change } = phone.app!;
    change.call(phone.app, { permissions: { ...settings.permissions, photos: permission.value as PermissionState } });
  };

  async function show() {
    const library = phone.app?.photoLibrary;
    if (!library) return;
    const addresses = await Promise.all((await library.list()).map(library.show));
    pictures.querySelectorAll('img').forEach(({ src }) => URL.revokeObjectURL(src));
    pictures.replaceChildren(...addresses.map(picture));
    empty.hidden = addresses.length > 0;
  }

  phone.onChange(() => {
    permission.disabled = !phone.app;
    if (!phone.app) return;
    phone.app.photoLibrary.onChange = () => void show();
    permission.value = phone.app.settings.permissions.photos;
    void show();
  });
  return panel('相册', element('label', {}, '应用可以访问', permission), empty, pictures);
}

export const picture = (src: string) => element('a', { href: src, target: '_blank' }, element('img', { src, alt: '图片' }));
