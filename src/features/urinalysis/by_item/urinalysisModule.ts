import type { UrineTestItem } from '../../toilets/toiletRecords';

/** The part of a test that uses up a chip, of the kind that its `type` names. */
export const urinalysisModule = ({ modules }: UrineTestItem) => modules?.find(({ module }) => module === 'urinalysis');
