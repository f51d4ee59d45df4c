import { readColor } from '../../../../../common/components/theme/readColor';
import type { FromAppContext } from '../../../../../common/context/withAppContext';
import { anyId, listOf, text } from '../../../../../ground/readers';
import { TimeSeriesDataCollector } from '../../../../../health_data/collectors';
import { LabTestTerm, readLabTest } from '../../../../../health_data/ontology/LabTestTerm';
import type { PageActions } from '../../../../../navigation/obeyPage';
import { acceptsLink } from '../../../../../navigation/RouteRegistry';
import type { Navigation, RouteName } from '../../../../../navigation/routeTypes';
import type { ResultCollector } from '../../readResultCollector';
import { PANNEL_ID } from '../../ToiletUrinalysisPannelModel';
import { refreshAttention } from './refreshAttention';

/** How the page wants the header to look. */
export interface PageHeader {
  /** Without one, the header lies over the page. */
  color?: string;
  tintColor?: string;
  canShare?: boolean;
  /** The values behind the report. */
  resultIds?: string[];
}

interface AdviceActionParts extends FromAppContext<'appSpace'> {
  navigation: Navigation;
  /** For when the server needs a moment until the page shows what has changed. */
  reloadLater: () => void;
}

interface ReportActionParts extends AdviceActionParts, FromAppContext<'healthDataManager' | 'headLineManager'> {
  title: string;
  /** For somebody else's report: the values at hand are the reader's own, so it says only what an index means. */
  explain?: (index: LabTestTerm) => void;
  /** Urinalysis records that are loaded already. */
  collector?: ResultCollector;
  changeHeader: (changes: PageHeader) => void;
  reload: () => void;
}

const readIds = listOf(anyId);

/** What every report leads to: the risks that it names, and what to do about them. */
export const adviceActions = ({ navigation, appSpace, reloadLater }: AdviceActionParts) =>
  ({
    geStatus({ id, name, level, state, advice, desc, providers, facts }) {
      navigation.navigate('HealthRiskDetail', { id, name, level, state, data: { advice, desc, providers, relevant: facts } });
    },
    goActionDetail({ screen, actionTerm, item_action }) {
      const params = { actionTerm, action: item_action, onReload: reloadLater };
      if (!text(screen) || !acceptsLink(appSpace.routes.routes, screen as RouteName, params)) return;
      navigation.navigate(screen as RouteName, params);
    },
    goHealthPlan: () => navigation.navigate('HealthPlanScreen'),
  }) satisfies PageActions;

/** What the page of a report can ask for. */
export function reportActions({ healthDataManager, headLineManager, title, ...parts }: ReportActionParts) {
  const { navigation, explain, changeHeader, reload } = parts;
  let { collector } = parts;
  const findCollector = () =>
    (collector ??= new TimeSeriesDataCollector(healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter, { fulfil: 'week' }));

  return {
    ...adviceActions(parts),
    goIndex({ term, recordId }) {
      const json = readLabTest(term);
      if (!json) return;
      if (explain) return explain(new LabTestTerm(json));
      navigation.navigate('ToiletUrinalysisIndexDetail', { term: new LabTestTerm(json), recordId, collector: findCollector });
    },
    goResultData: ({ docIds }) => navigation.navigate('ResultData', { docIds: readIds(docIds) ?? [], title, isOwner: !explain }),
    goEvaluation: (message) => navigation.navigate('EvaluationQuestions', { ...message, onSubmit: reload }),
    goCalendar: () => navigation.navigate('AppTab#Calendar'),
    goRecords: () => navigation.navigate('RecordsHome', { id: 'drinking', title: '饮酒记录', onReload: reload }),
    goWebView: (message) => navigation.navigate('CommonWebView', message),
    addAttention: () => refreshAttention(headLineManager),

    setNavigationBarColor: ({ color }) => changeHeader({ color: readColor(color) }),
    setTintColor: ({ tintColor }) => changeHeader({ tintColor: text(tintColor) }),
    setResultDataEntry: ({ docIds }) => changeHeader({ resultIds: readIds(docIds) }),
    shareReportV2: () => changeHeader({ canShare: true }),
    ShareReportV1: () => changeHeader({ canShare: false }),
  } satisfies PageActions;
}
