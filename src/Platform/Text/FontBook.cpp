/*
 * Registers font files, finds faces by name and builds the QFonts for text layout. Each QFont
 * lists fallback families after the requested one, and the application's language decides which
 * CJK family is among them. Finished fonts are cached per thread; a language change swaps one
 * atomic pointer, and each thread drops its cache when it next asks for a font. Registered faces
 * are shared by all threads under a mutex.
 */
#include "Platform/Text/FontBook.h"

#include <QFontDatabase>
#include <QRawFont>
#include <QtEndian>

namespace {

constexpr char emojiFamily[] = "Noto Color Emoji";

// Faces of registered files, by PostScript name.
std::mutex facesMutex;

QHash<QString, UIFontDescriptor> &faces()
{
    // Never deleted, so it remains usable while other static objects are destroyed at exit.
    static auto &faces = *new QHash<QString, UIFontDescriptor>;
    return faces;
}

QString postScriptName(const QRawFont &font)
{
    const QByteArray table = font.fontTable("name");
    const auto number = [&table](qsizetype at) {
        // Reads past the end give 0, so a font without this table has no records and the loop
        // doesn't run.
        return at + 2 <= table.size() ? qFromBigEndian<quint16>(table.constData() + at) : 0;
    };
    // The table has a header of 6 bytes, with the record count at 2 and the start of the strings
    // at 4, then records of 12 bytes. A record holds its name ID at 6, the length at 8 and the
    // offset at 10. ID 6 is the PostScript name.
    for (qsizetype record = 6, end = 6 + 12 * number(2); record < end; record += 12) {
        if (number(record + 6) == 6) {
            // ASCII, encoded with one or two bytes per character.
            QByteArray name = table.mid(number(4) + number(record + 10), number(record + 8));
            return QString::fromLatin1(name.replace('\0', QByteArray()));
        }
    }
    return {};
}

QFont makeFont(const UIFontDescriptor &face, QStringList families, int size)
{
    QFont font;
    font.setFamilies(families);
    // Qt rejects pixel sizes of 0 or less.
    font.setPixelSize(std::max(size, 1));
    font.setWeight(QFont::Weight(int(face.weight)));
    font.setItalic(face.isItalic);
    if (!face.style.isEmpty())
        font.setStyleName(face.style);
    font.setHintingPreference(QFont::PreferNoHinting);
    font.setStyleStrategy(QFont::NoSubpixelAntialias);
    return font;
}

struct Ideographs
{
    const char *family;
    // Qt caches a font's fallback families with the ones of the first language. Fonts with another hint have their own.
    QFont::StyleHint hint;
    // False keeps thin faces for languages whose texts seldom mix with ideographs. It is the only
    // difference between `foreign` and `simplified`.
    bool isInEveryText = true;
};
constexpr Ideographs japanese{"Noto Sans CJK JP", QFont::SansSerif}, korean{"Noto Sans CJK KR", QFont::Decorative},
    traditional{"Noto Sans CJK TC", QFont::System}, simplified{"Noto Sans CJK SC", QFont::AnyStyle},
    foreign{"Noto Sans CJK SC", QFont::AnyStyle, false};

// Points to constants that live as long as the program, so it can be read without a lock.
std::atomic<const Ideographs *> ideographs = &foreign;

} // namespace

QString FontBook::systemFamily()
{
    return QStringLiteral("Inter");
}

bool FontBook::add(const QString &path)
{
    const int id = QFontDatabase::addApplicationFont(path);
    // A file that can't be loaded has the ID -1, which has no families.
    const QStringList families = QFontDatabase::applicationFontFamilies(id);
    const QRawFont font(path, 16.0);
    if (families.isEmpty() || !font.isValid())
        return false;
    const QString &family = families.first();
    const QString style = font.styleName();
    std::lock_guard guard(facesMutex);
    // A face with the same PostScript name replaces the earlier one. The weight is -1 if the
    // database doesn't know the style, so it is raised to 100.
    faces().insert(postScriptName(font),
                   {.family = family,
                    .style = style,
                    .weight = UIFontWeight(std::max(QFontDatabase::weight(family, style), 100)),
                    .isItalic = QFontDatabase::italic(family, style)});
    return true;
}

std::optional<UIFontDescriptor> FontBook::find(const QString &name)
{
    {
        // PostScript names of registered files come before family names. A family found by name
        // gets a descriptor without a style.
        std::lock_guard guard(facesMutex);
        if (const auto face = faces().constFind(name); face != faces().constEnd())
            return *face;
    }
    if (!name.isEmpty() && QFontDatabase::hasFamily(name))
        return UIFontDescriptor{.family = name};
    return std::nullopt;
}

bool FontBook::has(const UIFontDescriptor &face)
{
    // Compares only bold or not and italic or not, with Semibold counting as bold; exact weights
    // may differ. An unknown family has no styles and gives false.
    const QStringList styles = QFontDatabase::styles(face.family);
    return std::any_of(styles.begin(), styles.end(), [&face](const QString &style) {
        const bool isBold = QFontDatabase::weight(face.family, style) >= int(UIFontWeight::Semibold);
        return isBold == (face.weight >= UIFontWeight::Semibold)
            && QFontDatabase::italic(face.family, style) == face.isItalic;
    });
}

// The descender is negative, while Qt's descent is positive. For the system font, ascender minus
// descender is 0.952 + 0.2415 = 1.1935, so 16 points give a line of about 19.1 points.
FontBook::Metrics FontBook::metrics(const UIFontDescriptor &face)
{
    // The system font uses the line height that the layouts assume, which is less than Inter's own.
    if (face.family == systemFamily())
        return {0.952, -0.2415, 0, 0.727, 0.5455};
    // Measured at a large size and divided, so that rounding hardly affects the result.
    constexpr int size = 1000;
    const QRawFont font = QRawFont::fromFont(makeFont(face, {face.family}, size));
    return {font.ascent() / size, -font.descent() / size, font.leading() / size, font.capHeight() / size,
            font.xHeight() / size};
}

void FontBook::setLanguage(const QString &language)
{
    const auto isLanguage = [&language](const char *code) { return language.startsWith(QLatin1String(code)); };
    // The more specific Chinese codes must come before "zh", which matches them too: "zh-Hant-HK"
    // is traditional, "zh-Hans" simplified.
    ideographs = isLanguage("ja")                                             ? &japanese
        : isLanguage("ko")                                                    ? &korean
        : isLanguage("zh-Hant") || isLanguage("zh-TW") || isLanguage("zh-HK") ? &traditional
        : isLanguage("zh")                                                    ? &simplified
                                                                              : &foreign;
}

const void *FontBook::languageKey()
{
    // Compare it by address: `simplified` and `foreign` differ although they name the same family.
    return ideographs;
}

QFont FontBook::qtFont(const UIFont &requested)
{
    const UIFont font = requested.fixed();
    // Per thread: QFont keeps thread-specific engine data.
    struct Fonts
    {
        const Ideographs *ideographs = nullptr;
        QHash<UIFont, QFont> fonts;
    };
    static thread_local Fonts known;
    // Read once, so that the cache and the font made below belong to the same language even if
    // another thread changes it meanwhile.
    if (const Ideographs *current = ideographs; known.ideographs != current)
        known = {current, {}};
    const auto found = known.fonts.constFind(font);
    if (found != known.fonts.constEnd())
        return *found;
    UIFontDescriptor face = font.fontDescriptor();
    // Ideographs have no thinner face, and digits between them would look faint.
    if (face.style.isEmpty() && known.ideographs->isInEveryText)
        face.weight = std::max(face.weight, UIFontWeight::Regular);
    // The order is the order of fallback. Emoji come last, so that characters which the text fonts
    // also have keep their text glyphs.
    QFont made = makeFont(face,
                          {font.familyName(), systemFamily(), "Noto Sans Arabic", "Noto Sans Hebrew",
                           known.ideographs->family, emojiFamily},
                          qRound(font.pointSize() * unitsPerPoint));
    made.setStyleHint(known.ideographs->hint);
    known.fonts.insert(font, made);
    return made;
}

QFont FontBook::qtEmojiFont(const UIFont &font)
{
    QFont emoji = qtFont(font);
    // Now the emoji family comes first and wins for characters that text fonts have too. The
    // cached font isn't affected, as this is a copy.
    emoji.setFamilies(QStringList{emojiFamily} + emoji.families());
    return emoji;
}
