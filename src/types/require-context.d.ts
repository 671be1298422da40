interface RequireContext {
  (path: string): unknown;
  keys(): string[];
}

declare namespace NodeJS {
  interface Require {
    /** The bundler's way to load all modules of a folder. */
    context(folder: string, recursive: boolean, pattern: RegExp): RequireContext;
  }
}
