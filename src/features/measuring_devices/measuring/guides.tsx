/*
 * Holds the icon, hints, picture and steps for each kind of device, looked up by the device's
 * type. The measuring screen shows a hint by connection status until the device is connected, and
 * then the picture with the steps.
 */
import type { ComponentType } from 'react';

import { IconNames, type IconName } from '../../../common/components/icons/Icon';
import { PutOnCuff, StandOnScale } from './lessons';
import { CONNECTION_STATUS_TEXT, type ConnectionStatus } from './TPDeviceConnection';

/**
 * `hints` is partial, and a status without an entry simply shows no words. The status texts
 * themselves are its keys.
 */
interface Guide {
  icon: IconName;
  /** What to do while there is no connection. */
  hints: Partial<Record<ConnectionStatus, string>>;
  Picture: ComponentType;
  /** How to get a good reading. */
  steps: readonly string[];
}

const { init, disconnected } = CONNECTION_STATUS_TEXT;

/**
 * Both kinds of scale share this one object, so a change here reaches both. It has no hint for
 * `disconnected`.
 */
const weighing: Guide = {
  icon: IconNames.PHONE_BODY_FAT_SCALE,
  hints: { [init]: '给体脂秤一些压力，屏幕亮起即可' },
  Picture: StandOnScale,
  steps: ['以中心为原点，两脚自然分布两侧'],
};

/** How people measure, by the kind of device. */
export const guides: ReadonlyMap<string, Guide> = new Map([
  [
    'sphygmomanometer',
    {
      icon: IconNames.PHONE_BLOOD_PRESSURE,
      hints: {
        [init]: '血压仪开机即可搜索',
        [disconnected]: '请按照说明书正确使用血压仪，测量中须保持安静，切勿摇动、讲话、吃东西等',
      },
      Picture: PutOnCuff,
      steps: [
        '请坐在椅子上，两脚平放在地板上',
        '将手臂放在桌面上，使袖带与心脏同一高度',
        '以轻松自然的姿势测量',
        '测量时不要摇动讲话吃东西等',
      ],
    },
  ],
  ['tsec_fat_scale', weighing],
  ['ic_fat_scale', weighing],
]);
