import type { Phone } from '../Phone';
import { adviceWriter } from './adviceWriter';
import { bracelet } from './bracelet';
import { chats } from './chats';
import { codes } from './codes';
import { genes } from './genes';
import { links } from './links';
import { messageWriter } from './messageWriter';
import { meter } from './meter';
import { notifications } from './notifications';
import { photos } from './photos';
import { publicToilet } from './publicToilet';
import { pushes } from './pushes';
import { readers } from './readers';
import { scale } from './scale';
import { settings } from './settings';
import { sharedFile } from './sharedFile';
import { surroundings } from './surroundings';
import { test } from './test';
import { toilets } from './toilets';
import { updates } from './updates';
import { usageEvents } from './usageEvents';
import { weChat } from './weChat';

/** The panels, by what they play. The first of each group is open. */
export const groups: Record<string, ((phone: Phone, events: EventSource) => HTMLDetailsElement)[]> = {
  家里: [test, toilets, readers, scale, meter, bracelet],
  外面: [chats, messageWriter, adviceWriter, publicToilet, genes, weChat],
  通知: [pushes, links],
  手机: [surroundings, notifications, photos, sharedFile, codes],
  测试: [settings, updates, usageEvents],
};
