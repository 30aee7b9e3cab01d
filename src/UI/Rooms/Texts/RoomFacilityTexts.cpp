/*
 * Turns a room's facilities into styled text in two layouts. One puts the sorted names on separate
 * lines, each after an optional glyph. The other runs the highlighted facilities together in one
 * wrapping paragraph, with the spaces and joiners chosen so that a line breaks between facilities
 * and not inside one.
 */
#include "UI/Rooms/Texts/RoomFacilityTexts.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Texts/IconParagraph.h"

#include <QRegularExpression>

static AttributedString facilityGlyphText(FacilityGlyph glyph)
{
    switch (glyph) {
    case FacilityGlyph::Checkmark: return {IconGlyph::smallCheck, {.font = resvanaFontWithSize(11)}};
    case FacilityGlyph::Bullet: return {"•", {.font = resvanaBody()}};
    case FacilityGlyph::None: break;
    }
    return {};
}

AttributedString facilitiesAsListWithGlyphType(const RZRoomBlock &room, FacilityGlyph glyph)
{
    const TextAttributes body{.font = resvanaBody()};
    AttributedString list;
    for (const QString &name : sortedAlphabetically(room.facilities)) {
        // The break goes before each name but the first, so the list neither starts nor ends with
        // an empty line.
        if (!list.isEmpty())
            list.append({"\n", body});
        list.append(facilityGlyphText(glyph));
        list.append({prefixBidiForString(" ") + name, body});
    }
    return list;
}

// Japanese and Chinese lines may otherwise end after any character.
static QString onOneLine(QString name)
{
    // The lookahead leaves out the last character, so "禁煙室" gets a word joiner after 禁 and after 煙
    // but none after 室. The line can then still break behind the name.
    static const QRegularExpression characterWithinWord("([\\p{Han}\\p{Hiragana}\\p{Katakana}ー])(?=.)");
    name.replace(u' ', QChar(QChar::Nbsp)).replace(u'-', QChar(0x2011));
    return name.replace(characterWithinWord, "\\1\u2060");
}

AttributedString roomFacilitiesAttributedText(const RZRoomBlock &room, double lineSpacing, LineBreakMode lineBreakMode)
{
    ParagraphStyle paragraph = iconParagraphStyle();
    paragraph.lineBreakMode = lineBreakMode;
    paragraph.lineSpacing = lineSpacing;
    const TextAttributes body{.font = resvanaBody(), .paragraphStyle = paragraph};
    const TextAttributes icon{.font = resvanaIconFontBeside(*body.font), .paragraphStyle = paragraph};
    const QString ideographicSpace = "\u3000", noBreakSpace = "\u00A0";

    AttributedString text;
    for (const RZRoomFacility &facility : room.roomFacilities) {
        // The ideographic space between two facilities is the place where the paragraph may wrap,
        // since onOneLine() has closed the gaps within the names.
        if (!text.isEmpty())
            text.append({ideographicSpace, body});
        text.append({facility.icon, icon});
        if (!facility.icon.isEmpty() && !facility.localizedName.isEmpty())
            text.append({prefixBidiForString(noBreakSpace), body}); // keeps the icon before a Latin name
        text.append({onOneLine(facility.localizedName), body});
    }
    return text;
}
