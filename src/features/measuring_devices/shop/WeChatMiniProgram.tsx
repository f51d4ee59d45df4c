import type { ReactNode } from 'react';
import { useWindowDimensions } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { goWx } from '../../../common/components/phone/goWx';

interface WeChatMiniProgramProps {
  /** The program's account at WeChat. */
  id: string;
  path: string;
  /** What people know it by. */
  target: string;
  /** As wide as there is room. */
  img: ReactNode;
}

/** A banner that leads to a mini program. */
export function WeChatMiniProgram({ id, path, target, img }: WeChatMiniProgramProps) {
  const width = useWindowDimensions().width - 32;
  return (
    <Button
      accessibilityLabel={target}
      style={{ width, aspectRatio: 1029 / 423, borderRadius: 16, overflow: 'hidden' }}
      onPress={() => void goWx(id, path, target)}
    >
      {img}
    </Button>
  );
}
