import { makeObservable, observable } from 'mobx';

import { RemoteAdvices } from '../features/advice/RemoteAdvices';
import { CalendarActions } from '../features/calendar/CalendarActions';
import { Feedbacks } from '../features/calendar/Feedbacks';
import { UrinePlanManager } from '../features/calendar/UrinePlanManager';
import { ConsultationManager } from '../features/consultation/ConsultationManager';
import { ConversationManager } from '../features/consultation/ConversationManager';
import { HealthServicesManager } from '../features/consultation/HealthServicesManager';
import { BasicTestEvaluationManager } from '../features/evaluations/BasicTestEvaluationManager';
import { HealthEvaluationManager } from '../features/evaluations/HealthEvaluationManager';
import { RiskAssessmentChannelModel } from '../features/evaluations/RiskAssessmentChannelModel';
import { UserFamilyManager } from '../features/family/UserFamilyManager';
import { UserGuideManager } from '../features/guides/UserGuideManager';
import { ArticleManager } from '../features/home/ArticleManager';
import { TalvenuManager } from '../features/home/TalvenuManager';
import { JourneyManager } from '../features/journeys/JourneyManager';
import { TPDeviceManager } from '../features/measuring_devices/TPDeviceManager';
import { MessageCenter } from '../features/messages/MessageCenter';
import { MessageManager } from '../features/messages/MessageManager';
import { HealthInfo } from '../features/mine/HealthInfo';
import { MineHealthRecord } from '../features/mine/MineHealthRecord';
import { UserProfileModel } from '../features/mine/UserProfileModel';
import { CouponManager } from '../features/orders/CouponManager';
import { OrderManager } from '../features/orders/OrderManager';
import { HeadLineManager } from '../features/spectrum/HeadLineManager';
import { HealthAttentionDataManager } from '../features/spectrum/HealthAttentionDataManager';
import { DeviceManager } from '../features/toilets/DeviceManager';
import { LocalAdvices } from '../features/toilets/LocalAdvices';
import { HealthTestManager } from '../features/urinalysis/testing/HealthTestManager';
import { ChannelsManager } from '../ground/channels/ChannelsManager';
import type { Session } from '../ground/session';
import { HealthDataManager } from '../health_data/HealthDataManager';
import type { Hooks } from '../navigation/Hooks';
import { pannels } from './pannels';

/** Every store that has such an operation, by its name here. */
type StoresWith<Notice extends string> = {
  [Name in keyof UserSpace as UserSpace[Name] extends Record<Notice, () => unknown> ? Name : never]: UserSpace[Name];
};

/** In this order. The types ask for each store that has the operation: one that is not stopped keeps its lines open. */
function notifyAll<Notice extends 'stop' | 'foreground' | 'background'>(notice: Notice, stores: StoresWith<Notice>) {
  notify(notice, ...(Object.values(stores) as Record<Notice, () => unknown>[]));
}

/** One store that fails must not keep the others, or the whole app, from going on. */
function notify<Notice extends string>(notice: Notice, ...stores: Record<Notice, () => unknown>[]) {
  for (const store of stores) {
    const onFailure = (error: unknown) => console.error(`Failed to ${notice} ${store.constructor.name}`, error);
    try {
      Promise.resolve(store[notice]()).catch(onFailure);
    } catch (error) {
      onFailure(error);
    }
  }
}

/** All that belongs to one signed-in account. It runs from the sign-in, or the app's start, until `exit`. */
export class UserSpace {
  readonly session: Session;
  /** A link that waits to be opened for this account. Whoever opens it sets it back to null first. */
  openLink: string | null = null;

  readonly messageCenter: MessageCenter;
  readonly channels: ChannelsManager;
  readonly profile: UserProfileModel;
  readonly healthInfo: HealthInfo;
  readonly messageManager: MessageManager;
  readonly deviceManager: DeviceManager;
  readonly healthDataManager: HealthDataManager;
  readonly tpDeviceManager: TPDeviceManager;
  readonly healthTestManager: HealthTestManager;
  readonly healthServicesManager: HealthServicesManager;
  readonly couponManager: CouponManager;
  readonly orderManager: OrderManager;
  readonly consultationManager: ConsultationManager;
  readonly localAdvices: LocalAdvices;
  readonly remoteAdvices: RemoteAdvices;
  readonly healthEvaluationManager: HealthEvaluationManager;
  readonly userGuideManager: UserGuideManager;
  readonly urinePlanManager: UrinePlanManager;
  readonly journeyManager: JourneyManager;
  readonly healthAttentionDataManager: HealthAttentionDataManager;
  readonly headLineManager: HeadLineManager;
  readonly conversationManager: ConversationManager;
  readonly userFamilyManager: UserFamilyManager;
  readonly basicTestEvaluationManager: BasicTestEvaluationManager;
  readonly articleManager: ArticleManager;
  readonly talvenuManager: TalvenuManager;
  readonly mineHealthRecord: MineHealthRecord;
  readonly calendarActions: CalendarActions;

  private readonly _hooks: Hooks;
  private _onStartExit: (userSpace: UserSpace) => void;
  private _exited = false;

  constructor({ hooks, session, profile, onStartExit = () => {} }: UserSpaceOptions) {
    this.session = session;
    this._hooks = hooks;
    this._onStartExit = onStartExit;
    makeObservable(this, { openLink: observable });

    // Stores build on the ones before them, so the order matters.
    hooks.callHooks('onUserSpaceCreate', this);
    this.messageCenter = new MessageCenter({ session });
    this.channels = new ChannelsManager({ session });
    this.channels.registerChannel({ name: 'quorvel', channelModel: RiskAssessmentChannelModel });
    this.profile = profile ?? new UserProfileModel({ session });
    this.healthInfo = new HealthInfo({ session });
    this.messageManager = new MessageManager(session, this.channels, this.messageCenter);
    notify('start', this.messageManager);
    this.deviceManager = new DeviceManager({
      session,
      channels: this.channels,
      messageCenter: this.messageCenter,
      messageManager: this.messageManager,
    });
    notify('start', this.deviceManager);
    this.healthDataManager = new HealthDataManager({ session, pannels });
    notify('start', this.healthDataManager);
    this.tpDeviceManager = new TPDeviceManager({ session, healthDataManager: this.healthDataManager });
    notify('start', this.tpDeviceManager);
    this.healthTestManager = new HealthTestManager(session);
    notify('start', this.healthTestManager);
    this.healthServicesManager = new HealthServicesManager(session, this.messageCenter, this.healthDataManager);
    notify('start', this.healthServicesManager);
    this.couponManager = new CouponManager(session);
    this.orderManager = new OrderManager(session, this.couponManager);
    this.consultationManager = new ConsultationManager(session);
    this.localAdvices = new LocalAdvices({ session, deviceManager: this.deviceManager });
    this.remoteAdvices = new RemoteAdvices({ session });
    notify('start', this.localAdvices, this.remoteAdvices);
    this.healthEvaluationManager = new HealthEvaluationManager(session);
    this.userGuideManager = new UserGuideManager(session);
    const feedbacks = new Feedbacks(session);
    this.urinePlanManager = new UrinePlanManager(session, feedbacks);
    this.journeyManager = new JourneyManager(session, feedbacks);
    notify('start', this.journeyManager);
    this.healthAttentionDataManager = new HealthAttentionDataManager(session);
    this.headLineManager = new HeadLineManager(session, this.healthAttentionDataManager);
    notify('start', this.headLineManager);
    this.conversationManager = new ConversationManager(session, this.messageCenter, this.healthDataManager);
    this.userFamilyManager = new UserFamilyManager(session);
    this.basicTestEvaluationManager = new BasicTestEvaluationManager(session);
    notify('start', this.userFamilyManager, this.conversationManager);
    this.articleManager = new ArticleManager({ session });
    notify('start', this.channels);
    hooks.callHooks('onUserSpaceStart', this);
    session.onSessionInvalid(() => void this.exit());
    this.talvenuManager = new TalvenuManager({ session });
    notify('start', this.talvenuManager);
    this.mineHealthRecord = new MineHealthRecord({ session });
    this.calendarActions = new CalendarActions(session, feedbacks);
    notify('start', this.calendarActions);
  }

  get uid() {
    return this.session.uid;
  }

  get userName() {
    return this.profile.name;
  }

  /** The app shows this account from now on. It has nothing to do with the phone's own foreground. */
  notifyDidForeground(navigator: unknown) {
    const { deviceManager, healthDataManager, channels } = this;
    notifyAll('foreground', { deviceManager, healthDataManager, channels });
    this._hooks.callHooks('onUserSpaceDidForeground', this, navigator);
  }

  notifyWillBackground() {
    const { deviceManager, healthDataManager, channels } = this;
    notifyAll('background', { deviceManager, healthDataManager, channels });
    this._hooks.callHooks('onUserSpaceWillBackground', this);
  }

  /** Signs the account out and deletes its data from this phone. */
  async exit() {
    if (this._exited) return;
    this._exited = true;
    this._onStartExit(this);
    this._onStartExit = () => {};
    this._hooks.callHooks('onUserSpaceStop', this);
    notifyAll('stop', {
      localAdvices: this.localAdvices,
      remoteAdvices: this.remoteAdvices,
      deviceManager: this.deviceManager,
      healthDataManager: this.healthDataManager,
      healthTestManager: this.healthTestManager,
      healthServicesManager: this.healthServicesManager,
      journeyManager: this.journeyManager,
      channels: this.channels,
      talvenuManager: this.talvenuManager,
      conversationManager: this.conversationManager,
      calendarActions: this.calendarActions,
      userFamilyManager: this.userFamilyManager,
    });
    await this.session.destroy();
    this._hooks.callHooks('onUserSpaceDestroy', this);
  }
}

export interface UserSpaceOptions {
  hooks: Hooks;
  session: Session;
  profile?: UserProfileModel;
  onStartExit?: (userSpace: UserSpace) => void;
}
