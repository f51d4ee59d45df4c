import { expect, test } from 'vitest';

import { ExperimentsSettings, ThemeSettings } from '.';
import { Preferences } from '../storage';

test('settings have defaults, keep what is set and leave others alone', async () => {
  const preferences = await Preferences.createAppPreferences({ clear: true });
  const { clientPreferences } = preferences;
  await clientPreferences.save('experiments', { enableNewTabs: true, enableExperiments: null });
  const theme = new ThemeSettings(preferences);
  const experiments = new ExperimentsSettings(preferences);
  expect([theme.bigText, theme.accuratePush, experiments.enableExperiments, experiments.getValue('enableNewTabs')]).toEqual([
    false,
    true,
    false,
    true,
  ]);

  theme.bigText = true;
  await theme.setValue('unknown', 1);
  expect(theme.getValue('unknown')).toBeUndefined();
  expect(clientPreferences.get('theme')).toEqual({ bigText: true });
  expect(clientPreferences.get('experiments')).toEqual({ enableNewTabs: true, enableExperiments: null });
});
