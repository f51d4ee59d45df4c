export interface Voice {
  id: string;
  language: string;
}

export interface Speech {
  voices(): Promise<Voice[]>;
  setDefaultLanguage(language: string): void;
}
