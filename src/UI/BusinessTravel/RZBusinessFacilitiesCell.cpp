/*
 * Lays out a title above a subtitle, with an info button beside them that is centred vertically. A
 * tap on the button is passed to whatever action the owner has set.
 */
#include "UI/BusinessTravel/RZBusinessFacilitiesCell.h"

#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZBusinessFacilitiesCell::RZBusinessFacilitiesCell()
    : titleLabel_(std::make_shared<UILabel>()), subtitleLabel_(std::make_shared<UILabel>())
{
    setSelectionStyle(UITableViewCellSelectionStyle::None);
    // The cell isn't a single element for screen readers, so that the button inside it can be
    // reached separately.
    setIsAccessibilityElement(false);
    titleLabel_->setFont(resvanaSubtitleMedium());
    titleLabel_->setTextColor(resvanaNavyBlueColor());
    titleLabel_->setNumberOfLines(0);
    const auto info = buttonWithCustomFont(resvanaFontWithSize(22), "info", resvanaBrightBlueColor());
    setAccessibilityText(*info, "ios_bb_hp_facilities_header");
    // The field is read at the time of the tap, so the action can be set or replaced after
    // construction. While it is empty a tap does nothing.
    info->onTap([this] {
        if (facilitiesInfoButtonAction)
            facilitiesInfoButtonAction();
    });
    addFillingSubview(*contentView(),
                      rowOf({columnOf({titleLabel_, subtitleLabel_}, 6), info}, 8, UIStackViewAlignment::Center),
                      {12, 15, 12, 8});
    // Fixes the tappable area at 44 by 44, twice the size of the glyph's font.
    activate({info->width() == 44, info->height() == 44});
}
