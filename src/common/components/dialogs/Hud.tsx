import { action, actionBound, makeObservable, observableRef } from 'mobx';
import { observer } from 'mobx-react-lite';
import { Component, type ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { GENERAL_NETWORK_DELAY_MS } from '../../../ground/async';
import { phone } from '../../../platform/phone';
import { ModalLayer } from '../../../platform/views/ModalLayer';
import { BodyText } from '../text/typography';

export interface HudOptions {
  /** Shows a spinner. */
  loading?: boolean;
  title?: string;
  /** Dims the whole screen and takes every touch. With a spinner it does, unless this says otherwise. */
  mask?: boolean;
  /** Draws the content in place of the white box. */
  renderHud?: () => ReactNode;
  /** Milliseconds until it can be seen. A mask takes the touches at once. */
  delay?: number;
  /** Milliseconds that it can be seen. Without one it stays until it is dismissed or replaced. */
  duration?: number;
  /** The space above a HUD without a mask. */
  offset?: number;
}

interface Showing extends HudOptions {
  id: string;
  hidden: boolean;
}

const DEFAULT_OFFSET = 192;

/** A spinner or a short message over a screen. Place it first in the screen's root view, and drive it by its ref. */
export class Hud extends Component {
  static readonly DELAY_NETWORK = GENERAL_NETWORK_DELAY_MS;
  static readonly DURATION_SHORT = 1000;
  static readonly DURATION_LONG = 3500;

  onShow: Showing | null = null;

  constructor(props: object) {
    super(props);
    makeObservable(this, { onShow: observableRef, show: actionBound, dismiss: actionBound });
  }

  show(options: HudOptions = {}) {
    const id = phone.ids.timeBased();
    const delay = Math.max(options.delay ?? 0, 0);
    const duration = options.duration ?? 0;
    this.onShow = { ...options, id, hidden: delay > 0 };
    if (delay > 0) this.later(delay, id, (showing) => ({ ...showing, hidden: false }));
    if (duration > 0) this.later(delay + duration, id, () => null);
  }

  dismiss() {
    this.onShow = null;
  }

  override render() {
    return <CurrentHud hud={this} />;
  }

  /** Changes this showing after a while. One that was replaced or dismissed meanwhile is left alone. */
  private later(millis: number, id: string, change: (showing: Showing) => Showing | null) {
    const update = action(() => {
      if (this.onShow?.id === id) this.onShow = change(this.onShow);
    });
    setTimeout(update, millis);
  }
}

const CurrentHud = observer(function CurrentHud({ hud }: { hud: Hud }) {
  const showing = hud.onShow;
  if (!showing) return null;

  const { loading = false, mask = loading, offset, renderHud, hidden } = showing;
  const opacity = hidden ? 0 : 1;
  const content = renderHud ? renderHud() : <HudBox {...showing} />;
  if (mask) {
    return (
      <ModalLayer visible>
        <View style={[styles.layer, styles.wholeScreen, { opacity }]}>{content}</View>
      </ModalLayer>
    );
  }
  return (
    <View pointerEvents="box-none" style={[styles.top, { paddingTop: offset || DEFAULT_OFFSET }]}>
      <View style={[styles.layer, { opacity }]}>{content}</View>
    </View>
  );
});

const HudBox = ({ loading, title }: HudOptions) => (
  <View accessibilityLiveRegion="polite" style={styles.box}>
    {loading && <ActivityIndicator accessibilityLabel="加载中" color="gray" />}
    {title && <BodyText style={[styles.title, loading && styles.belowSpinner]}>{title}</BodyText>}
  </View>
);

const styles = StyleSheet.create({
  top: { position: 'absolute', zIndex: 100, top: 0, left: 0, right: 0, alignItems: 'center', paddingHorizontal: 24 },
  layer: { alignItems: 'center', justifyContent: 'center', borderRadius: 16, backgroundColor: 'rgba(0,0,0,0.3)' },
  wholeScreen: { flex: 1, paddingHorizontal: 24, borderRadius: 0 },
  box: { padding: 16, borderRadius: 16, backgroundColor: 'white', boxShadow: '0 4px 24px rgba(0,0,0,0.12)' },
  title: { textAlign: 'center' },
  belowSpinner: { marginTop: 4 },
});
