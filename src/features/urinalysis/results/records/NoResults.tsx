/*
 * Fills a tab that has no records with a picture and a line of text, inside a scroll view so that
 * it can still be pulled.
 */
import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View, type RefreshControlProps } from 'react-native';

import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { HeadTextV2 } from '../../../../common/components/text/typography';
import { EmptyPicture } from '../../../../common/img/scenes/EmptyPicture';

interface NoResultsProps {
  /**
   * Required, because a pull is how somebody on this empty page asks for a first result.
   */
  refreshControl: ReactElement<RefreshControlProps>;
  /** Above everything. */
  hint?: ReactNode;
}

/** For somebody who has no results yet. */
export const NoResults = ({ refreshControl, hint }: NoResultsProps) => (
  <SafeScrollView refreshControl={refreshControl} contentContainerStyle={styles.content}>
    {hint}
    <View style={styles.middle}>
      <EmptyPicture width={180} />
      <HeadTextV2 color="gray70">暂无数据</HeadTextV2>
    </View>
  </SafeScrollView>
);

/**
 * Both levels have to grow: the content fills the scroll view, and the middle fills what the hint
 * leaves, which centres the picture.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1 },
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 12 },
});
