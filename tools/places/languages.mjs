import { facts, load } from './files.mjs';

// Maps the application's languages to the tags used by the language data.
const tags = {
    en: 'en-GB', 'en-us': 'en', pt: 'pt-PT', 'pt-br': 'pt', no: 'nb', sr: 'sr-Latn', tl: 'fil', 'zh-tw': 'zh-Hant',
};

export const languages = [
    'en', 'en-us', 'de', 'nl', 'fr', 'es', 'ca', 'it', 'pt', 'pt-br', 'no', 'fi', 'sv', 'da', 'cs', 'hu', 'ro', 'ja',
    'zh', 'pl', 'el', 'tr', 'ru', 'ar', 'ko', 'he', 'ms', 'th', 'zh-tw', 'bg', 'et', 'hr', 'id', 'is', 'lt', 'lv', 'sk',
    'sl', 'sr', 'tl', 'uk', 'vi',
];

// The fully translated languages.
export const firstLanguages = Object.keys(facts('facility-types')[0]).filter(column => column !== 'id');

// Travellers don't search for these countries' long names.
const shortNames = new Set(['hk', 'mo', 'mm', 'ps', 'cd', 'cg']);

const regionNames = Object.fromEntries(languages.map(language => [language, {
    long: new Intl.DisplayNames(tags[language] ?? language, { type: 'region' }),
    short: new Intl.DisplayNames(tags[language] ?? language, { type: 'region', style: 'short' }),
}]));

export function countryName(country, language)
{
    return regionNames[language][shortNames.has(country) ? 'short' : 'long'].of(country.toUpperCase());
}

function zoneCities(language)
{
    const tag = tags[language] ?? language;
    const { zone } = load(`cldr-dates-full/main/${tag}/timeZoneNames.json`).main[tag].dates.timeZoneNames;
    const cities = {};
    const visit = (node, path) => {
        for (const [key, value] of Object.entries(node)) {
            if (value.exemplarCity)
                cities[[...path, key].join('/')] = value.exemplarCity;
            else if (typeof value === 'object')
                visit(value, [...path, key]);
        }
    };
    visit(zone, []);
    return cities;
}

const placeKey = (country, name) => `${country}|${name}`;

// Names of places in other languages, by country and English name.
function collectTranslations()
{
    const translations = new Map();
    const add = (country, name, language, translation) => {
        const key = placeKey(country, name);
        translations.set(key, { ...translations.get(key), [language]: translation });
    };
    const zoneCountry = new Map(load('@vvo/tzdb').rawTimeZones.flatMap(
        ({ group, countryCode }) => group.map(zone => [zone, countryCode.toLowerCase()])));
    const english = zoneCities('en');
    for (const language of languages.filter(language => !language.startsWith('en'))) {
        for (const [zone, city] of Object.entries(zoneCities(language))) {
            const name = english[zone] ?? zone.split('/').pop().replaceAll('_', ' ');
            add(zoneCountry.get(zone), name, language, city);
        }
    }
    for (const { name, country, en, ...others } of facts('destinations')) {
        for (const language of firstLanguages) {
            if (others[language])
                add(country, en || name, language, others[language]);
        }
    }
    return translations;
}

const translations = collectTranslations();

export function placeNames(country, englishName)
{
    return Object.entries(translations.get(placeKey(country, englishName)) ?? {})
        .filter(([, name]) => name !== englishName);
}
