/*
 * Checks that icons can be written by name. The first test shapes a name and its code point with
 * the same font and expects the same single glyph. The second collects the names from the icon
 * tables and looks up each literal icon name in the source among them; it does not open the fonts.
 */
#include <gtest/gtest.h>

#include <QDirIterator>
#include <QFontDatabase>
#include <QGlyphRun>
#include <QRegularExpression>
#include <QSet>
#include <QTextLayout>

namespace {

// Lays the text out as one line and returns the glyph indexes of all its runs. The runs are
// available only after endLayout().
QList<quint32> glyphs(const QString &text, const QFont &font)
{
    QTextLayout layout(text, font);
    layout.beginLayout();
    layout.createLine();
    layout.endLayout();
    QList<quint32> glyphs;
    for (const QGlyphRun &run : layout.glyphRuns()) {
        // Qt silently takes missing characters from another font. Its glyph indexes would mean
        // nothing in a comparison, so this has to be noticed.
        EXPECT_EQ(run.rawFont().familyName(), font.family()) << qPrintable(text);
        glyphs += run.glyphIndexes();
    }
    return glyphs;
}

} // namespace

TEST(IconFonts, RendersNameAndCodePointAsSameIcon)
{
    const struct
    {
        const char *face;
        const char *name;
        char16_t code;
    } icons[] = {
        {"resvana-iconset", "ricon-heart", 0xB010},          {"resvana-iconset", "wifi", 0xB004},
        {"resvana-iconset", "ricon-ricon-tickfull", 0xB056}, {"resvana-iconset", "ricon-p2gtick", 0xB058},
        {"resvana-iconset", "ricon-halfmoon", 0xB20B},       {"lumaro", "luicon-square-round-cut", 0xE600},
    };
    for (const auto &icon : icons) {
        // The result is -1 if the font cannot be loaded.
        ASSERT_GE(QFontDatabase::addApplicationFont(QStringLiteral(RESOURCES "/fonts/%1.ttf").arg(icon.face)), 0);
        QFont font(icon.face);
        const QList<quint32> expected = glyphs(QChar(icon.code), font);
        // A single glyph is expected, so the comparisons below hold only if the whole name merges
        // into one. The four letters of "wifi", for instance, have to become the glyph of U+B004.
        ASSERT_EQ(expected.size(), 1);
        EXPECT_EQ(glyphs(icon.name, font), expected) << icon.name;
        // Letter spacing disables ordinary ligatures, but icon ligatures must survive it.
        font.setLetterSpacing(QFont::AbsoluteSpacing, 0.5);
        EXPECT_EQ(glyphs(icon.name, font), expected) << icon.name;
    }
}

TEST(IconFonts, ContainEachIconThatTheSourceNames)
{
    QSet<QString> names;
    for (QDirIterator tables(SOURCES "/tools/places/icons", {"*.tsv"}); tables.hasNext();) {
        QFile table(tables.next());
        ASSERT_TRUE(table.open(QFile::ReadOnly));
        while (!table.atEnd()) {
            // The second column lists names separated by spaces, without the prefix. A line
            // without that column adds only "ricon-", which the pattern below cannot match.
            for (const QByteArray &name : table.readLine().split('\t').value(1).split(' '))
                names.insert("ricon-" + QString::fromUtf8(name));
        }
    }
    // Matches a complete string literal without spaces. A name that is put together at run time is
    // not noticed.
    static const QRegularExpression icon(R"re("(ricon-[^"\s]+))re");
    int found = 0;
    for (QDirIterator files(SOURCES "/src", {"*.cpp", "*.h"}, QDir::Files, QDirIterator::Subdirectories);
         files.hasNext();) {
        QFile file(files.next());
        ASSERT_TRUE(file.open(QFile::ReadOnly));
        for (auto named = icon.globalMatch(QString::fromUtf8(file.readAll())); named.hasNext(); ++found) {
            const QString name = named.next().captured(1);
            EXPECT_TRUE(names.contains(name)) << qPrintable(name + " in " + file.fileName());
        }
    }
    // With a wrong folder or pattern the loop would find nothing and the test would succeed
    // without checking a name.
    EXPECT_GT(found, 0);
}
