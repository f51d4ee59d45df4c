export interface PersonalCentreRoutes {
  About: undefined;
  UserHealthInfo: object | undefined;
  UserHobby: object | undefined;
  DietaryHabit: object | undefined;
  HealthHistory: object | undefined;
  DiseaseDetail: object | undefined;
  UserAccount: undefined;
  UserProfile: undefined;
  UserProfileEdit: { property: { key: string } };
  SwitchAccount: undefined;
  CancelAccount: undefined;
  VeriCancelAccount: undefined;
  Settings: undefined;
  NotificationSettings: undefined;
  Orders: undefined;
  Payment: { orderId: string };
  Coupons: undefined;
  CouponChoosing: undefined;
  MineHealthData: object | undefined;
  UserGuide: object | undefined;
  BindToilet: object | undefined;
  MineHealthRecordScreen: object | undefined;
  MineHealthRecordDetailScreen: object | undefined;
  MineHealthRecordPublishScreen: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends PersonalCentreRoutes {}
  }
}
