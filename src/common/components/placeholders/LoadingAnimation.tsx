import { useId } from 'react';

import { Drawing } from '../../../platform/views/Drawing';
import { Spinning } from '../../../platform/views/Spinning';
import { useTheme } from '../theme';

const SIZE = 48;

export function LoadingAnimation() {
  const { colors } = useTheme();
  // Not one name for all: a screen that lies hidden below would take its gradient from this one.
  const tail = useId();
  return (
    <Spinning size={SIZE} turn={1000}>
      <Drawing
        viewBox="0 0 48 48"
        body={`
<linearGradient id="${tail}" x1="1" x2="0"><stop stop-color="${colors.main}"/><stop offset="1" stop-color="${colors.main}" stop-opacity="0"/></linearGradient>
<g fill="none" stroke-width="4" stroke-linecap="round">
<circle cx="24" cy="24" r="18" stroke="${colors.main}" stroke-opacity=".14"/>
<path d="M24 6a18 18 0 0 1 0 36" stroke="${colors.main}"/><path d="M24 42A18 18 0 0 1 6 24" stroke="url(#${tail})"/>
</g>`}
      />
    </Spinning>
  );
}
