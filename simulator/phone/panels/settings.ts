import { element, hint, optionsOf, panel } from '../dom';
import type { Phone } from '../Phone';

const choices: Record<string, { label: string; options: Record<string, string> }> = {
  platformName: { label: '系统', options: { android: 'Android', ios: 'iOS' } },
  app: { label: '应用', options: { '': '健康应用', kyv_device_tool: '设备测试工具' } },
  virtualVoice: { label: '朗读', options: { '': '浏览器的语音', 'zh-CN': '无声的中文语音' } },
  buildEnvironment: { label: '构建环境', options: { debug: 'debug', release: 'release', preview: 'preview' } },
};

/** The make of the phone, and what is installed on it. */
export function settings(phone: Phone) {
  const fields = Object.entries(choices).map(([name, { label, options }]) =>
    element('label', {}, label, element('select', { name }, ...optionsOf(options))),
  );
  const version = element('label', {}, '版本', element('input', { name: 'appVersion', required: true, pattern: '[0-9.]+' }));
  const fieldset = element('fieldset', {}, ...fields, version);
  const form = element('form', {}, fieldset);

  form.onsubmit = (event) => event.preventDefault();
  form.onchange = ({ target }) => {
    if (!form.reportValidity()) return;
    const { name, value } = target as HTMLInputElement | HTMLSelectElement;
    phone.app?.change({ [name]: value });
    phone.startApp();
  };
  phone.onChange(() => {
    fieldset.disabled = !phone.app;
    for (const [name, value] of Object.entries(phone.app?.settings ?? {})) {
      const field = form.elements.namedItem(name) as HTMLInputElement | HTMLSelectElement | null;
      if (field) field.value = String(value);
    }
  });
  return panel('安装', form, hint('更改后，应用会重新启动。设备测试工具要扫的二维码，在“手机”的“扫一扫”里。'));
}
