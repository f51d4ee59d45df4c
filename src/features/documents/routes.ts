import type { ArticleRecord } from './ArticleRecord';

export interface DocumentRoutes {
  HealthDocList: undefined;
  /** Shows a document by its id and type, or else the `component`. */
  HealthDocReader: {
    docId?: string;
    docType?: string;
    docTitle?: string;
    /** What the view gets beside the document. */
    screenProps?: object;
    /** The page that the first document stands on, when this is a further one. */
    quitPageKey?: string;
    component?: unknown;
  };
  FeaturedContentShow: {
    /** What follows its first "?" is the article's id. */
    uri?: string;
    record?: ArticleRecord;
    recordId?: string;
    title?: string;
    withoutShare?: boolean;
  };
  HealthPedia: undefined;
  JovuMall: { uri: string };
  CommonWebView: {
    /** A whole address. */
    weburl?: string;
    /** The path of a page of our server, for when there is no `weburl`. */
    url?: string;
    title?: string;
    /** The page sets these three for the header. */
    color?: string;
    tintColor?: string;
    float?: boolean;
  };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DocumentRoutes {}
  }
}
