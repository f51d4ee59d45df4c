/** 0: to a friend, 1: to all friends ("朋友圈"). */
export type WeChatScene = 0 | 1;

export interface WeChatWebpage {
  title: string;
  description: string;
  thumbImageUrl: string;
  webpageUrl: string;
  scene: WeChatScene;
}

export interface WeChatMiniProgramCard extends WeChatWebpage {
  /** The account of the mini program at WeChat. */
  userName: string;
  path: string;
  /** 0: the released program, 1: the one under test, 2: the preview. */
  miniProgramType: number;
}

export interface WeChat {
  registerApp(appId: string): void;
  isInstalled(): Promise<boolean>;
  /** Whether the installed version takes what this app sends. */
  isSupported(): Promise<boolean>;
  launchMiniProgram(program: { userName: string; path: string }): Promise<void>;
  /** `errCode` is 0 when the picture was sent. The other two say nothing of what the person did. */
  shareLocalImage(image: { imageUrl: string; scene: WeChatScene }): Promise<{ errCode: number }>;
  shareWebpage(page: WeChatWebpage): Promise<void>;
  shareMiniProgram(card: WeChatMiniProgramCard): Promise<void>;
  /** Lets the person pay what a server has prepared. `errCode` is 0 once it is paid. */
  pay(payData: unknown): Promise<{ errCode: number; errStr: string }>;
}

const missing = async (): Promise<never> => {
  throw new Error('WeChat is not installed');
};

export const noWeChat: WeChat = {
  registerApp() {},
  isInstalled: async () => false,
  isSupported: async () => false,
  launchMiniProgram: missing,
  shareLocalImage: missing,
  shareWebpage: missing,
  shareMiniProgram: missing,
  pay: missing,
};
