/*
 * Checks the share operations against a phone kept in memory, with mocked WeChat calls. Each test
 * installs its own phone through `phoneWithWeChat`, runs an operation, then looks at what WeChat
 * was given, what the message holds or which toasts appeared. The check after each test reads the
 * phone installed last, so a capture left behind fails the test that made it.
 */
import { afterEach, expect, test, vi } from 'vitest';

import { CONFIG } from '../../../ground/requests';
import { keepCapture } from '../../../platform/captures';
import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone, phone, type Phone } from '../../../platform/phone';
import { toSaveImage, toShareLocalImage, toShareMiniProgram, toShareWebpage } from './shareOperations';

/**
 * `parts` is spread after `weChat`, so a test can replace any part of the phone, even WeChat
 * itself. The returned mocks and `shown` belong to the phone that was just installed.
 */
function phoneWithWeChat(parts: Partial<Phone> = {}) {
  const weChat = {
    registerApp() {},
    isInstalled: async () => true,
    isSupported: async () => true,
    launchMiniProgram: vi.fn(async () => {}),
    shareLocalImage: vi.fn(async () => ({ errCode: 0 })),
    shareWebpage: vi.fn(async () => {}),
    shareMiniProgram: vi.fn(async () => {}),
    pay: async () => ({ errCode: 0, errStr: '' }),
  };
  const memory = createMemoryPhone({ weChat, ...parts });
  installPhone(memory.phone);
  return { weChat, shown: memory.shown };
}

/** A picture is for the person alone, and no longer on the phone once it was used. */
afterEach(async () => expect(await phone.files.list('/cache/captures')).toEqual([]));

/**
 * Writes a real file, through the phone installed at the time of the call, so that the check after
 * each test has something to find if the capture is not dropped.
 */
const view = { capture: () => keepCapture((path) => phone.files.write(path, 'card', 'utf-8')) };
const brokenView = { capture: () => Promise.reject(new Error('No memory')) };

test('a mini program card gets its page and version only where they are absent', async () => {
  const { weChat } = phoneWithWeChat();
  const card = { title: '测评', userName: 'quillanbrosway', path: '/pages/a', thumbImageUrl: 'https://a.b/c.png' };
  await toShareMiniProgram(card);
  // An empty `webpageUrl` counts as present and must stay empty, and type 2 must not fall back to
  // 0.
  await toShareMiniProgram({ ...card, webpageUrl: '', miniProgramType: 2 });
  const userName = CONFIG.wx_mini_programs.quillanbrosway;
  expect(weChat.shareMiniProgram.mock.calls).toMatchObject([
    [{ userName, webpageUrl: CONFIG.app_download_url, miniProgramType: 0, thumbImageUrl: 'https://a.b/c.png' }],
    [{ userName, webpageUrl: '', miniProgramType: 2 }],
  ]);
});

test('the chosen thumbnail stays in the message', async () => {
  phoneWithWeChat({ pictures: { sizeOf: async () => ({ width: 1, height: 1 }), addressOf: () => 'app://logo.png' } });
  const message = { title: '澜栖', thumbImageUrl: '' };
  await toShareWebpage(message);
  expect(message.thumbImageUrl).toBe('app://logo.png');
});

test('only a picture that was really sent is called shared', async () => {
  const { weChat, shown } = phoneWithWeChat();
  // The two "once" results are used up in order: first an error code, then a rejection. The third
  // share gets the mock's usual `errCode: 0`, so a single toast is expected at the end.
  weChat.shareLocalImage.mockResolvedValueOnce({ errCode: -2 });
  await toShareLocalImage({ viewRef: view }, 1);
  weChat.shareLocalImage.mockRejectedValueOnce(new Error('refused'));
  await toShareLocalImage({ viewRef: view }, 1);
  expect(shown.toasts).toEqual([]);
  await toShareLocalImage({ viewRef: view }, 1);
  expect(shown.toasts).toEqual(['分享成功']);
});

// Each row holds the expected toast, the view and the replaced parts of the phone. The failing
// rows break one step each: drawing, permission, then saving.
test.for<[string, object, Partial<Phone>]>([
  ['保存成功', view, {}],
  ['保存失败', brokenView, {}],
  ['保存失败', view, { permissions: { check: async () => 'limited', request: async () => 'limited' } }],
  ['保存失败', view, { photoLibrary: { save: () => Promise.reject(new Error('full')) } }],
])('saving a picture ends with "%s"', async ([text, viewRef, parts]) => {
  const { shown } = phoneWithWeChat(parts);
  await toSaveImage({ viewRef: viewRef as typeof view });
  expect(shown.toasts).toEqual([text]);
});
