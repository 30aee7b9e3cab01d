// The icon fonts: each table in icons/ becomes the font of its name. An icon is drawn for its code point and for its
// names written as text.

import { readdirSync } from 'node:fs';

import svgpath from 'svgpath';
import svg2ttf from 'svg2ttf';

import { outline } from './drawings.mjs';
import { table, write } from './files.mjs';

const grid = 24;
const unit = 50;
const em = grid * unit;
// Half the height of a capital letter stands above the middle of the icon when both share a line.
const ascent = 0.86 * em;
const digitWidth = 8.2;

// Widths of the spaces that callers put between icons, in ems.
const blanks = {
    ' ': 0.25, '\u00a0': 0.25, '\u2006': 1 / 6, '\u2009': 0.2, '\u3000': 1, '\u2060': 0, '\u200e': 0, '\u200f': 0,
};

// Convert arcs to curves first, because flipping the y axis would invert their sweep.
const placed = (path, scale, x, y) => svgpath(path).abs().unarc().translate(-grid / 2, -grid / 2).scale(scale)
    .translate(grid / 2 + x, grid / 2 + y).toString();

// A count: a small multiplication sign before the number.
function count(number)
{
    const digits = [...number].map((digit, index) =>
        placed(outline(`numeric-${digit}`), 1.25, 9 + index * digitWidth, 0));
    return placed(outline('close'), 0.42, 0, 2) + digits.join('');
}

// Layers such as "bed plus@0.4,8,-7": a name, its scale and where its middle moves to.
function draw(layers)
{
    return layers.split(' ').map(layer => {
        if (layer.startsWith('count:'))
            return count(layer.slice('count:'.length));
        const [name, scale = '1', x = '0', y = '0'] = layer.split(/[@,]/);
        return placed(outline(name), Number(scale), Number(x), Number(y));
    }).join('');
}

const onCurve = (t, a, b, c, d) =>
    (1 - t) ** 3 * a + 3 * t * (1 - t) ** 2 * b + 3 * t * t * (1 - t) * c + t ** 3 * d;

function horizontalExtent(path)
{
    const places = [];
    svgpath(path).unshort().iterate(([command, ...numbers], index, x) => {
        // Approximates a curve's bounds by sampling points.
        if (command === 'C')
            places.push(...[0, 0.25, 0.5, 0.75, 1].map(t => onCurve(t, x, numbers[0], numbers[2], numbers[4])));
        else if (command !== 'V' && command !== 'Z')
            places.push(numbers[0]);
    });
    return [Math.min(...places), Math.max(...places)];
}

// "tight" leaves out the empty sides of the grid, for icons that stand in a row of text; a number is a width.
function fitted(path, fit)
{
    if (fit !== 'tight')
        return { path, width: Number(fit) || grid };
    const [left, right] = horizontalExtent(path);
    const side = 0.8;
    return { path: svgpath(path).translate(side - left, 0).toString(), width: right - left + 2 * side };
}

const escaped = text => [...text].map(character => `&#x${character.codePointAt(0).toString(16)};`).join('');

function glyph(texts, { path, width })
{
    const d = path && svgpath(path).scale(unit, -unit).translate(0, ascent).round(1).toString();
    return texts.map(text =>
        `<glyph unicode="${escaped(text)}" horiz-adv-x="${Math.round(width * unit)}" d="${d}"/>`).join('\n');
}

function makeFont(face)
{
    const glyphs = Object.entries(blanks).map(([blank, width]) => glyph([blank], { path: '', width: width * grid }));
    for (const { code, names, drawing, fit } of table(`icons/${face}.tsv`)) {
        const written = names.split(' ').filter(Boolean).flatMap(
            name => name.startsWith('luicon-') ? [name] : [name, `ricon-${name}`]);
        const texts = new Set([String.fromCodePoint(parseInt(code, 16)), ...written]);
        glyphs.push(glyph([...texts], fitted(draw(drawing), fit)));
    }
    const font = `<svg xmlns="http://www.w3.org/2000/svg"><defs><font id="${face}" horiz-adv-x="${em}">
<font-face font-family="${face}" units-per-em="${em}" ascent="${ascent}" descent="${ascent - em}"/>
<missing-glyph horiz-adv-x="0"/>
${glyphs.join('\n')}
</font></defs></svg>`;
    write(`fonts/${face}.ttf`, Buffer.from(svg2ttf(font, { ts: 0, version: '1.0' }).buffer));
}

readdirSync(new URL('icons/', import.meta.url)).forEach(file => makeFont(file.replace('.tsv', '')));
