/*
 * Shows one average score with its review count next to two charts of the same breakdown. The
 * labels depend on the hotel, the breakdown and the current filter, and updateLabels() works them
 * out again when the filter changes or the breakdown reports that it has loaded. It then asks for
 * a new layout, because arrange() depends on the texts and on whether the score is hidden.
 */
#include "iPadUI/Reviews/ReviewScorePanel.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/Localization/Strings/PropertyStrings.h"
#include "Core/Localization/UnitText.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// The breakdown may still be loading, so the labels are filled once here and again on its
// notification; observing breakdown.get() limits this to the panel's own breakdown. The
// subscription is the last member, so the labels and the filter exist before it.
ReviewScorePanel::ReviewScorePanel(std::shared_ptr<const Hotel> hotel,
                                   const std::shared_ptr<const ReviewScoreBreakdown> &breakdown)
    : hotel_(std::move(hotel)), breakdown_(breakdown),
      totalScoreTitle_(styledLabel(UIFont::boldSystemFont(16), resvanaNavyBlueColor(), 3)),
      averageScoreLabel_(styledLabel(resvanaHeading4Medium(), Qt::white)),
      numberOfReviewsLabel_(styledLabel(resvanaBody(), resvanaNavyBlueColor(), 0)),
      breakdownView_(std::make_shared<ReviewScoreBreakdownView>(breakdown)),
      distributionView_(std::make_shared<ReviewScoreDistributionView>(breakdown)),
      breakdownLoad_(NotificationCenter::observe(ReviewScoreLoadedNotification, breakdown.get(),
                                                 [this](const Notification &) { updateLabels(); }))
{
    setBackgroundColor(Qt::white);
    for (const auto &label : {totalScoreTitle_, averageScoreLabel_, numberOfReviewsLabel_})
        label->setTextAlignment(TextAlignment::Center);
    averageScoreLabel_->setBackgroundColor(resvanaBrightBlueColor());
    averageScoreLabel_->layer()->setCornerRadius(4);
    breakdownView_->setInsets({10, 20, 10, 20});
    distributionView_->setInsets({10, 20, 10, 20});
    addSubviews({totalScoreTitle_, averageScoreLabel_, numberOfReviewsLabel_, breakdownView_, distributionView_});
    updateLabels();
}

void ReviewScorePanel::setFilter(const ReviewerFilter &filter)
{
    // Stored first, since updateLabels() reads it. The breakdown chart follows the customer type;
    // the distribution chart is not told of the filter.
    filter_ = filter;
    breakdownView_->displayBreakdownForReviewerType(filter.customerType);
    updateLabels();
}

void ReviewScorePanel::updateLabels()
{
    // Three cases: a filter whose type has reviews, say 12, shows that type's average and 12; a
    // count of 0, or no filter, falls back to the hotel's total; and a hotel without enough
    // reviews gets a message in place of a score.
    const int count = breakdown_->reviewCounts().value(filter_.customerType);
    const bool hasFilterScore = filter_ != ReviewerFilter::allReviewers() && count > 0;
    if (hasFilterScore) {
        totalScoreTitle_->setText(translatedStringForTag("average_hotel_score_for_type", filter_.title()));
        averageScoreLabel_->setText(withOneDecimal(breakdown_->averageScores().value(filter_.customerType)));
        numberOfReviewsLabel_->setText(localizedBasedOn(count));
    } else if (hasEnoughReviews(*hotel_)) {
        showTranslation(*totalScoreTitle_, "total_hotel_score");
        averageScoreLabel_->setText(withOneDecimal(hotel_->reviewScore));
        numberOfReviewsLabel_->setText(localizedBasedOn(hotel_->reviewCount));
    } else {
        showTranslation(*totalScoreTitle_, "no_reviews");
        numberOfReviewsLabel_->setText(localizedNoReviewsMessage(hotel_->reviewCount));
    }
    // Repeats the conditions of the first two cases. In the third the label keeps its old text, so
    // it has to be hidden.
    averageScoreLabel_->setHidden(!hasFilterScore && !hasEnoughReviews(*hotel_));
    setNeedsLayout();
}

QSizeF ReviewScorePanel::arrange(const FrameLayout &layout) const
{
    constexpr double margin = 15, gap = 8;
    constexpr QSizeF badge(84, 56);
    // At a width of 660 the score column is 185 (184.8 rounded) and each chart gets 237.5. Only
    // the column is rounded; the charts share the exact rest, so the three parts fill the width.
    const double scoreWidth = std::round(layout.width() * 0.28), chartWidth = (layout.width() - scoreWidth) / 2;
    const double trailing = layout.width() - scoreWidth;

    const double titleBottom = layout.stack(*totalScoreTitle_, 0, margin, margin, trailing);
    // Centers the badge between the left margin and the column's end: (15 + 185 - 84) / 2 = 58, so
    // it spans 58 to 142 around the middle at 100.
    const QRectF score({std::round((margin + scoreWidth - badge.width()) / 2), titleBottom + gap}, badge);
    layout.place(*averageScoreLabel_, score);
    // A hidden badge leaves no hole. With the title ending at 35, the badge runs from 43 to 99 and
    // the count starts at 107; without the badge it starts at 43.
    const double numberTop = averageScoreLabel_->isHidden() ? titleBottom : score.bottom();
    layout.stack(*numberOfReviewsLabel_, numberTop, gap, margin, trailing);
    layout.place(*breakdownView_, {scoreWidth, 0, chartWidth, preferredHeight});
    layout.place(*distributionView_, {scoreWidth + chartWidth, 0, chartWidth, preferredHeight});
    // The height is fixed whatever the length of the texts, and matches the constraint that the
    // reviews screen sets.
    return {layout.width(), preferredHeight};
}
