import type { OverlayGuide, PageAfterGuide } from '../guides/UserGuide';
import type { DiseaseEntry } from './HealthInfo';
import type { PhotoToUpload, VisitRecordFile } from './MineHealthRecord';

export interface PersonalCentreRoutes {
  About: undefined;
  UserHealthInfo: undefined;
  UserHobby: undefined;
  DietaryHabit: undefined;
  HealthHistory: undefined;
  /** Without `isUpdate` a new one, for which the disease can be chosen already. */
  DiseaseDetail: { disease: DiseaseEntry; isUpdate?: boolean } | undefined;
  UserAccount: undefined;
  UserProfile: undefined;
  UserProfileEdit: { property: { key: string } };
  SwitchAccount: undefined;
  CancelAccount: undefined;
  VeriCancelAccount: undefined;
  Settings: undefined;
  NotificationSettings: undefined;
  MineHealthData: undefined;
  UserGuide: { category?: OverlayGuide; nextPage?: PageAfterGuide } | undefined;
  BindToilet: undefined;
  MineHealthRecordScreen: undefined;
  MineHealthRecordDetailScreen: { record: VisitRecordFile };
  MineHealthRecordPublishScreen: { images: readonly PhotoToUpload[] } | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PersonalCentreRoutes {}
  }
}
