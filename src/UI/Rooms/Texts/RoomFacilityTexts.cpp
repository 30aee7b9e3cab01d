#include "UI/Rooms/Texts/RoomFacilityTexts.h"

#include "Core/DataModel/Rooms/RZRoomBlock.h"
#include "Core/Localization/AlphabeticOrder.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Support/IconGlyph.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Rooms/Texts/IconParagraph.h"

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
        if (!list.isEmpty())
            list.append({"\n", body});
        list.append(facilityGlyphText(glyph));
        list.append({' ' + name, body});
    }
    return list;
}

AttributedString roomFacilitiesAttributedText(const RZRoomBlock &room, double lineSpacing, LineBreakMode lineBreakMode)
{
    ParagraphStyle paragraph = iconParagraphStyle();
    paragraph.lineBreakMode = lineBreakMode;
    paragraph.lineSpacing = lineSpacing;
    const TextAttributes body{.font = resvanaBody(), .paragraphStyle = paragraph};
    const TextAttributes icon{.font = resvanaFontWithSize(body.font->pointSize()), .paragraphStyle = paragraph};
    const QString ideographicSpace = "\u3000", noBreakSpace = "\u00A0", noBreakHyphen = "\u2011";

    AttributedString text;
    for (const RZRoomFacility &facility : room.roomFacilities) {
        if (!text.isEmpty())
            text.append({ideographicSpace, body});
        text.append({facility.icon, icon});
        if (!facility.icon.isEmpty() && !facility.localizedName.isEmpty())
            text.append({prefixBidiForString(noBreakSpace), body}); // keeps the icon before a Latin name
        text.append({QString(facility.localizedName).replace(u' ', noBreakSpace).replace(u'-', noBreakHyphen), body});
    }
    return text;
}
