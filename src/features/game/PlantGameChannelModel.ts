import { makeObservable, observableRef, runInAction } from 'mobx';

import { AsyncLock } from '../../ground/async';
import type { ChannelModelParts } from '../../ground/channels/ChannelModel';
import type { ChannelAdvice, ChannelState } from '../../ground/channels/ChannelSubscriber';
import { FollowingChannelModel } from '../../ground/channels/FollowingChannelModel';
import { anyId, anyRecord, listOf, recordOf, text } from '../../ground/readers';
import { forList } from '../../ground/requests';
import { readGame, readSnapshot } from './gameRecords';
import { GameState } from './GameState';

const readResults = listOf(recordOf({ _id: anyId }, { content: recordOf({}, { snapshot: readSnapshot }) }));

/** The garden, which the server defines in an advice, and keeps as the result of that advice. */
export class PlantGameChannelModel extends FollowingChannelModel {
  /** Null until the server has told of a game. */
  gameState: GameState | null = null;
  advice: ChannelAdvice | null = null;
  private readonly name: string;
  /** Nothing is read while a move is being stored, or the other way round. */
  private readonly lock = new AsyncLock();
  /** Moves that the server does not have yet. */
  private unsaved = 0;

  constructor(parts: ChannelModelParts) {
    super(parts);
    this.name = parts.name;
    makeObservable(this, { gameState: observableRef });
  }

  /** After each move. When it fails, the move stays on the screen until the garden is read again. */
  async saveClientSnapshot() {
    this.unsaved++;
    await this.lock
      .executeWithLock(() => this.saveResult({ event_name: 'client_snapshot', snapshot: this.gameState?.clientSnapshot() }))
      .finally(() => this.unsaved--);
    await this.channel.query();
  }

  async saveResult(content: object) {
    const { session, advice } = this;
    const channel = text(advice?.channel) ?? this.name;
    await session.requestHealthCenterApi(`/users/${session.uid}/channels/${encodeURIComponent(channel)}/results`, {
      request: { method: 'PUT', params: { is_delete_advice: false }, body: { ...advice, content: { ...content } } },
    });
  }

  async _onChannelChange({ advices }: ChannelState) {
    const [advice] = Object.values(Object(advices) as Record<string, ChannelAdvice>);
    const id = anyId(anyRecord(advice)._id);
    const game = readGame(anyRecord(anyRecord(advice).content).game_state);
    if (!advice || !id || !game) return;
    await this.lock.executeWithLock(async () => {
      const results = await this._queryResults();
      // It would take back the moves that wait to be stored. After the last of them, the garden is read again.
      if (!results || this.unsaved) return;
      const snapshot = results.find(({ _id }) => _id === id)?.content?.snapshot;
      runInAction(() => {
        if (this.gameState) this.gameState.updateRemote(game, snapshot);
        else this.gameState = new GameState(game, snapshot);
        this.advice = advice;
      });
    });
  }

  async _queryResults() {
    const { session, name } = this;
    try {
      const answer = await session.requestHealthCenterApi<unknown[]>(`/users/${session.uid}/channels/${name}/results`, forList());
      const results = readResults(answer);
      // Without its record the garden would pass for a new one, and the next move would store that.
      if (results?.length !== answer?.length) throw new Error('The results are damaged');
      return results;
    } catch (error) {
      console.error('Failed to query results', error);
      return undefined;
    }
  }
}
