import { HeadTextV2 } from '../../../common/components/text/typography';

/** Stands in the place of choices that the server has not given, or not yet. */
export const NoChoices = ({ isLoading }: { isLoading: boolean }) => (
  <HeadTextV2 color="gray70">{isLoading ? '正在加载…' : '暂时没有可选项，请检查网络后重新打开本页'}</HeadTextV2>
);
