/*
 * Opens links to a clinic chat with clinic ids of several kinds, and checks that the person gets a
 * notice while the server is asked for nothing about the clinic.
 */
import { expect, test } from './fixtures';

test('a clinic that does not serve the account cannot be reached, and is not asked for anything', async ({
  app,
  page,
  server,
}) => {
  const person = server.addPerson();
  await app.openSignedIn(person);
  // A plain name, an object that throws when turned into a string because its toString is no
  // function, and no id.
  const visits = [{ clinicId: 'jovu_main' }, { clinicId: { toString: 5 } }, {}];
  for (const params of visits) {
    await app.openLink('Conversation', params);
    await expect(page.getByRole('heading', { name: '咨询专家' })).toBeVisible();
    await expect(page.getByText('暂时还不能在这里联系这家诊所')).toBeVisible();
    await app.goBack();
  }
  const asked = () => server.requests.filter(({ path }) => /ask_doctor|consultations|health_services/.test(path));
  await expect.poll(() => asked().map(({ path }) => path.split('/').slice(-2))).toEqual([[person.uid, 'consultations']]);
  expect(server.sockets.at(/ask_doctor/)).toEqual([]);
});
