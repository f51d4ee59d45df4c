/*
 * Asks the server for a person's rankings of one type and turns the checked answer into records.
 * The records keep the JSON as it came and work out times and percentages when they are read. The
 * order of the answer is that of the query, ascending unless told otherwise.
 */
import { assert } from '../../../ground/async';
import { expected, listOf, number, recordOf, text, unixTime, type Read } from '../../../ground/readers';
import { forList } from '../../../ground/requests';
import { rounded } from '../../../ground/rounded';
import type { Session } from '../../../ground/session';
import { inSeconds } from '../../../ground/unixTime';
import type { Query } from '../../../health_data/collectors/DataAdapter';

const readRanking = recordOf(
  { score_time: unixTime, ranking: recordOf({ beated_pct: number }, {}) },
  { score: number, ranking_type: text },
);

/**
 * The highest percentage shown, so that nobody is told to be ahead of 100% of a group they belong
 * to.
 */
const BEST = 99.9;

/** Where the person stood among all who test. */
export class RankingRecord {
  constructor(readonly json: Read<typeof readRanking>) {}

  get score() {
    return this.json.score;
  }

  /** In milliseconds. */
  get at() {
    return this.json.score_time * 1000;
  }

  get rankingType() {
    return this.json.ranking_type;
  }

  /** How many percent of them do worse. The server tells by how much these outnumber the others. */
  get beatedPct() {
    // A lead of 20.2 gives 50 + 10.1 = 60.1, and a lead of 0 is the middle, 50. A lead of 100
    // would give 100 and is held at 99.9.
    return Math.min(BEST, rounded(50 + this.json.ranking.beated_pct / 2, 1));
  }
}

export class RankingDataAdapter {
  constructor(
    readonly session: Session,
    readonly rankingType: string,
  ) {
    // The type becomes the last part of the path, which would be incomplete without it.
    assert(Boolean(rankingType), 'A ranking needs its type');
  }

  async query({ startTime, endTime, limit, order = 'asc' }: Query = {}) {
    const params = { reverse: order === 'desc', start: inSeconds(startTime), end: inSeconds(endTime), limit };
    const answer = await this.session.requestHealthCenterApi(
      `/users/${this.session.uid}/rankings/${encodeURIComponent(this.rankingType)}`,
      forList(params),
    );
    return expected(listOf(readRanking)(answer), 'rankings').map((json) => new RankingRecord(json));
  }
}
