import { computed, makeObservable, observable } from 'mobx';

import type { IconName } from '../../common/img/iconNames';
import { assert } from '../../ground/async';
import type { RouteName } from '../../navigation/routeTypes';

/** What a list tells of a channel without opening it. */
export interface ChannelCoverData {
  unreadNum: number;
  /** Of the newest message, in milliseconds; 0 or null when there is none. */
  timestamp: number | null;
  /** A line under the title. */
  text: string | null;
  /** Keeps the channel out of the list. */
  noMessage?: boolean;
}

export interface MessageChannelParts {
  id: string;
  title: string;
  icon?: IconName;
  /** The picture of a channel without an icon. */
  imgUri?: string;
  /** The route that shows the channel. */
  screen?: RouteName;
  navigateParams?: object;
}

/** One row of the message centre. Its kinds compute their own cover. */
export class MessageChannelBase {
  readonly id: string;
  title: string;
  readonly icon?: IconName;
  readonly imgUri?: string;
  readonly screen?: RouteName;
  navigateParams?: object;
  /** Takes the channel out of its message center; there is none before it is registered. */
  unregister?: () => void;

  constructor({ id, title, icon, imgUri, screen, navigateParams }: MessageChannelParts) {
    this.id = id;
    this.title = title;
    this.icon = icon;
    this.imgUri = imgUri;
    this.screen = screen;
    this.navigateParams = navigateParams;
    makeObservable(this, { title: observable, coverData: computed });
  }

  get coverData(): ChannelCoverData {
    return { unreadNum: 0, timestamp: 0, text: null };
  }

  setUnregister(unregister: () => void) {
    assert(!this.unregister, 'A channel is registered once');
    this.unregister = unregister;
  }
}
