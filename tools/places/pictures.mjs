// Flags of countries and languages and the signs of facilities, at three times their size in the application.

import { readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';

import { Resvg } from '@resvg/resvg-js';

import { outline } from './drawings.mjs';
import { facts, load, write } from './files.mjs';
import { languages } from './languages.mjs';

const scale = 3;
const flagWidth = 24;
const signWidth = 16;
const navy = '#003580';

const countryOfLanguage = {
    en: 'gb', 'en-us': 'us', ca: 'es-ct', 'pt-br': 'br', sv: 'se', da: 'dk', cs: 'cz', ja: 'jp', zh: 'cn', el: 'gr',
    ar: 'arab', ko: 'kr', he: 'il', ms: 'my', 'zh-tw': 'tw', et: 'ee', sl: 'si', sr: 'rs', tl: 'ph', uk: 'ua', vi: 'vn',
};

const folder = join(dirname(load.resolve('flag-icons/package.json')), 'flags/4x3');

function writePicture(name, drawing, width)
{
    const picture = new Resvg(drawing, { fitTo: { mode: 'width', value: width * scale } }).render();
    write(`${name}@${scale}x.png`, picture.asPng());
}

const writeFlag = (name, flag) =>
    writePicture(`flags/${name}`, readFileSync(join(folder, `${flag}.svg`), 'utf8'), flagWidth);

function writeSign(name, icon)
{
    const drawing = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24">
        <path fill="${navy}" d="${outline(icon)}"/></svg>`;
    writePicture(`facilities/${name}`, drawing, signWidth);
}

for (const { cca2 } of load('world-countries'))
    writeFlag(`country-${cca2.toLowerCase()}`, cca2.toLowerCase());
for (const language of languages)
    writeFlag(`lang_${language}`, countryOfLanguage[language] ?? language);

writeSign('fac000', 'check');
for (const { id, icon } of facts('facilities'))
    writeSign(`fac${id}`, icon);
