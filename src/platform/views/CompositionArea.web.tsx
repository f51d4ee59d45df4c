import type { CompositionAreaProps } from './CompositionArea';

export const CompositionArea = ({ onChange, children }: CompositionAreaProps) => (
  <div style={{ display: 'contents' }} onCompositionStart={() => onChange(true)} onCompositionEnd={() => onChange(false)}>
    {children}
  </div>
);
