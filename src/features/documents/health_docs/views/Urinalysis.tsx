/*
 * Lists the findings of a urine test, one row each with name, value and unit. The document gives
 * the facts, and factNormalInfo judges each value by its scale and normal range. That verdict sets
 * the colour and the arrow of the value.
 */
import { StyleSheet } from 'react-native';

import { Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { factNormalInfo } from '../factNormalInfo';
import type { DocViewProps } from '../HealthDocReader';
import { readUrinalysis } from '../healthDocuments';
import { DocPage, Frame, Row } from './parts';

/**
 * The keys are the indications that factNormalInfo gives.
 */
const arrows = { low: '↓', high: '↑' };

/** What a laboratory has found in urine. */
export function Urinalysis({ doc }: DocViewProps) {
  // An unreadable document counts as one without facts and leaves an empty frame.
  const { facts = [] } = readUrinalysis(doc) ?? {};
  return (
    <DocPage>
      <Frame>
        {facts.map(({ name, value, unit, scale, normal_range: normalRange }, index) => {
          // The two answers are used apart: normal decides the colour, and indication the arrow. A
          // value can thus be red without an arrow, when it is not normal but has no direction.
          const { normal, indication } = factNormalInfo(value, { scale, normalRange });
          return (
            <Row key={index} place={index}>
              <Title3TextV2 style={styles.name}>{name}</Title3TextV2>
              <Title3TextV2 color={normal ? 'gray' : 'danger'} style={styles.value}>
                {value}
                {indication && arrows[indication]}
              </Title3TextV2>
              {Boolean(unit) && <Footnote1TextV2 color="gray50">{unit}</Footnote1TextV2>}
            </Row>
          );
        })}
      </Frame>
    </DocPage>
  );
}

const styles = StyleSheet.create({
  // Neither a long name nor a long value takes the other's place.
  name: { flex: 1, minWidth: '35%' },
  value: { flexShrink: 1, textAlign: 'right' },
});
