/*
 * Holds the letter layouts and the long-press alternatives as constant tables and looks them up by
 * language code and by key text. Callers get pointers into the layout table, which stay valid for
 * the whole run and can be compared to detect a change of language.
 */
#include "Platform/TextInput/Keyboard/KeyboardLanguage.h"

#include <QHash>

// English must stay first, because latin() returns the first entry. The two flags at the end of an
// entry are hasCapitals and isLatin. KeyboardView labels the key back to a non-Latin layout with
// the first three letters of the middle row, so that row needs at least three.
static constexpr KeyboardLanguage languages[] = {
    {"en", {u"qwertyuiop", u"asdfghjkl", u"zxcvbnm"}},
    {"de", {u"qwertzuiopü", u"asdfghjklöä", u"yxcvbnm"}},
    {"fr", {u"azertyuiop", u"qsdfghjklm", u"wxcvbn'"}},
    {"es", {u"qwertyuiop", u"asdfghjklñ", u"zxcvbnm"}},
    {"sv", {u"qwertyuiopå", u"asdfghjklöä", u"zxcvbnm"}},
    {"fi", {u"qwertyuiopå", u"asdfghjklöä", u"zxcvbnm"}},
    {"da", {u"qwertyuiopå", u"asdfghjklæø", u"zxcvbnm"}},
    {"no", {u"qwertyuiopå", u"asdfghjkløæ", u"zxcvbnm"}},
    {"tr", {u"qwertyuıopğü", u"asdfghjklşi", u"zxcvbnmöç"}},
    {"cs", {u"qwertzuiop", u"asdfghjkl", u"yxcvbnm"}},
    {"hu", {u"qwertzuiop", u"asdfghjkl", u"yxcvbnm"}},
    {"ru", {u"йцукенгшщзх", u"фывапролджэ", u"ячсмитьбю"}, true, false},
    {"uk", {u"йцукенгшщзхї", u"фівапролджє", u"ячсмитьбю"}, true, false},
    {"bg", {u"явертъуиопч", u"асдфгхйклшщ", u"зьцжбнмю"}, true, false},
    {"el", {u"ςερτυθιοπ", u"ασδφγηξκλ", u"ζχψωβνμ"}, true, false},
    {"ar", {u"ضصثقفغعهخحج", u"شسيبلاتنمكط", u"ذءؤرىةوزظد"}, false, false},
    {"he", {u"קראטוןםפ", u"שדגכעיחלךף", u"זסבהנמצתץ"}, false, false},
};

// Each entry is a key followed by its long-press alternatives.
static constexpr const char16_t *alternatives[] = {
    u"aàáâäæãåāą", u"cçćč",  u"dďđ",  u"eèéêëēėęě", u"gğ",  u"iîïíīįìı", u"lł", u"nñńň",    u"oôöòóœøōõő",
    u"rř",         u"sßśšş", u"tťþ",  u"uûüùúūůű",  u"yÿý", u"zžźż",     u"её", u"ьъ",      u"гґ",
    u"αά",         u"εέ",    u"ηή",   u"ιίϊΐ",      u"οό",  u"υύϋΰ",     u"ωώ", u"اأإآ",    u"يئى",
    u"هة",         u"وؤ",    u"0°",   u"-–—•",      u"/\\", u"$€£¥₪",    u"&§", u"\"“”„»«", u".…",
    u"?¿",         u"!¡",    u"'‘’`", u"%‰",        u"=≠≈", u"+*#",
};

const KeyboardLanguage &KeyboardLanguage::latin()
{
    return languages[0];
}

std::vector<const KeyboardLanguage *> KeyboardLanguage::forLanguage(const QString &code)
{
    // Drops region and script: "de-AT" finds "de". The comparison is case-sensitive.
    const QString language = code.section(u'-', 0, 0);
    const auto found = std::ranges::find_if(
        languages, [&](const KeyboardLanguage &one) { return language == QLatin1String(one.code); });
    // An unlisted language gets the Latin layout, so the result has at least one entry.
    if (found == std::end(languages))
        return {&latin()};
    return found->isLatin ? std::vector{&*found} : std::vector{&*found, &latin()};
}

QString alternativesOf(const QString &text)
{
    // Built once, on the first call. The key is the entry's first character, so a second entry
    // with the same one would replace the first.
    static const auto byKey = [] {
        QHash<QString, QString> all;
        for (const char16_t *entry : alternatives) {
            const QString signs = QString::fromUtf16(entry);
            all.insert(signs.left(1), signs.mid(1));
        }
        return all;
    }();
    // The table has only lower-case keys, so "N" is looked up as "n" and its "ñńň" comes back as
    // "ÑŃŇ". Texts without an entry, such as ".com", give an empty string.
    const QString lower = text.toLower();
    const QString found = byKey.value(lower);
    return text == lower ? found : found.toUpper().remove(u'ß');
}
