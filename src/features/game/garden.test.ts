/*
 * Tests the garden on two levels. The first group drives GameState alone with small definitions,
 * so the sums can be followed by hand. The second runs PlantGameChannelModel against the test
 * server, which holds back, refuses or damages chosen answers, to show that reads and stores that
 * overlap lose no move.
 */
import { describe, expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { readSnapshot, type GameDefinition } from './gameRecords';
import { GameState } from './GameState';
import { PlantGameChannelModel } from './PlantGameChannelModel';

const RESULTS = /plant_game\/results$/;
/**
 * Ripe after 3 steps of 10 g, so after 30 g. The bean needs only 10 g.
 */
const tomato = { name: 'tomato', progress_fertilizer: 10, max_progress: 3 };
const bean = { name: 'bean', progress_fertilizer: 10, max_progress: 1 };
const task = { id: 'a', name: 'daily_urinalysis', category: 'fertilizer_collection', total_amount: 10 };

/**
 * A field in changes replaces the whole default, so a list of tasks is not added to the one here.
 */
const gameWith = (changes: GameDefinition = {}) =>
  new GameState({ plant_descriptions: [tomato, bean], tasks: [task], fertilizer_amount: 60, ...changes });

describe('the game', () => {
  test('takes from the stock what a plant is fed, and no more than there is or than it needs', () => {
    const game = gameWith({ fertilizer_amount: 25 });
    game.fertilize(10);
    expect(game.fertilizerAmount).toBe(25);
    game.seed('onion');
    expect(game.currentPlant).toBeNull();
    game.seed('tomato');
    game.seed('bean');
    // 30 is more than the 25 in stock and is refused as a whole, not cut down to what is there.
    game.fertilize(30);
    game.fertilize(0);
    expect(game.currentPlant).toMatchObject({ name: 'tomato', progress: 0, animate: false });
    // 25 g make two full steps of 10, and the 5 left over count towards the third.
    game.fertilize(25);
    expect(game.currentPlant).toMatchObject({ fertilizer: 25, progress: 2, mature: false, animate: true });
    expect(game.fertilizerAmount).toBe(0);
    game.harvest();
    expect(game.harvestBasketes).toEqual([]);

    game.incFertilizer(60);
    // The plant takes all 50 and comes to 75, though 30 would do, and its progress stops at 3.
    // Being ripe, it then refuses the 10, which stay in stock.
    game.fertilize(50);
    game.fertilize(10);
    expect(game.currentPlant).toMatchObject({ fertilizer: 75, progress: 3, mature: true });
    expect(game.fertilizerAmount).toBe(10);
  });

  test('keeps a basket for each kind, in the order of the first harvests', () => {
    const game = gameWith();
    for (const kind of ['bean', 'tomato', 'bean']) {
      game.seed(kind);
      // 10 for a bean and 30 for the tomato: 10 + 30 + 10 = 50 of the 60, which leaves 10.
      game.fertilize(30 - (kind === 'bean' ? 20 : 0));
      game.harvest();
    }
    expect(game.clientSnapshot()).toMatchObject({
      fertilizer_amount: 10,
      current_plant: null,
      harvest_baskets: [
        { plant_name: 'bean', amount: 2 },
        { plant_name: 'tomato', amount: 1 },
      ],
    });
  });

  test('gives what a task has granted once, and more when the server raises it', () => {
    // The second has collected 15 of 10 and offers 0, not -5. The third is of another category and
    // does not become a task at all.
    const game = gameWith({ tasks: [task, { ...task, id: 'b', collected_amount: 15 }, { ...task, id: 'c', category: 'other' }] });
    expect(game.tasks.map(({ availableAmount }) => availableAmount)).toEqual([10, 0]);
    const [first] = game.tasks;
    expect([first!.collect(), first!.collect(), game.fertilizerAmount]).toEqual([10, 0, 70]);
    // 10 of the new total of 30 are already collected, so 20 remain. The second task is no longer
    // defined and goes.
    game.updateRemote({ tasks: [{ ...task, total_amount: 30 }] }, readSnapshot(game.clientSnapshot()));
    expect(game.tasks).toEqual([first]);
    expect(first!.availableAmount).toBe(20);
  });

  test('goes on from what is stored, without kinds that the server no longer describes', () => {
    const baskets = [{ plant_name: 'onion', amount: 4 }, { plant_name: 'bean' }];
    const plant = { name: 'tomato', fertilizer: 5, progress: 2 };
    // The 60 and the bean must both lose against the snapshot, even though that names no amount of
    // fertilizer.
    const definition = { plant_descriptions: [tomato, bean], fertilizer_amount: 60, current_plant: { name: 'bean' } };
    const game = new GameState(definition, { current_plant: plant, harvest_baskets: baskets });
    expect(game.clientSnapshot()).toEqual({
      fertilizer_amount: 0,
      current_plant: { ...plant, mature: false },
      harvest_baskets: [{ plant_name: 'bean', amount: 0 }],
      tasks: [],
    });
    // This definition describes no kinds, so neither the plant nor the basket can be restored.
    game.updateRemote({}, readSnapshot(game.clientSnapshot()));
    expect(game).toMatchObject({ currentPlant: null, harvestBasketes: [] });
  });
});

/**
 * Starts a world with one person and a garden, and reads it once so that gameState is there. That
 * read is the first GET which the tests count.
 */
async function openGarden() {
  const { server, signIn, startApp } = await startWorld();
  const { uid, profile } = server.addPerson();
  server.gardens.define(uid, { plant_descriptions: [tomato], fertilizer_amount: 60 });
  const session = await signIn(await startApp(), profile.mobile);
  const model = new PlantGameChannelModel({ name: 'plant_game', session });
  onTestFinished(() => model.stop());
  await model.channel.query();
  return { server, uid, model, game: model.gameState! };
}

describe('on the server', () => {
  test('each move is kept, and nothing that was read before takes one back', async () => {
    const { server, uid, model, game } = await openGarden();
    // Holds the answer to the next read, so that the sowing falls between its request and its
    // answer.
    const before = server.next('GET', RESULTS, { hold: true });
    const read = model.channel.query();
    // The second GET, after the one in openGarden, shows that the read is under way and has the
    // lock.
    await vi.waitFor(() => expect(server.requestsTo('GET', RESULTS)).toHaveLength(2));
    game.seed('tomato');
    const sown = model.saveClientSnapshot();
    // Can still be set up after the save was called, because that store waits for the lock which
    // the held read keeps.
    const slow = server.next('PUT', RESULTS, { hold: true });
    before.release();
    await read;
    // The released answer knows nothing of the sowing and is dropped, since a move is still
    // unsaved.
    expect(game.currentPlant).not.toBeNull();

    // The notice of a test is read while two moves are on their way.
    server.gardens.noteTest(uid);
    const noticed = model.channel.query();
    game.fertilize(10);
    const fed = model.saveClientSnapshot();
    slow.release();
    await Promise.all([sown, noticed, fed]);
    expect(game.currentPlant).toMatchObject({ fertilizer: 10, progress: 1 });
    // The notice of the test does arrive in the end, by a read after the last store.
    expect(game.tasks[0]!.availableAmount).toBe(20);
    expect(server.gardens.snapshotOf(uid)).toMatchObject({ fertilizer_amount: 50, current_plant: game.currentPlant!.state });
    const [{ query, body } = {}] = server.requestsTo('PUT', RESULTS);
    expect(query).toEqual({ is_delete_advice: 'false' });
    expect(body).toMatchObject({
      channel: 'plant_game',
      advise_time: expect.any(Number),
      content: { event_name: 'client_snapshot' },
    });
  });

  test('a move that cannot be stored stays until the next read', async () => {
    const { server, model, game } = await openGarden();
    // The failed store skips the query that would follow it, so the plant stays. The count of
    // unsaved moves still goes down, which lets the next read bring back the empty bed.
    server.next('PUT', RESULTS, { status: 400 });
    game.seed('tomato');
    await expect(model.saveClientSnapshot()).rejects.toThrow();
    expect(game.currentPlant).not.toBeNull();
    await model.channel.query();
    expect(game.currentPlant).toBeNull();
  });

  // Spoils one of the two reads in turn: the channel itself, or the results with the snapshot. In
  // the last row the only advice is null.
  test.each([
    ['the game', /plant_game$/, { objectsForTexts: true }],
    ['the stored garden', RESULTS, { objectsForTexts: true }],
    ['the stored garden', RESULTS, { status: 400 }],
    ['the game', /plant_game$/, { fields: { advices: { a: null } } }],
  ])('a damaged answer about %s costs nobody a plant', async (_, path, fault) => {
    const { server, model, game } = await openGarden();
    game.seed('tomato');
    await model.saveClientSnapshot();
    // Set only after the save, whose own query would otherwise use up the fault.
    server.next('GET', path, fault);
    await model.channel.query();
    expect(game.currentPlant).toMatchObject({ name: 'tomato' });
  });
});
