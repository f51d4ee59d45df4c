import type { ArticleRecord } from './ArticleRecord';

export interface DocumentRoutes {
  HealthDocList: object | undefined;
  HealthDocReader: object | undefined;
  FeaturedContentShow: {
    /** What follows its first "?" is the article's id. */
    uri?: string;
    record?: ArticleRecord;
    recordId?: string;
    title?: string;
    withoutShare?: boolean;
  };
  HealthPedia: object | undefined;
  JovuMall: object | undefined;
  CommonWebView: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DocumentRoutes {}
  }
}
