// What the Android project needs to know of this app, beyond the fields of app.json. It may have been told before.
const { mkdirSync, readFileSync, rmSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const {
  AndroidConfig,
  withAndroidManifest,
  withAppBuildGradle,
  withDangerousMod,
  withMainActivity,
} = require('expo/config-plugins');

module.exports = (config) =>
  [
    withVersionCode,
    withRootComponent,
    withDialler,
    withEachPermissionOnce,
    withPlainHttp,
    withExtractionRules,
    withOwnKey,
    withFreshScript,
    withLockedPdfs,
  ].reduce((made, add) => add(made), config);

/** Phones take an update only when its code is no lower: it grows with the version, and all builds of one version share it. */
const withVersionCode = (config) => {
  const [major, minor, patch] = config.version.split('.').map(Number);
  const versionCode = (major * 1000 + minor) * 1000 + patch;
  if (!Number.isInteger(versionCode)) throw new Error('The version in app.json must be three numbers, such as 2.3.1');
  return { ...config, android: { ...config.android, versionCode } };
};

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

/** The Bluetooth package asks for the place, too, but on older phones only. Google Play takes no app that asks in two ways. */
const withEachPermissionOnce = (config) =>
  withAndroidManifest(config, (project) => {
    const { manifest } = project.modResults;
    const isAsked = ({ $ }) => manifest['uses-permission'].some((asked) => asked.$['android:name'] === $['android:name']);
    manifest['uses-permission-sdk-23'] = manifest['uses-permission-sdk-23']?.filter((older) => !isAsked(older));
    return project;
  });

const withApplicationAttribute = (config, name, value) =>
  withAndroidManifest(config, (project) => {
    AndroidConfig.Manifest.getMainApplicationOrThrow(project.modResults).$[name] = value;
    return project;
  });

/** A toilet speaks plain HTTP to the phone beside it. */
const withPlainHttp = (config) => withApplicationAttribute(config, 'android:usesCleartextTraffic', 'true');

const everything = ['root', 'file', 'database', 'sharedpref', 'external'].map((name) => `<exclude domain="${name}" path="."/>`);
const extractionRules = `<data-extraction-rules>
  <cloud-backup>${everything.join('')}</cloud-backup>
  <device-transfer>${everything.join('')}</device-transfer>
</data-extraction-rules>
`;

/** Since Android 12, `allowBackup` no longer keeps a new phone from taking over what the old one holds. */
const withExtractionRules = (config) =>
  withDangerousMod(withApplicationAttribute(config, 'android:dataExtractionRules', '@xml/data_extraction_rules'), [
    'android',
    (project) => {
      const folder = join(project.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(join(folder, 'data_extraction_rules.xml'), extractionRules);
      return project;
    },
  ]);

const releaseKey = `
        release {
            def keystore = System.getenv('ANDROID_KEYSTORE')
            storeFile keystore ? rootDir.toPath().resolveSibling(keystore).toFile() : null
            storePassword System.getenv('ANDROID_KEYSTORE_PASSWORD')
            keyAlias System.getenv('ANDROID_KEY_ALIAS')
            keyPassword System.getenv('ANDROID_KEY_PASSWORD')
        }`;

const refusal = `
gradle.taskGraph.whenReady { graph ->
    def signs = graph.allTasks.any { it.name ==~ /(package|sign|bundle)Release.*/ }
    if (signs && !System.getenv('ANDROID_KEYSTORE')) {
        throw new GradleException('A release needs a key of its own: name its file in ANDROID_KEYSTORE, as the README says.')
    }
}
`;

/** Everybody knows the key that the project comes with. Who signs a release with it lets everybody replace the app. */
const withOwnKey = (config) =>
  withAppBuildGradle(config, (project) => {
    const gradle = project.modResults;
    if (gradle.contents.includes(refusal)) return project;
    const signed = /(buildTypes \{[\s\S]*?release \{[\s\S]*?signingConfig signingConfigs\.)debug/;
    if (!signed.test(gradle.contents)) throw new Error('The project signs no release');
    gradle.contents = gradle.contents.replace(/signingConfigs \{/, `$&${releaseKey}`).replace(signed, '$1release') + refusal;
    return project;
  });

const freshScript = `
tasks.matching { it.name ==~ /createBundle.*JsAndAssets/ }.configureEach { outputs.upToDateWhen { false } }
`;

/** Gradle looks at neither the settings nor any folder named "android", and would pack the script of the build before. */
const withFreshScript = (config) =>
  withAppBuildGradle(config, (project) => {
    const gradle = project.modResults;
    if (!gradle.contents.includes(freshScript)) gradle.contents += freshScript;
    return project;
  });

const PDF_VIEWER =
  'react-native-pdf-renderer/android/src/main/java/com/github/douglasjunior/reactNativePdfRenderer/PdfRendererViewManagerImpl.java';

/** It reports a damaged file, but one that wants a password would close the app. */
const withLockedPdfs = (config) =>
  withDangerousMod(config, [
    'android',
    (project) => {
      const file = join(project.modRequest.projectRoot, 'node_modules', PDF_VIEWER);
      const source = readFileSync(file, 'utf8');
      const mended = source.replace('catch (IOException e)', 'catch (IOException | SecurityException e)');
      if (!mended.includes('SecurityException')) throw new Error('The PDF viewer no longer says where it catches errors');
      // Worktrees can share their packages by hard links.
      rmSync(file);
      writeFileSync(file, mended);
      return project;
    },
  ]);
