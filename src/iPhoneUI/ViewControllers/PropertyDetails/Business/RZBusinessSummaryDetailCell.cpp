/*
 * Shows a row as a title above a subtitle, with an icon or a score at the side. The constructor
 * builds the labels once, and configure() refills them each time the cell is used. The accessory
 * also decides whether the cell looks like a link.
 */
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/RZBusinessSummaryDetailCell.h"

#include "Core/Localization/RightToLeftText.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "iPhoneUI/ViewControllers/PropertyDetails/Business/BusinessSummaryRow.h"

RZBusinessSummaryDetailCell::RZBusinessSummaryDetailCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(styledLabel(resvanaBodyMedium(), resvanaNavyBlueColor(), 0)),
      subtitleLabel_(styledLabel(resvanaBodySmallerLight(), resvanaGrayColor01(), 0)),
      accessoryLabel_(styledLabel(resvanaFontWithSize(24), businessBookersColor()))
{
    // The accessory label is not part of the column below, so it gets a fixed size of its own.
    accessoryLabel_->setFrame({0, 0, 60, 32});
    accessoryLabel_->setTextAlignment(TextAlignment::Center);
    // The column fills the content view, so that the height of the texts determines the height of
    // the cell.
    addFillingSubview(*contentView(), columnOf({titleLabel_, subtitleLabel_}, 3), {12, 15, 12, 4});
}

void RZBusinessSummaryDetailCell::configure(const BusinessSummaryRow &row)
{
    showOrHide(*titleLabel_, row.title);
    showOrHide(*subtitleLabel_, row.subtitle);
    accessoryLabel_->setAttributedText(row.accessory);

    // Everything that depends on this is set in both cases, because a reused cell may have shown
    // the other kind of row before. The accessory view has to be removed for a link, as UIKit
    // ignores the accessory type while there is a view.
    const bool isLink = row.accessory.isEmpty();
    setAccessoryView(isLink ? nullptr : accessoryLabel_);
    setAccessoryType(isLink ? UITableViewCellAccessoryType::DisclosureIndicator : UITableViewCellAccessoryType::None);
    setSelectionStyle(isLink ? UITableViewCellSelectionStyle::Gray : UITableViewCellSelectionStyle::None);
}

QString RZBusinessSummaryDetailCell::defaultAccessibilityLabel() const
{
    // The score is read directly after the title, before the longer subtitle. Parts without text
    // leave no separator behind.
    return joinedNonEmpty(
        {titleLabel_->text(), accessoryLabel_->accessibilityLabel(), subtitleLabel_->accessibilityLabel()},
        listSeparator());
}
