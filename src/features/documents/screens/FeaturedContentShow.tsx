/*
 * Shows an article as a web page and, unless sharing is turned off, offers a share button in the
 * header. The web page needs just the article's id, so it loads at once. The record, which
 * supplies the title and picture for sharing, is taken from the route or fetched by id meanwhile.
 * The share panel opens only when the record is there.
 */
import { useLayoutEffect, useState } from 'react';

import { IconNames } from '../../../common/components/icons/Icon';
import { SharePanel } from '../../../common/components/sharing/SharePanel';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { text } from '../../../ground/readers';
import { CONFIG } from '../../../ground/requests';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { WebScreen } from '../../../navigation/WebScreen';
import { ArticesDataAdapter } from '../ArticesDataAdapter';
import { ArticleRecord } from '../ArticleRecord';

type Props = FromAppContext<'session'> & ScreenProps<'FeaturedContentShow'>;

/** WeChat chat and moments, and the link. */
const SCENES = [0, 1, 3];

/** An article on its web page. */
function FeaturedContentShow({ session, navigation, route }: Props) {
  const { record: given, withoutShare } = route.params ?? {};
  const id = articleIdOf(route.params);
  const canShare = withoutShare !== true;
  const [isSharing, setSharing] = useState(false);

  const { value: record } = useLoadable(async () => {
    // A given record saves the request. The class is checked because params could also hold a
    // plain object.
    if (given instanceof ArticleRecord) return given;
    // Asks the server only if the result can be used: without sharing or without an id the record
    // is null.
    return (canShare && id && (await new ArticesDataAdapter(session).queryById(id))) || null;
  }, `${id} ${canShare}`);

  // The header depends on whether there is a record, not on which, so it is set again only when
  // that changes.
  const hasRecord = Boolean(record);
  // Until the record is there, a tap sets the state to false and so does nothing.
  useLayoutEffect(() => {
    const headerRight = () => (
      <NavigationIconButton right icon={IconNames.SHARE} accessibilityLabel="分享" onPress={() => setSharing(hasRecord)} />
    );
    navigation.setOptions({ headerRight: canShare ? headerRight : undefined });
  }, [navigation, canShare, hasRecord]);

  const address = `${CONFIG.api_endpoint}/sites/article?articleId=${encodeURIComponent(id)}`;
  return (
    <>
      <WebScreen key={address} url={address} />
      {isSharing && record && (
        <SharePanel
          title="分享健康百科至"
          scenes={SCENES}
          shareForm="webpageUrl"
          message={{
            title: record.title,
            thumbImageUrl: record.cover?.ref ?? CONFIG.app_logo_url,
            webpageUrl: `${address}&advertise=app?&`,
          }}
          onClose={() => setSharing(false)}
        />
      )}
    </>
  );
}

export default withAppContext(['session'])(FeaturedContentShow);

/** Callers name the article by the end of an address, by its record, or by its id alone. */
function articleIdOf({ uri, record, recordId }: Props['route']['params'] = {}) {
  // The first source that is not empty wins. "sites/article?42" gives "42"; an address without a
  // "?" or with nothing behind it passes on to the record and then to the id. With none of them
  // the id is empty.
  return text(uri)?.split('?')[1] || (record instanceof ArticleRecord && record.id) || text(recordId) || '';
}
