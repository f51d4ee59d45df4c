/** How a text role looks. A field that is absent is not applied. */
export interface FontStyle {
  fontWeight?: '400' | '500' | '600';
  fontSize: number;
  lineHeight?: number;
  height?: number;
  padding?: number;
  fontFamily?: string;
}

const text = (fontWeight: FontStyle['fontWeight'], fontSize: number, lineHeight: number): FontStyle => ({
  fontWeight,
  fontSize,
  lineHeight,
});

const number = (fontSize: number, height: number): FontStyle => ({
  fontFamily: 'DIN Pro',
  fontSize,
  lineHeight: fontSize,
  height,
});

const numberInput = (fontSize: number): FontStyle => ({ fontFamily: 'DIN Pro', fontSize, height: fontSize, padding: 0 });

export const fontsNormal = {
  headline: text('600', 22, 32),
  title1: text('500', 22, 32),
  title2: text('500', 18, 26),
  title3: text('500', 16, 24),
  title4: text('500', 14, 20),
  head: text('400', 20, 28),
  body: text('400', 16, 24),
  body2: text('400', 16, 28),
  body3: text('400', 14, 24),
  footnote: text('400', 14, 20),
  caption: text('400', 12, 16),
  label: text('400', 10, 16),

  largeData: number(72, 72),
  bigerData: number(60, 60),
  bigData: number(40, 36),
  bigDataInput: numberInput(40),
  data: number(28, 26),
  dataInput: numberInput(28),
  dataSmall: number(24, 26),
  dataUnit: number(12, 13),

  headlineV2: text('600', 24, 32),
  title1V2: text('500', 20, 28),
  title2V2: text('500', 18, 26),
  title3V2: text('500', 16, 24),
  title4V2: text('500', 14, 20),
  headV2: text('400', 16, 28),
  bodyV2: text('400', 14, 20),
  footnote1V2: text('400', 12, 16),
  footnote2V2: text('500', 12, 16),
  captionV2: text('400', 10, 14),
  bigDataV2: text('500', 20, 24),
};

export type FontStyleName = keyof typeof fontsNormal;
export type Fonts = Record<FontStyleName, FontStyle>;

/** The big-text setting enlarges the V2 styles; screens that use the others have no room for larger ones. */
export const fontsBig: Fonts = {
  ...fontsNormal,
  headlineV2: text('600', 30, 38),
  title1V2: text('500', 26, 34),
  title2V2: text('500', 24, 32),
  title3V2: text('500', 22, 30),
  title4V2: text('500', 20, 28),
  headV2: text('400', 22, 40),
  bodyV2: text('400', 20, 28),
  footnote1V2: text('400', 18, 26),
  footnote2V2: text('500', 18, 26),
  captionV2: text('400', 16, 24),
  bigDataV2: text('500', 32, 38),
};

export const fontsHuge = fontsBig;
