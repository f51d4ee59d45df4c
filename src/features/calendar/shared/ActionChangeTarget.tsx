import { BodyTextV2 } from '../../../common/components/text/typography';
import { shownTarget } from '../shownTarget';

interface ActionChangeTargetProps {
  target: number;
  /** Of the action's term. */
  unit: string;
}

/** Reminds people that their target is not the suggested one. */
export const ActionChangeTarget = (props: ActionChangeTargetProps) => {
  const { value, unit } = shownTarget(props);
  return <BodyTextV2 color="white">{`您已将目标值修改为 ${value} ${unit}`}</BodyTextV2>;
};
