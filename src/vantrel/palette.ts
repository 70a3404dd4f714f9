/** The shades of each family, from the lightest to the darkest. */
const shades = [0, 5, 10, 20, 30, 40, 50, 60, 70, 80, 90, 100] as const;

/**
 * Each list has twelve colours in the order of `shades`, and position alone ties a colour to its
 * shade. Leaving one out would shift all the later ones and leave "100" without an entry.
 */
const families: Readonly<Record<string, string>> = {
  Gray: '#f6f6f6 #e7e8e9 #d9dadc #bbbec1 #9ea1a6 #81858b #646970 #52575c #414449 #2f3235 #1e1f21 #0c0d0d',
  Blue: '#f0f7fb #d9eaf6 #c1ddf0 #92c3e5 #64a9da #358fcf #0675c4 #0560a2 #044c7f #03375d #02233a #010e18',
  Purple:
    '#f9f4f9 #efe3f0 #e5d2e6 #d2b0d4 #bf8ec1 #ab6caf #984a9c #7d3d81 #623065 #48234a #2d162e #120913',
  Pink: '#fcf3f6 #f7e0e9 #f2cddb #e7a7c0 #dd81a5 #d35b89 #c9356e #a62c5b #822247 #5f1934 #3b1021 #18060d',
  Red: '#fdf3f3 #f9e0e0 #f5cdce #eda7a8 #e58283 #de5c5d #d63638 #b02c2e #8b2324 #65191a #3f1011 #1a0607',
  Orange:
    '#faf6f0 #f3e7d8 #ecd8c0 #ddbb90 #cf9d60 #c08030 #b26200 #935100 #734000 #542e00 #351d00 #150c00',
  Yellow:
    '#f9f6f0 #f0e9d8 #e7dbc0 #d4c090 #c2a560 #af8930 #9d6e00 #815b00 #664700 #4a3400 #320 #130d00',
  Green:
    '#f0f8f2 #d8eddd #c0e2c8 #90cc9e #60b674 #30a04a #008a20 #00721a #005915 #00410f #002909 #001104',
  Celadon:
    '#f0f8f6 #d8ede7 #c0e1d8 #90cbbb #60b49e #309e80 #008763 #006f52 #005740 #00402f #00281d #00100c',
  'Corvana Blue':
    '#f0f5f8 #d8e7ed #c0d8e1 #90bacb #609cb5 #307e9e #006088 #004f70 #003e58 #002d40 #001c28 #000c10',
  'Jotterly Blue':
    '#f3f6fc #e0e7f7 #ccd8f2 #a6bae9 #809cdf #597fd6 #3361cc #2a50a8 #213f84 #182e60 #0f1d3c #060c18',
  'Marketvine Purple':
    '#f7f5fa #ebe5f3 #dfd5ec #c7b4de #af94d0 #9774c1 #7f54b3 #694593 #523674 #3c2854 #261935 #0f0a15',
  'Vantrel Green':
    '#f0f8f1 #d8edda #c0e1c4 #90cb97 #60b46a #069e08 #008710 #006f0d #00570a #004008 #002805 #001002',
};

/** The shade that a family's name alone stands for. */
const getBase = (family: string) => (family === 'Vantrel Green' ? 40 : 50);

/**
 * Gives each family thirteen entries: its bare name and one for each shade. "Blue" looks up shade
 * 50 at index 6 and gets "#0675c4", the same as "Blue 50", while "Blue 30" is index 4, "#64a9da".
 * "Vantrel Green" takes shade 40 at index 5, "#069e08".
 */
const familyColors = Object.entries(families).flatMap(([family, list]) => {
  // Splits at each single space, so a doubled space would add an empty colour and move the rest by
  // one.
  const colors = list.split(' ');
  return [
    [family, colors[shades.indexOf(getBase(family))]],
    ...colors.map((color, index) => [`${family} ${shades[index]}`, color]),
  ];
});

/** The plug-in's colours by name, such as "Blue" or "Blue 30". */
export const palette: { readonly version: string; readonly colors: Record<string, string> } = {
  version: '2.5.0',
  colors: { White: '#fff', Black: '#000', ...Object.fromEntries(familyColors) },
};
