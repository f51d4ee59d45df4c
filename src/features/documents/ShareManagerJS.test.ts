/*
 * Checks how ShareManagerJS gathers destinations from its providers, and how file names and
 * extensions are cut from a path. The first test builds up one manager step by step, so the order
 * of its calls matters.
 */
import { expect, test } from 'vitest';

import { fileExt, fileName, ShareManagerJS } from './ShareManagerJS';

test('a shared file can go wherever a feature takes it, for this account and this type', () => {
  const manager = new ShareManagerJS();
  const titles = () => manager.getShareDestinations('1', 'pdf').map(({ title }) => title);
  expect(titles()).toEqual([]);

  manager.registerShare('pdf', '1', 'first', () => [{ title: '张医生' }]);
  // A provider that throws costs only its own entries; those registered after it are still asked.
  manager.registerShare('pdf', '1', 'broken', () => {
    throw new Error('No chats');
  });
  const unregister = manager.registerShare('pdf', '1', 'last', () => [{ title: '李医生' }, { title: '王医生' }]);
  manager.registerShare('pdf', '1', 'nothing');
  manager.registerShare('pdf', '12', 'first', () => [{ title: 'of another account' }]);
  manager.registerShare('png', '1', 'first', () => [{ title: 'of another type' }]);
  expect(titles()).toEqual(['张医生', '李医生', '王医生']);

  // The same key replaces the provider but keeps its place in the Map, so the new title still
  // comes first.
  manager.registerShare('pdf', '1', 'first', () => [{ title: '赵医生' }]);
  expect(titles()).toEqual(['赵医生', '李医生', '王医生']);
  unregister();
  expect(titles()).toEqual(['赵医生']);
});

test('a dot in the name of a directory says nothing about the file', () => {
  const parts = (path: string) => [fileName(path), fileExt(path)];
  expect(parts('/data/docs/blood.test.pdf')).toEqual(['blood.test.pdf', 'pdf']);
  // The directory is cut off before the split at dots; otherwise the extension would come out as
  // 'old/readme'.
  expect(parts('/data/dir.old/readme')).toEqual(['readme', 'readme']);
  expect(parts('readme')).toEqual(['readme', 'readme']);
});
