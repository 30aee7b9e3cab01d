// Land, coastlines and borders in three degrees of detail, cut into cells so that a map reads only what it shows.

import { feature, mesh } from 'topojson-client';

import { load, writeDatabase } from './files.mjs';

// The size of a cell and the smallest step between two points, in degrees.
const levels = [
    { source: '110m', cell: 60, step: 0.02 },
    { source: '50m', cell: 20, step: 0.005 },
    { source: '10m', cell: 5, step: 0.001 },
];
// Neighbouring cells overlap a little, or smoothed edges would show as seams in the land.
const overlap = 0.01;

// Follows a path across the 180th meridian instead of back around the world.
function unrolled(path)
{
    let turns = 0;
    return path.map(([longitude, latitude], index) => {
        const step = index ? longitude - path[index - 1][0] : 0;
        if (Math.abs(step) > 180 && Math.abs(latitude) < 89.999)
            turns -= Math.sign(step);
        return [longitude + 360 * turns, latitude];
    });
}

function clip(ring, axis, limit, keepsBelow)
{
    const inside = point => keepsBelow ? point[axis] <= limit : point[axis] >= limit;
    return ring.flatMap((point, index) => {
        const previous = ring[(index + ring.length - 1) % ring.length];
        const crossing = () => {
            const share = (limit - previous[axis]) / (point[axis] - previous[axis]);
            return [0, 1].map(
                place => place === axis ? limit : previous[place] + share * (point[place] - previous[place]));
        };
        if (inside(point))
            return inside(previous) ? [point] : [crossing(), point];
        return inside(previous) ? [crossing()] : [];
    });
}

function* cellsAround(points, size)
{
    const range = axis => {
        const values = points.map(point => point[axis]);
        const least = values.reduce((a, b) => Math.min(a, b));
        const most = values.reduce((a, b) => Math.max(a, b));
        return [Math.floor(least / size), Math.ceil(most / size) - 1];
    };
    const [[west, east], [south, north]] = [range(0), range(1)];
    for (let column = west; column <= Math.max(west, east); ++column) {
        for (let row = south; row <= Math.max(south, north); ++row)
            yield [column, row];
    }
}

function cutRing(ring, size, add)
{
    const margin = overlap * size;
    const byColumn = new Map();
    for (const [column, row] of cellsAround(ring, size)) {
        if (!byColumn.has(column)) {
            const west = clip(ring, 0, column * size - margin, false);
            byColumn.set(column, clip(west, 0, (column + 1) * size + margin, true));
        }
        const south = clip(byColumn.get(column), 1, row * size - margin, false);
        const piece = clip(south, 1, (row + 1) * size + margin, true);
        if (piece.length > 2)
            add(column, row, piece);
    }
}

function cutLine(line, size, add)
{
    let piece = [];
    let place;
    const finish = () => piece.length > 1 && add(...place, piece);
    for (let index = 1; index < line.length; ++index) {
        const [from, to] = [line[index - 1], line[index]];
        // Skip the edges of the projection, which aren't coastline.
        if ([0, 1].some(axis => from[axis] === to[axis] && Math.abs(from[axis]) >= [179.999, 89.999][axis]))
            continue;
        const crossings = [0, 1].flatMap(axis => {
            const [least, most] = [from[axis], to[axis]].sort((a, b) => a - b);
            const found = [];
            for (let limit = (Math.floor(least / size) + 1) * size; limit < most; limit += size)
                found.push((limit - from[axis]) / (to[axis] - from[axis]));
            return found;
        });
        const at = share => [0, 1].map(axis => from[axis] + share * (to[axis] - from[axis]));
        const shares = [0, ...crossings.sort((a, b) => a - b), 1];
        for (let part = 1; part < shares.length; ++part) {
            const [start, end] = [at(shares[part - 1]), at(shares[part])];
            const cell = [0, 1].map(axis => Math.floor((start[axis] + end[axis]) / 2 / size));
            const last = piece.at(-1);
            if (last?.[0] !== start[0] || last[1] !== start[1] || place.join() !== cell.join()) {
                finish();
                piece = [start];
                place = cell;
            }
            piece.push(end);
        }
    }
    finish();
}

function pushNumber(bytes, number)
{
    let rest = number < 0 ? -2 * number - 1 : 2 * number;
    while (rest > 127) {
        bytes.push(rest % 128 + 128);
        rest = Math.floor(rest / 128);
    }
    bytes.push(rest);
}

// Each path is its point count followed by east and north deltas in steps. The first path is relative to the cell's
// south-west corner, later ones to the end of the previous path.
function encode(paths, column, row, { cell, step })
{
    const bytes = [];
    let position = [column * cell, row * cell].map(degrees => Math.round(degrees / step));
    for (const path of paths) {
        const points = path.map(point => point.map(degrees => Math.round(degrees / step)))
            .filter((point, index, all) => index === 0 || point.join() !== all[index - 1].join());
        if (points.length < 2)
            continue;
        pushNumber(bytes, points.length);
        for (const point of points) {
            point.forEach((value, axis) => pushNumber(bytes, value - position[axis]));
            position = point;
        }
    }
    return Uint8Array.from(bytes);
}

function makeCells(level, number)
{
    const atlas = load(`world-atlas/countries-${level.source}.json`);
    const cells = new Map();
    const columns = 360 / level.cell;
    const adder = kind => (unrolledColumn, row, unrolledPath) => {
        const turns = Math.floor((unrolledColumn + columns / 2) / columns);
        const column = unrolledColumn - turns * columns;
        const path = unrolledPath.map(([longitude, latitude]) => [longitude - 360 * turns, latitude]);
        const key = `${column},${row}`;
        if (!cells.has(key))
            cells.set(key, { column, row, land: [], coast: [], borders: [] });
        cells.get(key)[kind].push(path);
    };
    for (const { geometry } of feature(atlas, atlas.objects.land).features) {
        const polygons = geometry.type === 'Polygon' ? [geometry.coordinates] : geometry.coordinates;
        polygons.flat().forEach(ring => cutRing(unrolled(ring.slice(0, -1)), level.cell, adder('land')));
    }
    mesh(atlas, atlas.objects.land).coordinates.forEach(line => cutLine(unrolled(line), level.cell, adder('coast')));
    mesh(atlas, atlas.objects.countries, (one, other) => one !== other).coordinates
        .forEach(line => cutLine(unrolled(line), level.cell, adder('borders')));
    return [...cells.values()].map(({ column, row, ...paths }) => [
        number, column, row, ...['land', 'coast', 'borders'].map(kind => encode(paths[kind], column, row, level))]);
}

writeDatabase('map/atlas.db', {
    levels: {
        columns: ['level INTEGER PRIMARY KEY', 'cell REAL', 'step REAL'],
        rows: levels.map(({ cell, step }, index) => [index, cell, step]),
    },
    cells: {
        columns: ['level INTEGER', 'column INTEGER', 'row INTEGER', 'land BLOB', 'coast BLOB', 'borders BLOB',
                  'PRIMARY KEY (level, column, row)'],
        rows: levels.flatMap(makeCells),
    },
    timezones: {
        columns: ['name TEXT PRIMARY KEY', 'countrycode TEXT', 'minutes_from_utc INTEGER', 'cities TEXT'],
        rows: load('@vvo/tzdb').rawTimeZones.map(zone => [
            zone.name, zone.countryCode.toLowerCase(), zone.rawOffsetInMinutes, zone.mainCities.join(', ')]),
        options: 'WITHOUT ROWID',
    },
});
