/*
 * Draws a section's title, centred on the table's background colour.
 */
#include "iPhoneUI/ViewControllers/Trips/List/ResvanasListSectionHeaderView.h"

#include "Platform/Scrolling/Tables/TableColors.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

ResvanasListSectionHeaderView::ResvanasListSectionHeaderView(const QString &reuseIdentifier)
    : UITableViewHeaderFooterView(reuseIdentifier),
      titleLabel_(styledLabel(resvanaSubtitleLight(), resvanaGrayColor01()))
{
    // A plain view is put in first, because the next line needs a background view to colour.
    setBackgroundView(std::make_shared<UIView>());
    backgroundView()->setBackgroundColor(groupTableViewBackgroundColor);
    titleLabel_->setTextAlignment(TextAlignment::Center);
    addFillingSubview(*contentView(), titleLabel_, {13, 8, 13, 8});
}

void ResvanasListSectionHeaderView::setTitle(const QString &title)
{
    titleLabel_->setText(title);
    // The spoken label is set along with the text, so a reused header doesn't keep the name of
    // another section.
    setAccessibilityLabel(title);
}
