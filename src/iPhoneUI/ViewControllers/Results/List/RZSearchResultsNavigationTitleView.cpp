/*
 * Stacks two centred labels and fills them from the options of the shared search results.
 * Following the results fills them once and then again on each of two notifications. Each time,
 * the view resizes itself to the texts and asks its superview for a new layout, and its own layout
 * centres the two lines vertically.
 */
#include "iPhoneUI/ViewControllers/Results/List/RZSearchResultsNavigationTitleView.h"

#include "Core/DataModel/Search/GuestTexts.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Stores/Results/HotelResults.h"
#include "UI/DesignSystem/ResvanaColors.h"

RZSearchResultsNavigationTitleView::RZSearchResultsNavigationTitleView()
    : titleLabel_(std::make_shared<UILabel>()), subtitleLabel_(std::make_shared<UILabel>())
{
    // The bar's height doesn't scale with the text size.
    titleLabel_->setFont(UIFont::systemFont(16, UIFontWeight::Semibold));
    titleLabel_->setTextColor(Qt::white);
    titleLabel_->setAccessibilityTraits(TraitHeader);
    subtitleLabel_->setFont(UIFont::systemFont(11));
    subtitleLabel_->setTextColor(resvanaNavyBlueColor05());
    for (const auto &label : {titleLabel_, subtitleLabel_}) {
        label->setTextAlignment(TextAlignment::Center);
        label->setMinimumScaleFactor(0.8);
        addSubview(label);
    }
}

void RZSearchResultsNavigationTitleView::followResults()
{
    showSearch();
    for (const QString &name : {RZHotelResultsDidStartLoadingNotification, HotelResultsDidChangeRelevantNotification})
        resultsChanges_.on(name, &HotelResults::instance(), [this] { showSearch(); });
}

void RZSearchResultsNavigationTitleView::showSearch()
{
    // There may be no options or destination yet; orEmpty lets both be read without a null check.
    const RZSearchOptions &search = orEmpty(HotelResults::instance().searchOptions());
    titleLabel_->setText(orEmpty(search.destination()).displayName());
    subtitleLabel_->setText(datesInDisplayFormat(search.checkin(), search.checkout()) + " · "
                            + localizedDescriptionString(search.guestInfo()));
    // This changes only the view's own size. The superview has to lay out again to place it for
    // the new width.
    sizeToFit();
    if (superview())
        superview()->setNeedsLayout();
}

QSizeF RZSearchResultsNavigationTitleView::sizeThatFits(const QSizeF &) const
{
    // Ignores the proposed size and asks for the width of the wider line. If the bar gives less,
    // the labels may scale their text down to 0.8.
    const QSizeF title = titleLabel_->intrinsicContentSize(), subtitle = subtitleLabel_->intrinsicContentSize();
    return {std::max(title.width(), subtitle.width()), title.height() + subtitle.height()};
}

void RZSearchResultsNavigationTitleView::layoutSubviews()
{
    const double title = titleLabel_->intrinsicContentSize().height();
    const double subtitle = subtitleLabel_->intrinsicContentSize().height();
    // With bounds 44 high and lines of 19 and 13, top is 6 and the subtitle starts at 25. If the
    // bounds are too low, top is negative and the lines stick out equally on both sides.
    const double top = (bounds().height() - title - subtitle) / 2;
    titleLabel_->setFrame({0, top, bounds().width(), title});
    subtitleLabel_->setFrame({0, top + title, bounds().width(), subtitle});
}
