/*
 * Gathers what the home can suggest and keeps the health ranking on the device. `suggests` is
 * computed from the stores, the banners and the rank, so observers follow when one of these
 * observables changes. `loadBanners` and `restoreRank` fill in the rest after construction, in
 * either order, and log their failures instead of throwing.
 */
import { computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import type { FromAppContext } from '../../../common/context/withAppContext';
import { listOf, recordOf, text, type Read } from '../../../ground/readers';
import type { ThemeSettings } from '../../../ground/settings';
import type { RiskAssessmentChannelModel } from '../../evaluations/RiskAssessmentChannelModel';
import type { Journey } from '../../journeys/JourneyManager';
import { requestContent } from '../requestContent';

const RANK_KEY = 'health_rank_value';

/** Whole, for the page that it leads to. */
const readBanner = recordOf({}, { title: text, content: text, path: text });
/**
 * Needs `records`; an answer that cannot be read as a page counts as no banners.
 */
const readBannerPage = recordOf({ records: listOf(readBanner) }, {});

export type CmsBanner = Read<typeof readBanner>;
type StoreRank = (value: string | null) => Promise<void>;

export type HomeSuggestion =
  /** A value such as "85%". */
  | { title: 'healthRanking'; value: string | null; onCallback: StoreRank }
  | { title: 'sickness_55_59'; data: readonly object[] }
  | { title: 'heartJourney'; data: Journey & { isRunning: boolean } }
  | { title: 'defaultImg' }
  | { title: 'banner'; data: CmsBanner };

/** What the home suggests to the person, in this order. */
export class HomeSuggestions {
  banners: readonly HomeSuggestion[] = [];
  /** The banners have come, or will not. */
  bannerLoad = false;
  healthRankValue: string | null = null;

  constructor(
    private readonly stores: FromAppContext<'session' | 'channels' | 'userProfile' | 'journeyManager'>,
    private readonly themeSettings: ThemeSettings,
  ) {
    // The list of banners is replaced as a whole and not changed in place, so watching the
    // reference is enough.
    makeObservable(this, {
      banners: observableRef,
      bannerLoad: observable,
      healthRankValue: observable,
      suggests: computed,
    });
  }

  /**
   * Never empty, since `defaultImg` is there in any case. With the screening, a research journey
   * and two banners it has six entries: ranking, screening, journey, `defaultImg`, then the
   * banners.
   */
  get suggests(): HomeSuggestion[] {
    return [...this.screening, ...researchSuggestion(this.stores), { title: 'defaultImg' }, ...this.banners];
  }

  async loadBanners() {
    try {
      const page = readBannerPage(await this.queryCenterBanner());
      runInAction(() => (this.banners = page?.records.map((data) => ({ title: 'banner', data })) ?? []));
    } catch (error) {
      // The banners stay as they were, and the load still counts as done below.
      console.error('banner loading error', error);
    }
    // Code after an `await` no longer runs inside an action, so each change needs its own
    // `runInAction`.
    runInAction(() => (this.bannerLoad = true));
  }

  /**
   * Goes through `updateHealthRankValue`, so a restored value is also written back once.
   */
  async restoreRank() {
    try {
      const kept = text(await this.stores.session.kvStore.getItem(RANK_KEY));
      // Somebody may have ranked meanwhile.
      if (this.healthRankValue === null) await this.updateHealthRankValue(kept);
    } catch (error) {
      console.error('Cannot read the health ranking', error);
    }
  }

  /** Never fails: whoever has answered the questionnaire would be told that the answers were lost. */
  updateHealthRankValue = async (value: string | null = null) => {
    // The value changes in memory first, so the card shows it without waiting for the storage. An
    // arrow function keeps `this` when it is handed on as `onCallback`.
    const { session } = this.stores;
    runInAction(() => (this.healthRankValue = value));
    // After the session has ended, nothing more is written to its storage.
    if (session.ended) return;
    await session.kvStore.setItem(RANK_KEY, value).catch((error: unknown) => console.error('Cannot keep the ranking', error));
  };

  private queryCenterBanner() {
    return requestContent(this.stores.session, '/banner/page', { page_no: 1, page_size: 3, sit: '首页顶部' });
  }

  /**
   * Both screening cards come together or not at all: it takes the channel's `ageGroupScreening`
   * form as well as the `accuratePush` setting.
   */
  private get screening(): HomeSuggestion[] {
    const channel = this.stores.channels.getChannelModel<RiskAssessmentChannelModel>('quorvel');
    const form = channel?.ageGroupScreening;
    if (!form || !this.themeSettings.accuratePush) return [];
    return [
      { title: 'healthRanking', value: this.healthRankValue, onCallback: this.updateHealthRankValue },
      { title: 'sickness_55_59', data: form.controls },
    ];
  }
}

/** The journey that goes with a piece of research, for whoever takes part in it. */
export function researchSuggestion({ userProfile, journeyManager }: FromAppContext<'userProfile' | 'journeyManager'>) {
  // Without a journey, or for somebody whose `isx52User` is not set, the list is empty and spreads
  // to nothing. Otherwise the journey is copied, so `isRunning` does not end up on the store's own
  // object.
  const { researchJourney, isInResearch } = journeyManager;
  if (!researchJourney || !userProfile.isx52User) return [];
  return [{ title: 'heartJourney', data: { ...researchJourney, isRunning: isInResearch } }] satisfies HomeSuggestion[];
}
