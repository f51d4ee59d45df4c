import type { AppSpace } from '../app/AppSpace';
import type { UserSpace } from '../app/UserSpace';

/** A unit of one feature. It is told of the points in the app's life that it has a function for. */
export interface FeatureBundle {
  onAppCreate?(appSpace: AppSpace): void;
  onAppStart?(appSpace: AppSpace): void;
  onAppStop?(): void;
  onAppDestroy?(): void;
  onUserSpaceCreate?(userSpace: UserSpace): void;
  onUserSpaceStart?(userSpace: UserSpace): void;
  onUserSpaceDidForeground?(userSpace: UserSpace, navigator: unknown): void;
  onUserSpaceWillBackground?(userSpace: UserSpace): void;
  onUserSpaceStop?(userSpace: UserSpace): void;
  onUserSpaceDestroy?(userSpace: UserSpace): void;
}

type HookName = keyof FeatureBundle;

const HOOK_NAMES: readonly string[] = [
  'onAppCreate',
  'onAppStart',
  'onAppStop',
  'onAppDestroy',
  'onUserSpaceCreate',
  'onUserSpaceStart',
  'onUserSpaceDidForeground',
  'onUserSpaceWillBackground',
  'onUserSpaceStop',
  'onUserSpaceDestroy',
] satisfies HookName[];

export class Hooks {
  private bundles: readonly FeatureBundle[] | null = null;

  /** A function brings the bundles with the first account. */
  constructor(private readonly source: readonly FeatureBundle[] | (() => Promise<readonly FeatureBundle[]>) = []) {
    if (typeof source !== 'function') this.bundles = source;
  }

  /** Called before an account shows. Bundles that come to a running app are told of its start then. */
  async load(appSpace?: AppSpace) {
    if (this.bundles || typeof this.source !== 'function') return;
    this.bundles = await this.source();
    if (!appSpace) return;
    this.callHooks('onAppCreate', appSpace);
    this.callHooks('onAppStart', appSpace);
  }

  /** Calls the hook of every bundle that has it. One that fails is logged, and the others still run. */
  callHooks<Name extends HookName>(name: Name, ...args: Parameters<NonNullable<FeatureBundle[Name]>>) {
    if (!HOOK_NAMES.includes(name)) {
      console.error(`'${name}' is not a valid hook name`);
      return;
    }
    for (const bundle of this.bundles ?? []) {
      try {
        this._callBundleHook(bundle, name, args);
      } catch (error) {
        console.error(`Call bundle hook failed, ${(bundle as { name?: string }).name ?? '<>'}.${name}`, error);
      }
    }
  }

  _callBundleHook(bundle: FeatureBundle, name: HookName, args: readonly unknown[]): unknown {
    const hook: unknown = bundle[name];
    if (hook === undefined || hook === null) return undefined;
    if (typeof hook !== 'function') throw new Error(`'Hook '${name}' must be a function'`);
    return hook.apply(bundle, args);
  }
}
