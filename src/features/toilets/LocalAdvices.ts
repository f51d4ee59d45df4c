/*
 * Decides which of three advice cards fit the account's toilets and remembers which ones were
 * ended. start() reads the saved endings, and until that is done no card shows. After that,
 * currentAdvices drops the ended cards and asks each remaining one whether the present toilets
 * call for it. Finishing a card replaces the saved record, and a reaction writes it to the user's
 * store until stop() is called. Pressing a card opens a sheet or a screen but does not finish it.
 */
import { action, makeObservable, observable, observableRef, reaction } from 'mobx';

import { clock } from '../../ground/clock';
import { flag, number, recordOf, text } from '../../ground/readers';
import type { Session } from '../../ground/session';
import type { AdviceCard, AdviceFeed } from '../advice/AdviceCard';
import type { DeviceManager } from './DeviceManager';
import type { ToiletDevice } from './ToiletDevice';

/**
 * These values are also the keys in storage. If one changes, its saved ending is no longer found
 * and the advice shows again.
 */
export const AdviceIds = {
  BIND_TOILET: 'device.bindToilet',
  ADD_REMOTE_CONTROLLER: 'device.addRC',
  ADD_FINGERPRINT: 'device.addFP',
} as const;
type AdviceId = (typeof AdviceIds)[keyof typeof AdviceIds];

const STORAGE_KEY = 'local_advices';

const ending = recordOf({ end: flag }, { status: text, time: number });
type SavedAdvices = Partial<Record<AdviceId, { end?: boolean | null; status?: string; time?: number }>>;
const kept = recordOf({}, { advices: recordOf({}, Object.fromEntries(Object.values(AdviceIds).map((id) => [id, ending]))) });

interface Advice extends AdviceCard {
  id: AdviceId;
  isWanted: () => boolean;
  onPress: (feed: AdviceFeed) => void;
}

/** Advice that the phone itself gives on the account's toilets. Each ends for good once people follow it. */
export class LocalAdvices {
  readonly session: Session;
  readonly deviceManager: DeviceManager;
  loaded = false;
  _savedAdvices: SavedAdvices = {};

  private stopSaving = () => {};
  /**
   * Field initializers run before the constructor body, when deviceManager is not set yet. The
   * list may therefore read it inside functions, but not directly.
   */
  private readonly advices: readonly Advice[] = [
    {
      id: AdviceIds.BIND_TOILET,
      title: '建议绑定旻格智能马桶',
      message: '扫描二维码绑定智能检测设备',
      img: 'toilet',
      buttonText: '去绑定',
      isWanted: () => !this.deviceManager.devices.length && this.deviceManager.state === 'loaded',
      onPress: chooseWayToBind,
    },
    {
      id: AdviceIds.ADD_REMOTE_CONTROLLER,
      title: '建议绑定指纹识别仪',
      message: '使用指纹识别仪快捷开启检测',
      img: 'fingerprintReader',
      buttonText: '去绑定',
      isWanted: () => this.deviceManager.devices.length > 0 && !this.withReader.length,
      onPress: (feed) =>
        chooseToilet(feed, this.withoutReader, (device) => feed.navigation.navigate('RemoteControllerPairing', { device })),
    },
    {
      id: AdviceIds.ADD_FINGERPRINT,
      title: '建议录入你的指纹',
      message: '使用指纹识别仪快捷开启检测',
      img: 'fingerprintReader',
      buttonText: '去录入',
      // every() is true for an empty list, so without the length check somebody with no reader at
      // all would be told to add a finger.
      isWanted: () =>
        this.withReader.length > 0 &&
        this.withReader.every(({ remoteController }) => !remoteController?.fingerprintsForUser(this.session.uid).length),
      onPress: (feed) =>
        chooseToilet(feed, this.withReader, (device) => feed.navigation.navigate('FingerprintRegister', { device })),
    },
  ];

  constructor({ session, deviceManager }: { session: Session; deviceManager: DeviceManager }) {
    this.session = session;
    this.deviceManager = deviceManager;
    makeObservable<this, 'load' | 'end'>(this, {
      loaded: observable,
      _savedAdvices: observableRef,
      load: action,
      end: action,
    });
  }

  async start() {
    // Set up before loading, while the expression is still false. load() changes both fields in
    // one action, so the effect runs once and writes back what was just read.
    this.stopSaving = reaction(
      () => this.loaded && this._savedAdvices,
      (advices) => {
        const saved = advices && this.session.kvStore.setItem(STORAGE_KEY, { advices });
        // A failed save is logged and nothing more: the card stays away for this run, but can
        // return after the next start.
        if (saved) saved.catch((error: unknown) => console.error('Cannot keep which advice was followed', error));
      },
    );
    this.load(await this.session.kvStore.getItem<unknown>(STORAGE_KEY));
  }

  stop() {
    this.stopSaving();
  }

  get currentAdvices() {
    if (!this.loaded) return [];
    return this.advices
      .filter(({ id, isWanted }) => !this._savedAdvices[id]?.end && isWanted())
      .map(({ isWanted: _, ...advice }) => ({ ...advice, finish: () => this.end(advice.id) }));
  }

  get historyAdvices() {
    // isWanted plays no part here, so an ended card stays in the history whatever toilets follow.
    // The order is that of the list above, not of time.
    return this.advices.flatMap(({ id, title, message, img, buttonText }) => {
      const { end, status, time } = this._savedAdvices[id] ?? {};
      return end ? [{ id, title, message, img, buttonText, status, time, history: true }] : [];
    });
  }

  findCurrentAdvice(id: AdviceId) {
    return this.currentAdvices.find((advice) => advice.id === id);
  }

  private get withReader() {
    return this.deviceManager.devices.filter(({ remoteController }) => remoteController);
  }

  private get withoutReader() {
    return this.deviceManager.devices.filter(({ remoteController }) => !remoteController);
  }

  private load(stored: unknown) {
    this._savedAdvices = kept(stored)?.advices ?? {};
    this.loaded = true;
  }

  private end(id: AdviceId) {
    const ended = { ...this._savedAdvices[id], end: true, status: 'done', time: clock.now() };
    // A new object is needed, because the reaction compares references and would miss a change
    // made in place.
    this._savedAdvices = { ...this._savedAdvices, [id]: ended };
  }
}

function chooseWayToBind({ navigation, ActionSheet }: AdviceFeed) {
  // Cancel is index 2, for which there is no entry, so choosing it does nothing.
  const ways = [() => navigation.navigate('Scan', { handlers: ['DEVICE'] }), () => navigation.navigate('DeviceDiscovery')];
  const options = ['扫码绑定', '蓝牙扫描绑定', '取消'];
  ActionSheet.showActionSheetWithOptions({ options, cancelButtonIndex: 2 }, (index) => ways[index]?.());
}

/** Asks only where there is a choice. */
function chooseToilet({ ActionSheet }: AdviceFeed, toilets: readonly ToiletDevice[], open: (device: ToiletDevice) => void) {
  if (toilets.length < 2) return toilets.forEach(open);
  const options = [...toilets.map(({ name }) => name), '取消'];
  // Cancel comes after the toilets: with two of them its index is 2, and toilets[2] is undefined,
  // so nothing opens.
  ActionSheet.showActionSheetWithOptions({ title: '选择设备', options, cancelButtonIndex: toilets.length }, (index) => {
    const toilet = toilets[index];
    if (toilet) open(toilet);
  });
}
