/**
 * What two lazily loaded screens share, Expo moves into a file that every start loads: each new screen would slow all
 * starts. With this around Expo's serializer, every lazily loaded file brings copies of its own of what the first load
 * lacks. A copy keeps the module's id, so the app runs the first one that arrives, and stays with it.
 *
 * Later Expo versions split by themselves. Then this file can go.
 */
exports.splitScreens = (serialize) => (entry, preModules, graph, options) => {
  if (!options.serializerOptions?.splitChunks) return serialize(entry, preModules, graph, options);
  const dependencies = new ModulesWithCopies(graph.dependencies, entry);
  const createModuleId = (path, ...context) => options.createModuleId(path.split(COPY)[0], ...context);
  return serialize(entry, preModules, { ...graph, dependencies }, { ...options, createModuleId });
};

const COPY = '?copy=';

/** Expo tells modules apart by object and path. Going through all of them it meets the originals; copies answer to their path. */
class ModulesWithCopies extends Map {
  copies = new Map();

  constructor(modules, entry) {
    super(modules);
    const firstLoad = comingWith(entry, modules);
    const lazy = [...modules.values()].flatMap((module) => dependenciesOf(module).filter(isLazy));
    const files = new Set(lazy.map(({ absolutePath }) => absolutePath));
    [...files].forEach((file, index) => firstLoad.has(file) || this.addCopies(file, modules, firstLoad, COPY + index));
  }

  get(path) {
    return super.get(path) ?? this.copies.get(path);
  }

  addCopies(file, modules, firstLoad, mark) {
    const copied = comingWith(file, modules, firstLoad);
    copied.delete(file);
    const pathOf = (path) => (copied.has(path) ? path + mark : path);
    const copy = (path) => {
      const module = modules.get(path);
      const dependencies = Array.from(module.dependencies, ([key, dependency]) => [
        key,
        isLazy(dependency) ? dependency : { ...dependency, absolutePath: pathOf(dependency.absolutePath) },
      ]);
      return { ...module, path: pathOf(path), dependencies: new Map(dependencies) };
    };
    this.set(file, copy(file));
    for (const path of copied) this.copies.set(pathOf(path), copy(path));
  }
}

/** The module, and all that must be there before it can run. */
function comingWith(start, modules, present = new Set()) {
  const found = new Set([start]);
  // The set grows while it is read.
  for (const path of found) {
    for (const dependency of dependenciesOf(modules.get(path))) {
      if (!isLazy(dependency) && !present.has(dependency.absolutePath)) found.add(dependency.absolutePath);
    }
  }
  return found;
}

const dependenciesOf = (module) => [...module.dependencies.values()].filter(({ absolutePath }) => absolutePath);

const isLazy = (dependency) => Boolean(dependency.data.data.asyncType);
