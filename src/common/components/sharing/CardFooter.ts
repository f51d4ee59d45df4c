/** What stands below the picture of a share card. The places are what screens choose by. */
export enum CardFooter {
  default,
  miniProgram,
  appDownload,
  WeChatOfficial,
}
