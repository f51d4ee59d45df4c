/**
 * What two lazily loaded screens share, Expo moves into a file that every start loads, so that each new screen slows all
 * starts. With this around its serializer each of them brings copies of its own of whatever the first load lacks. Copies
 * keep the module's id: the app runs the first one that arrives, and stays with it.
 * Later Expo versions split by themselves. Then this file can go.
 */
exports.splitScreens = (serialize) => (entry, preModules, graph, options) => {
  if (!options.serializerOptions?.splitChunks) return serialize(entry, preModules, graph, options);
  const dependencies = new ModulesWithCopies(graph.dependencies, entry);
  const createModuleId = (path, ...context) => options.createModuleId(path.split(COPY)[0], ...context);
  return serialize(entry, preModules, { ...graph, dependencies }, { ...options, createModuleId });
};

const COPY = '?copy for ';

/** Expo tells modules apart by their objects and paths. It lists only the originals, and finds copies by their path. */
class ModulesWithCopies extends Map {
  copies = new Map();

  constructor(modules, entry) {
    super(modules);
    const firstLoad = comingWith(entry, modules);
    const lazy = [...modules.values()].flatMap((module) => dependenciesOf(module).filter(isLazy));
    for (const { absolutePath } of lazy) if (!firstLoad.has(absolutePath)) this.addCopiesFor(absolutePath, modules, firstLoad);
  }

  get(path) {
    return super.get(path) ?? this.copies.get(path);
  }

  addCopiesFor(screen, modules, firstLoad) {
    const own = comingWith(screen, modules, firstLoad);
    own.delete(screen);
    const pathOf = (path) => (own.has(path) ? path + COPY + screen : path);
    const withOwn = (module) => ({
      ...module,
      path: pathOf(module.path),
      dependencies: new Map(
        Array.from(module.dependencies, ([key, dependency]) => [
          key,
          isLazy(dependency) ? dependency : { ...dependency, absolutePath: pathOf(dependency.absolutePath) },
        ]),
      ),
    });
    for (const path of own) this.copies.set(pathOf(path), withOwn(modules.get(path)));
    this.set(screen, withOwn(modules.get(screen)));
  }
}

/** A module, and all that has to be there before it can run. */
function comingWith(path, modules, present = new Set()) {
  const found = new Set([path]);
  // The set grows while it is read.
  for (const next of found) {
    for (const dependency of dependenciesOf(modules.get(next))) {
      if (!isLazy(dependency) && !present.has(dependency.absolutePath)) found.add(dependency.absolutePath);
    }
  }
  return found;
}

const dependenciesOf = (module) => [...module.dependencies.values()].filter(({ absolutePath }) => absolutePath);

const isLazy = (dependency) => Boolean(dependency.data.data.asyncType);
