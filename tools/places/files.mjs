import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { dirname } from 'node:path';
import { fileURLToPath } from 'node:url';

import initSqlJs from 'sql.js';

export const load = createRequire(import.meta.url);

export const resources = new URL('../../resources/', import.meta.url);

export function write(name, data)
{
    const path = fileURLToPath(new URL(name, resources));
    mkdirSync(dirname(path), { recursive: true });
    writeFileSync(path, data);
    console.log(`${name}: ${data.length.toLocaleString('en')} bytes`);
}

// One object a line, its keys from the first line; a cell that is missing or empty is ''.
export function table(path)
{
    const lines = readFileSync(new URL(path, import.meta.url), 'utf8').trimEnd().split('\n');
    const keys = lines[0].split('\t');
    return lines.slice(1).map(line => {
        const cells = line.split('\t');
        return Object.fromEntries(keys.map((key, index) => [key, cells[index] ?? '']));
    });
}

export function groupBy(items, keyOf)
{
    const groups = new Map();
    for (const item of items) {
        const key = keyOf(item);
        groups.has(key) ? groups.get(key).push(item) : groups.set(key, [item]);
    }
    return groups;
}

export const facts = name => table(`facts/${name}.tsv`);

const sqlite = await initSqlJs();

// Each table is { columns: SQL definitions, rows: arrays in the order of the columns, options: SQL that follows them }.
export function writeDatabase(name, tables)
{
    const database = new sqlite.Database();
    database.run('BEGIN');
    for (const [table, { columns, rows, options = '' }] of Object.entries(tables)) {
        database.run(`CREATE TABLE ${table} (${columns.join(', ')}) ${options}`);
        const width = columns.filter(column => !column.startsWith('PRIMARY KEY')).length;
        const insert = database.prepare(`INSERT INTO ${table} VALUES (${Array(width).fill('?').join(', ')})`);
        rows.forEach(row => insert.run(row));
        insert.free();
        console.log(`    ${table}: ${rows.length}`);
    }
    database.run('COMMIT');
    database.run('VACUUM');
    write(name, database.export());
    database.close();
}
