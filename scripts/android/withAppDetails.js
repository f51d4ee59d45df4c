// What the Android project needs to know of this app, beyond the fields of app.json.
const { withAndroidManifest, withMainActivity } = require('expo/config-plugins');

module.exports = (config) => withDialler(withRootComponent(config));

/** The system starts the component that the script registers. */
const withRootComponent = (config) =>
  withMainActivity(config, (project) => {
    const { appInfo } = require('tsx/cjs/api').require('../../src/ground/appInfo.ts', __filename);
    const started = /(getMainComponentName\(\): String = )"\w+"/;
    const activity = project.modResults;
    if (!started.test(activity.contents)) throw new Error('MainActivity names no component to start');
    activity.contents = activity.contents.replace(started, `$1"${appInfo.name}"`);
    return project;
  });

/** Android tells only those who ask for it here whether the phone can call. */
const withDialler = (config) =>
  withAndroidManifest(config, (project) => {
    const [queries] = (project.modResults.manifest.queries ??= [{}]);
    const asked = (queries.intent ??= []);
    const isAsked = asked.some(({ data }) => data?.some(({ $ }) => $['android:scheme'] === 'tel'));
    const view = { $: { 'android:name': 'android.intent.action.VIEW' } };
    if (!isAsked) asked.push({ action: [view], data: [{ $: { 'android:scheme': 'tel' } }] });
    return project;
  });
