/*
 * Stacks a large title over a smaller grey line to head a group of rows, and marks the title as a
 * heading for screen readers.
 */
#include "iPhoneUI/ViewControllers/Manage/Base/RZRoomSectionCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZRoomSectionCell::RZRoomSectionCell(const QString &title, const QString &subTitle)
    : titleLabel_(styledLabel(resvanaHeading1Light(), resvanaNavyBlueColor(), 0)),
      subTitleLabel_(styledLabel(systemFontOfScaledSize(14, UIFontWeight::Light), resvanaGrayColor01(), 0))
{
    titleLabel_->setText(title);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    showOrHide(*subTitleLabel_, subTitle);
    // The larger inset at the top, 18 against 8, places the title nearer to its own rows than to
    // those above it.
    addFillingSubview(*this, columnOf({titleLabel_, subTitleLabel_}, 2), {18, 15, 8, 15});
}
