/*
 * Lays an icon and a title in a padded row and reads the title's text back as the accessibility
 * value. An owner that sets the label's text therefore changes both what is seen and what is
 * spoken.
 */
#include "UI/DesignSystem/Controls/RZDestinationSearchView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/IconGlyph.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZDestinationSearchView::RZDestinationSearchView()
    : titleLabel_(styledLabel(resvanaSystemSeventeen(), resvanaNavyBlueColor()))
{
    const auto icon =
        labelWithCustomFont(resvanaFontWithSize(20), QString(IconGlyph::searchPlace), resvanaGrayColor02());
    const auto row = rowOf({icon, titleLabel_}, 4, UIStackViewAlignment::Center);
    // The row covers the control, which has to get the touches itself.
    row->setUserInteractionEnabled(false);
    addFillingSubview(*this, row, {15, 10, 15, 10});
    // A fixed width keeps the title's start independent of the glyph's own width.
    activate({icon->width() == 25});
}

QString RZDestinationSearchView::defaultAccessibilityLabel() const
{
    return translatedStringForTag("ios_search_box_enter_dest_hotel_name");
}

QString RZDestinationSearchView::defaultAccessibilityValue() const
{
    return titleLabel_->text();
}
