/*
 * Shows a recent search as two stacked labels whose texts and styles are copied from a view model.
 * The constructor creates the labels, adds them to the content view and then fixes the layout
 * once, while setViewModel can run again for each reuse of the cell.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchTableViewCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationRowMetrics.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZDisambiguationRecentSearchViewModel.h"

RZDisambiguationRecentSearchTableViewCell::RZDisambiguationRecentSearchTableViewCell(UITableViewCellStyle style,
                                                                                     const QString &reuseIdentifier)
    : UITableViewCell(style, reuseIdentifier), titleLabel_(std::make_shared<UILabel>()),
      subtitleLabel_(std::make_shared<UILabel>())
{
    setAccessoryType(UITableViewCellAccessoryType::DisclosureIndicator);
    // Zero means no limit on lines, so a long name wraps instead of being cut off.
    for (const auto &label : {titleLabel_, subtitleLabel_})
        label->setNumberOfLines(0);
    // Must precede arrange(), because constraints can be activated only between views in the same
    // hierarchy.
    addConstrainedSubviews(*contentView(), {titleLabel_, subtitleLabel_});
    arrange();
}

void RZDisambiguationRecentSearchTableViewCell::arrange()
{
    using Metrics = DestinationRowMetrics;
    // The vertical chain from top to bottom has no gap, so the texts determine the row's height:
    // labels of 20 and 16 points give 8 + 20 + 2 + 16 + 8 = 54.
    activate({
        titleLabel_->leading() == contentView()->leading() + Metrics::leading,
        titleLabel_->trailing() == contentView()->trailing() - Metrics::trailing,
        titleLabel_->top() == contentView()->top() + Metrics::vertical,
        subtitleLabel_->leading() == titleLabel_->leading(),
        subtitleLabel_->trailing() == titleLabel_->trailing(),
        subtitleLabel_->top() == titleLabel_->bottom() + Metrics::betweenLines,
        subtitleLabel_->bottom() == contentView()->bottom() - Metrics::vertical,
    });
}

void RZDisambiguationRecentSearchTableViewCell::setViewModel(const RZDisambiguationRecentSearchViewModel &viewModel)
{
    titleLabel_->setFont(viewModel.titleFont());
    titleLabel_->setTextColor(viewModel.titleColor());
    titleLabel_->setText(viewModel.formattedTitle());
    subtitleLabel_->setFont(viewModel.subtitleFont());
    subtitleLabel_->setTextColor(viewModel.subtitleColor());
    subtitleLabel_->setText(viewModel.formattedSubtitle());
}
