import { feature } from 'topojson-client';

import { load } from './files.mjs';

const kilometresPerDegree = 111.195;
const radians = Math.PI / 180;

export function distance(a, b)
{
    const height = (b.latitude - a.latitude) * kilometresPerDegree;
    const turn = ((b.longitude - a.longitude + 540) % 360) - 180;
    const width = turn * kilometresPerDegree * Math.cos((a.latitude + b.latitude) / 2 * radians);
    return Math.hypot(width, height);
}

export function moved({ latitude, longitude }, kilometres, bearing)
{
    const north = Math.cos(bearing * radians) * kilometres / kilometresPerDegree;
    const east = Math.sin(bearing * radians) * kilometres / kilometresPerDegree / Math.cos(latitude * radians);
    return { latitude: latitude + north, longitude: longitude + east };
}

// A spatial index with one-degree cells for nearest-point queries.
export class Nearby
{
    constructor(points)
    {
        this.cells = new Map();
        for (const point of points) {
            const key = `${Math.floor(point.latitude)},${Math.floor(point.longitude)}`;
            this.cells.has(key) ? this.cells.get(key).push(point) : this.cells.set(key, [point]);
        }
    }

    within(kilometres, centre)
    {
        const found = [];
        const rows = Math.ceil(kilometres / kilometresPerDegree);
        const columns = Math.ceil(rows / Math.max(0.1, Math.cos(centre.latitude * radians)));
        for (let row = -rows; row <= rows; ++row) {
            for (let column = -columns; column <= columns; ++column) {
                const key = `${Math.floor(centre.latitude) + row},${Math.floor(centre.longitude) + column}`;
                found.push(...(this.cells.get(key) ?? []).filter(point => distance(centre, point) <= kilometres));
            }
        }
        return found;
    }
}

export function coastline()
{
    const land = load('world-atlas/land-10m.json');
    return feature(land, land.objects.land).features
        .flatMap(({ geometry }) => geometry.coordinates.flat(2))
        .map(([longitude, latitude]) => ({ latitude, longitude }));
}
