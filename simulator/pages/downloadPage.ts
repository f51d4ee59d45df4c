import type { AppVersion } from '../world/Versions';
import { escape } from './escape';

export const downloadPage = (newest?: AppVersion) => `<!doctype html>
<html lang="zh-CN">
  <meta charset="utf-8" />
  <meta name="viewport" content="width=device-width, initial-scale=1" />
  <title>下载澜栖</title>
  <link rel="icon" href="/logo.svg" />
  <style>
    body { max-width: 420px; min-height: 100vh; box-sizing: border-box; margin: auto; padding: 72px 32px 40px;
      font: 16px/1.6 system-ui, sans-serif; color: #171717; text-align: center; }
    img { width: 96px; filter: drop-shadow(0 8px 16px #36c3bf40); }
    h1 { margin: 20px 0 4px; font-size: 26px; }
    p { margin: 0; color: #171717b3; }
    a { display: block; margin: 40px 0 16px; padding: 14px; border-radius: 26px; background: #117f7c; color: white;
      font-size: 18px; font-weight: 600; text-decoration: none; }
    section { margin-top: 40px; padding: 20px; border-radius: 16px; background: #f9fafb; text-align: left; white-space: pre-line; }
    h2 { margin: 0 0 8px; font-size: 16px; }
  </style>
  <img src="/logo.svg" alt="" />
  <h1>澜栖</h1>
  <p>伴你健康生活</p>
  <a href="/talven/download/lanqi.apk" download>下载 Android 版</a>
  <p>${newest ? `版本 ${escape(newest.version)}` : ''}</p>
  ${newest?.note ? `<section><h2>更新内容</h2>${escape(newest.note)}</section>` : ''}
</html>`;
