/*
 * Draws one page of the document reader, choosing by the route's parameters between a document and
 * a component that an earlier page has handed over. An id with a known type goes to `Doc`, which
 * loads the detail and passes it to the matching view. Otherwise `component` is drawn, if it can
 * be one. Both ways get the session and the same restricted navigation, through which they open
 * further pages of this same screen.
 */
import { useState, type ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { useLoadable } from '../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId, anyRecord, text } from '../../../ground/readers';
import { tableOf } from '../../../ground/tableOf';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { docNavigationOf, isComponent, type DocNavigation } from './docNavigation';
import { HealthDocDataProvider } from './HealthDocDataProvider';
import { ClinicalNotebook } from './views/ClinicalNotebook';
import { ResultData } from './views/ResultData';
import { Urinalysis } from './views/Urinalysis';

/** What each kind of page is drawn with. */
export interface DocViewProps extends FromAppContext<'session'> {
  doc: object;
  docId: string;
  navigation: DocNavigation;
}

const views = tableOf<ComponentType<DocViewProps>>({
  clinical_notebook: ClinicalNotebook,
  result_data: ResultData,
  urinalysis: Urinalysis,
});

type Props = ScreenProps<'HealthDocReader'> & FromAppContext<'session'>;

/** A document, or a file that one has led to. */
const HealthDocReader = withAppContext(['session'])(function HealthDocReader({ session, navigation, route }: Props) {
  const { docId, docType, component: Component, screenProps } = route.params ?? {};
  const [id, type] = [anyId(docId), text(docType)];
  // The initialiser runs on the first render only, so the views keep one navigation object across
  // renders.
  const [docNavigation] = useState(() => docNavigationOf({ navigation, route }));
  // A link can bring any `screenProps`, which take the place of nothing.
  const shown = { ...anyRecord(screenProps), session, navigation: docNavigation };
  // An unknown type or a missing id falls through to the component, and without one the page stays
  // blank.
  if (id && type && views[type]) return <Doc {...shown} View={views[type]} docId={id} docType={type} />;
  return <View style={styles.page}>{isComponent(Component) && <Component {...shown} />}</View>;
});

export default renewedBy(['docId', 'docType', 'component'], HealthDocReader);

interface DocProps extends Omit<DocViewProps, 'doc'> {
  View: ComponentType<DocViewProps>;
  docType: string;
}

/** What the phone has kept shows until the server has answered, and stays when it does not. */
function Doc({ View, docType, ...props }: DocProps) {
  const { session, docId } = props;
  const [kept, setKept] = useState<object>();
  const { value, state, load } = useLoadable(async () => {
    const provider = new HealthDocDataProvider(session);
    // A cache that fails is only warned about, so that the server is still asked.
    try {
      setKept(await provider.getCachedDetail(docId, docType));
    } catch (error) {
      console.warn('Failed get doc from cache:', error);
    }
    const detail = await provider.getDetail(docId, docType);
    // Without the throw an empty answer would count as a successful load with nothing to draw.
    if (!detail) throw new Error(`The server says nothing about ${docId}`);
    return detail;
  });
  // The server's answer goes before the kept copy, and the guard with its retry appears only while
  // there is neither.
  const doc = value ?? kept;
  return doc ? <View {...props} doc={doc} /> : <LoadGuard state={state} onRetry={load} />;
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: 'white' } });
