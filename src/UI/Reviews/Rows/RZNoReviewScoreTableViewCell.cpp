/*
 * Shows a fixed heading above a line that depends on the number of reviews. The constructor sets
 * everything but that line, which stays without a text until setReviewCount is called.
 */
#include "UI/Reviews/Rows/RZNoReviewScoreTableViewCell.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

RZNoReviewScoreTableViewCell::RZNoReviewScoreTableViewCell(UITableViewCellStyle style, const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(styledLabel(resvanaSubtitle(), resvanaNavyBlueColor(), 0)),
      subtitleLabel_(styledLabel(resvanaBody(), resvanaGrayColor(), 0))
{
    setBackgroundColor(Qt::white);
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    // The heading is the same for every hotel, so it is set once and survives reuse of the cell.
    titleLabel_->setText(translatedStringForTag("ios_rapps_no_score_header1"));
    addFillingSubview(*contentView(), columnOf({titleLabel_, subtitleLabel_}), {13, 16, 13, 16});
}

void RZNoReviewScoreTableViewCell::setReviewCount(int count)
{
    // The count is not checked here: zero goes through the same tag as other numbers.
    subtitleLabel_->setText(pluralizedStringForTag("ios_rapps_no_score_subheader1", count));
}
