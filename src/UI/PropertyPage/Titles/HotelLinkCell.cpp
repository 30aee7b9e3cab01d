/*
 * Builds a link row whose icon is fixed at construction, while setTitle() can replace the wrapping
 * title at any time.
 */
#include "UI/PropertyPage/Titles/HotelLinkCell.h"

#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UILabel.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/PropertyPage/PageLayout.h"

static UIFont fontForTableCellTitle()
{
    // Variant 0 gets the bold font and other variants the subtitle font. The constructor asks, so
    // a cell keeps its font.
    return trackVariant("hp_improve_labels_consistency_iphone") == 0 ? resvanaBoldParagraph() : resvanaSubtitle();
}

HotelLinkCell::HotelLinkCell(const QString &iconGlyph)
    : titleLabel_(styledLabel(fontForTableCellTitle(), resvanaBrightBlueColor(), 0))
{
    installDisclosureIndicator();
    const auto icon = labelWithCustomFont(resvanaFontWithSize(20), iconGlyph, resvanaNavyBlueColor03());
    keepNaturalWidth(*icon);
    addFillingSubview(*contentView(), rowOf({icon, titleLabel_}, 12, UIStackViewAlignment::Center), pageRowInsets);
}

void HotelLinkCell::setTitle(const QString &title, const QString &glyphs)
{
    AttributedString text(title);
    // The space is added together with the glyphs, so a title without them has no trailing gap.
    if (!glyphs.isEmpty())
        text.append({' ' + glyphs, {.font = resvanaFontWithSize(12), .color = resvanaGrayColor02()}});
    titleLabel_->setAttributedText(text);
    // Leaves out the glyphs, which have no meaning when read aloud.
    setAccessibilityLabel(title);
}
