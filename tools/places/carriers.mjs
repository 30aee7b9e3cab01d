// The country that each mobile country code belongs to, from the Debian package mobile-broadband-provider-info.

import { readFileSync } from 'node:fs';

import { write } from './files.mjs';

const providers = readFileSync('/usr/share/mobile-broadband-provider-info/serviceproviders.xml', 'utf8');
const networks = {}; // number of networks per country, by code
for (const [, country, body] of providers.matchAll(/<country code="(\w\w)">(.*?)<\/country>/gs)) {
    for (const [, code] of body.matchAll(/<network-id mcc="(\d+)"/g)) {
        networks[code] ??= {};
        networks[code][country] = (networks[code][country] ?? 0) + 1;
    }
}
const entries = Object.entries(networks).sort().map(([code, countries]) => {
    const [[country]] = Object.entries(countries).sort(([, a], [, b]) => b - a);
    return `    <key>${code}</key><string>${country}</string>\n`;
});
write('mobileCountryCodes.plist', Buffer.from(
    `<?xml version="1.0" encoding="UTF-8"?>\n<plist version="1.0">\n<dict>\n${entries.join('')}</dict>\n</plist>\n`));
