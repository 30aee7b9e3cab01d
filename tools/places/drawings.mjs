// The outlines of icons on a grid of 24 by 24 units, y downwards: those of the icon set, and our own.

import { readFileSync } from 'node:fs';

import { load } from './files.mjs';

// Solid shapes run clockwise and holes the other way round, so that shapes may overlap.

const point = (x, y) => `${+x.toFixed(3)} ${+y.toFixed(3)}`;
const polar = (x, y, radius, degrees) =>
    [x + radius * Math.cos(degrees * Math.PI / 180), y + radius * Math.sin(degrees * Math.PI / 180)];

function disc(x, y, radius)
{
    const half = `${radius} ${radius} 0 0 1`;
    return `M${point(x - radius, y)}A${half} ${point(x + radius, y)}A${half} ${point(x - radius, y)}Z`;
}

function discHole(x, y, radius)
{
    const half = `${radius} ${radius} 0 0 0`;
    return `M${point(x - radius, y)}A${half} ${point(x + radius, y)}A${half} ${point(x - radius, y)}Z`;
}

const polygon = (...points) => `M${points.map(([x, y]) => point(x, y)).join('L')}Z`;
const box = (x, y, width, height) =>
    polygon([x, y], [x + width, y], [x + width, y + height], [x, y + height]);
const boxHole = (x, y, width, height) =>
    polygon([x, y], [x, y + height], [x + width, y + height], [x + width, y]);

function archHole(x, y, width, height)
{
    const half = width / 2;
    return `M${point(x, y + height)}H${x + width}V${y + half}A${half} ${half} 0 0 0 ${point(x, y + half)}Z`;
}

function stroke(x1, y1, x2, y2, width)
{
    const half = width / 2;
    const length = Math.hypot(x2 - x1, y2 - y1);
    const [x, y] = [(y2 - y1) / length * half, (x1 - x2) / length * half];
    const cap = `A${half} ${half} 0 0 1 `;
    return `M${point(x1 + x, y1 + y)}L${point(x2 + x, y2 + y)}${cap}${point(x2 - x, y2 - y)}`
        + `L${point(x1 - x, y1 - y)}${cap}${point(x1 + x, y1 + y)}Z`;
}

function arc(x, y, radius, from, to, width)
{
    const half = width / 2;
    const large = to - from > 180 ? 1 : 0;
    const at = (distance, degrees) => point(...polar(x, y, distance, degrees));
    return `M${at(radius + half, from)}A${radius + half} ${radius + half} 0 ${large} 1 ${at(radius + half, to)}`
        + `A${half} ${half} 0 0 1 ${at(radius - half, to)}`
        + `A${radius - half} ${radius - half} 0 ${large} 0 ${at(radius - half, from)}`
        + `A${half} ${half} 0 0 1 ${at(radius + half, from)}Z`;
}

const ring = (x, y, radius, width) => disc(x, y, radius + width / 2) + discHole(x, y, radius - width / 2);

// A bed from above: mattress, pillows and the fold of the blanket.
function bed(x, width, pillows)
{
    const pillow = (width - 2 - 1.8 * (pillows - 1)) / pillows;
    const places = Array.from({ length: pillows }, (none, index) => x + 1 + index * (pillow + 1.8));
    const round = 1.8;
    const corner = `A${round} ${round} 0 0 1 `;
    return `M${point(x + round, 3)}H${x + width - round}${corner}${point(x + width, 3 + round)}V${21 - round}`
        + `${corner}${point(x + width - round, 21)}H${x + round}${corner}${point(x, 21 - round)}V${3 + round}`
        + `${corner}${point(x + round, 3)}Z`
        + places.map(place => boxHole(place, 4.8, pillow, 3.4)).join('')
        + boxHole(x, 10, width, 1.1);
}

const pen = 2.5;
const top = 7.6;
const middle = 12;
const bottom = 16.4;
const bow = (bottom - top) / 2;

// Each letter gives its outline at x and its width without the space after it.
const letters = {
    a: x => [ring(x + bow, middle, bow, pen) + stroke(x + 2 * bow, top, x + 2 * bow, bottom, pen), 2 * bow],
    e: x => [arc(x + bow, middle, bow, 50, 360, pen) + stroke(x, middle, x + 2 * bow, middle, pen), 2 * bow],
    l: x => [stroke(x, 3.4, x, bottom, pen), 0],
    m: x => [stroke(x, top, x, bottom, pen) + arc(x + 3.1, top + 3.1, 3.1, 180, 360, pen)
        + stroke(x + 6.2, top + 3.1, x + 6.2, bottom, pen) + arc(x + 9.3, top + 3.1, 3.1, 180, 360, pen)
        + stroke(x + 12.4, top + 3.1, x + 12.4, bottom, pen), 12.4],
    n: x => [stroke(x, top, x, bottom, pen) + arc(x + 3.8, top + 3.8, 3.8, 180, 360, pen)
        + stroke(x + 7.6, top + 3.8, x + 7.6, bottom, pen), 7.6],
    o: x => [ring(x + bow, middle, bow, pen), 2 * bow],
    r: x => [stroke(x, top, x, bottom, pen) + arc(x + bow, middle, bow, 180, 285, pen), 5.2],
    s: x => [stroke(x + 2.2, top, x + 5.6, top, pen) + arc(x + 2.2, top + 2.2, 2.2, 90, 270, pen)
        + stroke(x + 2.2, middle, x + 4, middle, pen) + arc(x + 4, middle + 2.2, 2.2, 270, 450, pen)
        + stroke(x + 0.6, bottom, x + 4, bottom, pen), 6.2],
    u: x => [stroke(x, top, x, bottom - 3.8, pen) + arc(x + 3.8, bottom - 3.8, 3.8, 0, 180, pen)
        + stroke(x + 7.6, top, x + 7.6, bottom, pen), 7.6],
    v: x => [stroke(x, top, x + 4, bottom, pen) + stroke(x + 4, bottom, x + 8, top, pen), 8],
};

function word(text)
{
    let outline = '';
    let x = pen / 2;
    for (const letter of text) {
        const [shape, width] = letters[letter](x);
        outline += shape;
        x += width + (letter === 'r' || letter === 's' || letter === 'v' ? 3.9 : 4.9);
    }
    return outline;
}

const wholeSquare = 'M4.5 0H19.5A4.5 4.5 0 0 1 24 4.5V19.5A4.5 4.5 0 0 1 19.5 24'
    + 'H4.5A4.5 4.5 0 0 1 0 19.5V4.5A4.5 4.5 0 0 1 4.5 0Z';
const cutSquare = 'M4.5 0H14L24 10V19.5A4.5 4.5 0 0 1 19.5 24H4.5A4.5 4.5 0 0 1 0 19.5V4.5A4.5 4.5 0 0 1 4.5 0Z';
const spire = (x, peak) =>
    polygon([x, peak], [x + 1, peak + 5], [x + 1.6, 21], [x - 1.6, 21], [x - 1, peak + 5]);
const socket = 'M5 2H19A3 3 0 0 1 22 5V19A3 3 0 0 1 19 22H5A3 3 0 0 1 2 19V5A3 3 0 0 1 5 2Z';

const drawings = {
    'logo-name': word('resvana'),
    'logo-dot': disc(3, 15.2, 2.4),
    'loyalty-name': word('lumaro'),
    'loyalty-square': wholeSquare,
    'loyalty-cut': cutSquare,
    'loyalty-fold': 'M14 0L24 10H17A3 3 0 0 1 14 7Z',
    'loyalty-dot': disc(10.6, 13.8, 4.3),
    'loyalty-mark': cutSquare + discHole(10.6, 13.8, 4.3),
    'one-bed': bed(7, 10, 1),
    'wide-bed': bed(3, 18, 2),
    'two-beds': bed(2, 9, 1) + bed(13, 9, 1),
    'pill-line': box(1, 0, 1, 24),
    'round': disc(12, 12, 12),
    'round-line': ring(12, 12, 11.5, 1),
    'socket-d': socket + discHole(12, 7.5, 2) + discHole(7.5, 15, 1.6) + discHole(16.5, 15, 1.6),
    'socket-h': socket + discHole(8, 8.5, 1.6) + discHole(16, 8.5, 1.6) + discHole(12, 15.5, 1.6),
    'socket-k': socket + discHole(8, 9.5, 1.6) + discHole(16, 9.5, 1.6) + 'M9 14A3 3 0 0 0 15 14Z',
    'clock-tower': polygon([12, 1], [13.4, 5.5], [14.8, 8.2], [9.2, 8.2], [10.6, 5.5]) + box(9.4, 8.8, 5.2, 13.2)
        + discHole(12, 11.8, 1.7) + boxHole(11.4, 15.5, 1.2, 4.5) + box(2, 15, 6.6, 7) + box(15.4, 15, 6.6, 7)
        + boxHole(4.4, 17, 1.6, 3) + boxHole(18, 17, 1.6, 3),
    'skyscrapers': box(11.6, 1, 0.8, 4) + box(10.3, 4.6, 3.4, 4) + box(9, 8, 6, 14) + box(3, 12, 5, 10)
        + box(16, 10, 5, 12) + boxHole(10.6, 10, 0.9, 10) + boxHole(12.6, 10, 0.9, 10) + boxHole(4.6, 14, 1.8, 6)
        + boxHole(17.6, 12, 1.8, 8),
    'canal-houses': polygon([5, 4], [6.2, 4], [6.2, 6], [7.2, 6], [7.2, 8], [8.2, 8], [8.2, 22], [2, 22], [2, 8],
                            [3, 8], [3, 6], [4, 6], [4, 4])
        + polygon([12, 2.5], [15.1, 8], [15.1, 22], [8.9, 22], [8.9, 8])
        + 'M15.8 22V9A3.1 3.1 0 0 1 22 9V22Z'
        + [4.3, 11.2, 18.1].map(
            x => boxHole(x, 9.5, 1.6, 2.2) + boxHole(x, 13.4, 1.6, 2.2) + boxHole(x, 18, 1.6, 4)).join(''),
    'television-tower': polygon([12, 0.5], [12.6, 6], [11.4, 6]) + disc(12, 8.6, 3.1)
        + polygon([12.8, 11], [14, 22], [10, 22], [11.2, 11]) + box(3, 17.5, 5.8, 4.5) + box(15.2, 15.5, 5.8, 6.5),
    'basilica': spire(5, 6.5) + spire(9.7, 2) + spire(14.3, 2) + spire(19, 6.5) + box(3.4, 16, 17.2, 6)
        + archHole(10.6, 17.5, 2.8, 4.5),
    'gondola-boat': 'M1.5 12.5C4 16.5 8 17 12 17S19.5 15.5 20.8 9.5L22.8 9.5C22.6 17 18 20.5 12 20.5S3 18.5 1.5 12.5Z'
        + disc(9, 4.4, 1.9) + 'M7.6 7.2H10.4L11 16.4H7Z' + stroke(14.5, 5, 8.5, 12, 0.9)
        + stroke(14.5, 5, 16, 3.2, 0.9),
    'shrine-gate': 'M1.5 3.5Q12 6 22.5 3.5L21.6 7Q12 8.8 2.4 7Z' + box(4, 10.4, 16, 2.1) + box(5.8, 7, 2.6, 15)
        + box(15.6, 7, 2.6, 15) + box(11, 7.4, 2, 4),
    'harbour-opera': 'M13 3.5C7.5 6 4.5 11 4 17.5H12.5C11.3 12.5 11.5 7.5 13 3.5Z'
        + 'M19 7.5C15.5 9.5 13.8 13 13.6 17.5H18.9C18.1 14 18.2 10.5 19 7.5Z'
        + 'M22 12C20.6 13.2 19.9 15.2 19.9 17.5H22.4C21.9 15.6 21.8 13.7 22 12Z'
        + box(1.5, 18.6, 21, 2.4),
    'hilltop-statue': disc(12, 2.9, 1.5) + 'M4.5 5.2H19.5V7.4L13.8 8L13.9 15H10.1L10.2 8L4.5 7.4Z'
        + 'M1.5 22C5 21 7.5 15.6 12 15.6S19 21 22.5 22Z',
    'sail-tower': 'M7 1.5C14.5 4.5 18.8 12 19 20.5H7Z' + boxHole(8.8, 9, 4, 1.2) + boxHole(8.8, 12.4, 5.4, 1.2)
        + boxHole(8.8, 15.8, 6.4, 1.2) + box(4, 21.2, 17, 1.6),
    'amphitheatre': polygon([2, 8], [9, 5.5], [15, 5.2], [15, 9], [22, 10.5], [22, 21], [2, 21])
        + [3.6, 7.3, 11, 14.7, 18.4].map(x => archHole(x, 15.8, 2, 4)).join('')
        + [3.6, 7.3, 11].map(x => archHole(x, 9.4, 2, 3.8)).join(''),
};

export function outline(name)
{
    return drawings[name] ?? readFileSync(load.resolve(`@mdi/svg/svg/${name}.svg`), 'utf8').match(/ d="([^"]*)"/)[1];
}
