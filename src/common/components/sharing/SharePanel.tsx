import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { Capturable } from '../../../platform/views/CapturableView';
import { BodyText, Title2Text } from '../text/typography';
import { UnScaleText } from '../text/UnScaleText';
import type { CardFooter } from './CardFooter';
import type { ShareMessage } from './ShareMessage';
import { ShareSheet } from './ShareSheet';
import { shareTargets, type ShareForm } from './shareTargets';
import { TargetButton } from './TargetButton';
import { ViewShotWithPreview } from './ViewShotWithPreview';

interface SharePanelProps {
  /** It shows unless this is false. */
  isVisible?: boolean;
  /** Also called once something was shared, or could not be. */
  onClose: () => void;
  title?: string;
  message?: ShareMessage;
  shareForm: ShareForm;
  /** For targets that cannot take `shareForm`. */
  substituteShareForm?: ShareForm;
  /** Which of the `shareTargets` to offer, by their places. All when absent. */
  scenes?: readonly number[];
  /** Content of the screen. A card with its picture shows, and is what goes out as a picture. */
  viewRef?: Capturable;
  footer?: CardFooter;
  hiddenUser?: boolean;
}

/** The ways to share a page or a picture, at the bottom of the screen. */
export function SharePanel({
  isVisible,
  onClose,
  title,
  message = {},
  shareForm,
  substituteShareForm = shareForm,
  scenes,
  viewRef,
  footer,
  hiddenUser,
}: SharePanelProps) {
  const [decorateView, setDecorateView] = useState<Capturable>();
  const offered = scenes ? scenes.flatMap((place) => shareTargets[place] ?? []) : shareTargets;

  function takeCard(card?: Capturable) {
    setDecorateView(card);
    if (!card) onClose();
  }

  return (
    <ShareSheet
      isVisible={isVisible}
      onClose={onClose}
      style={styles.sheet}
      behind={
        viewRef && (
          <ViewShotWithPreview
            viewRef={viewRef}
            footer={footer}
            hiddenUser={hiddenUser}
            message={message}
            getView={takeCard}
            onPressAround={onClose}
          />
        )
      }
      cancel={<Title2Text style={styles.cancel}>取消</Title2Text>}
    >
      {title && <BodyText style={styles.title}>{title}</BodyText>}
      <View style={styles.targets}>
        {offered.map(({ id, name, wxScene, operations }) => {
          const operation = operations[shareForm] ?? operations[substituteShareForm];
          if (!operation) return null;
          const share = () => {
            if (decorateView) message.viewRef = decorateView;
            return operation(message, wxScene);
          };
          return (
            <TargetButton key={id} id={id} disabled={Boolean(viewRef) && !decorateView} onPress={share} onDone={onClose}>
              <UnScaleText style={styles.label}>{name}</UnScaleText>
            </TargetButton>
          );
        })}
      </View>
    </ShareSheet>
  );
}

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  title: { marginTop: 20, marginHorizontal: 24, textAlign: 'center' },
  targets: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'center',
    rowGap: 20,
    paddingVertical: 24,
    paddingHorizontal: 8,
  },
  label: { marginTop: 8, fontSize: 16, lineHeight: 22, color: '#171717' },
  cancel: { fontWeight: '400' },
});
