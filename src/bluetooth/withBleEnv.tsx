import { observer } from 'mobx-react-lite';
import { useEffect, useState, type ComponentType, type FunctionComponent } from 'react';

import { observing } from '../common/context/observing';
import { BleEnv, type BleEnvProps } from './BleEnv';

/**
 * For screens that use Bluetooth: leads the person through what is missing for it, once, and tells the screen what holds
 * for as long as it is open. A property that the parent sets wins.
 */
export function withBleEnv<Props extends object>(component: FunctionComponent<Props>) {
  const Screen = observing(component) as ComponentType<object>;

  function WithBleEnv(ownProps: object) {
    const [env] = useState(() => new BleEnv());
    useEffect(() => {
      env.mount();
      return () => env.unmount();
    }, [env]);
    return <Screen {...env.props} {...ownProps} />;
  }

  type OwnProps = Omit<Props, keyof BleEnvProps> & Partial<Pick<Props, keyof BleEnvProps & keyof Props>>;
  return observer(WithBleEnv) as FunctionComponent<OwnProps>;
}
