import type { ComponentType } from 'react';

interface Opened {
  route: { params?: object };
}

/** A link can open a screen that is open already. With other values of these parameters, the screen begins anew. */
export function renewedBy<Props extends Opened>(names: readonly string[], Screen: ComponentType<Props>) {
  return function Renewed(props: Props) {
    const params = props.route.params as Record<string, unknown> | undefined;
    return <Screen key={JSON.stringify(names.map((name) => params?.[name]))} {...props} />;
  };
}
