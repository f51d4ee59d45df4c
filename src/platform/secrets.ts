/** Short secrets by name, never kept in the clear. */
export interface Secrets {
  keep(name: string, secret: string): Promise<void>;
  read(name: string): Promise<string | null>;
  forget(name: string): Promise<void>;
}
