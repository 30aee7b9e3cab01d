// Flags of countries and languages, drawn at three times their size in the application.

import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';

import { load, write } from './files.mjs';
import { languages } from './languages.mjs';

const width = 24;
const scale = 3;

const countryOfLanguage = {
    en: 'gb', 'en-us': 'us', ca: 'es-ct', 'pt-br': 'br', sv: 'se', da: 'dk', cs: 'cz', ja: 'jp', zh: 'cn', el: 'gr',
    ar: 'arab', ko: 'kr', he: 'il', ms: 'my', 'zh-tw': 'hk', et: 'ee', sl: 'si', sr: 'rs', tl: 'ph', uk: 'ua', vi: 'vn',
};

const folder = join(dirname(load.resolve('flag-icons/package.json')), 'flags/4x3');

function draw(flag)
{
    const drawing = new Resvg(readFileSync(join(folder, `${flag}.svg`), 'utf8'), { fitTo: { mode: 'width', value: width * scale } });
    return drawing.render().asPng();
}

for (const { cca2 } of load('world-countries'))
    write(`flags/country-${cca2.toLowerCase()}@${scale}x.png`, draw(cca2.toLowerCase()));
for (const language of languages)
    write(`flags/lang_${language}@${scale}x.png`, draw(countryOfLanguage[language] ?? language));
