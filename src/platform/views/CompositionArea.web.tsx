import type { CompositionAreaProps } from './CompositionArea';

export const CompositionArea = ({ onChange, children }: CompositionAreaProps) => (
  <div onCompositionStart={() => onChange(true)} onCompositionEnd={() => onChange(false)}>
    {children}
  </div>
);
