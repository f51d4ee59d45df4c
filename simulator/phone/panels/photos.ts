import { element, hint, panel, picture } from '../dom';
import { permissionField } from '../permissionField';
import type { Phone } from '../Phone';

/** The pictures that the person keeps on the phone, and whether the app may get at them. */
export function photos(phone: Phone) {
  const empty = hint('还没有照片。在应用里保存的图片会出现在这里。');
  const pictures = element('div', { className: 'photos' });

  async function show() {
    const library = phone.app?.photoLibrary;
    if (!library) return;
    const addresses = await Promise.all((await library.list()).map(library.show));
    pictures.querySelectorAll('img').forEach(({ src }) => URL.revokeObjectURL(src));
    pictures.replaceChildren(...addresses.map(picture));
    empty.hidden = addresses.length > 0;
  }

  phone.onChange(() => {
    if (!phone.app) return;
    phone.app.photoLibrary.onChange = () => void show();
    void show();
  });
  return panel('相册', element('label', {}, '应用可以访问', permissionField(phone, 'photos')), empty, pictures);
}
