/*
 * Arranges the inherited labels with constraints: the name on top, the subtitle and hotel count
 * side by side, then the travel guide message. Most constraints are activated once on
 * construction. The two that depend on the content are exchanged in shouldShowTravelGuideMessage,
 * so that method has to run after the subtitle is set each time a cell is configured.
 */
#include "iPhoneUI/ViewControllers/Destinations/Rows/RZSelectDestinationCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "iPhoneUI/ViewControllers/Destinations/Rows/DestinationRowMetrics.h"

RZSelectDestinationCell::RZSelectDestinationCell(const QString &reuseIdentifier)
    : CityCell(reuseIdentifier), texts_(std::make_shared<UILayoutGuide>())
{
    constexpr double smallestCountScale = 0.55;
    hotelCountLabel()->setMinimumScaleFactor(smallestCountScale);
    // Otherwise the views' autoresizing masks would become constraints that conflict with those of
    // arrange().
    for (const auto &view : contentView()->subviews())
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
    arrange();
}

void RZSelectDestinationCell::arrange()
{
    using Metrics = DestinationRowMetrics;
    constexpr double largestCountShare = 0.3, besideCount = 7;
    const auto &content = contentView();
    const auto &name = cityNameLabel(), &subtitle = subtitleLabel(), &count = hotelCountLabel(),
               &guide = travelGuideLabel();
    // Groups the texts so that they can be centred as one block.
    content->addLayoutGuide(texts_);
    // Keeps the count as narrow as its text, which leaves the rest of the line to the subtitle.
    count->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    // The block is centred with at least 8 points above it, so the same space remains below. A
    // block of 40 points gives a height of 56, while one of 20 would need 36 and gets the minimum
    // of 44.
    activate({
        content->height() >= Metrics::smallestHeight,
        texts_->leading() == content->leading() + Metrics::leading,
        texts_->trailing() == content->trailing() - Metrics::trailing,
        texts_->top() >= content->top() + Metrics::vertical,
        texts_->centerY() == content->centerY(),
        name->leading() == texts_->leading(),
        name->trailing() == texts_->trailing(),
        name->top() == texts_->top(),
        subtitle->leading() == texts_->leading(),
        subtitle->trailing() == count->leading() - besideCount,
        subtitle->top() == name->bottom() + Metrics::betweenLines,
        count->trailing() == texts_->trailing(),
        count->width() <= content->width() * largestCountShare,
        guide->leading() == texts_->leading(),
        guide->trailing() == texts_->trailing(),
        guide->top() == subtitle->bottom() + Metrics::betweenLines,
    });
}

void RZSelectDestinationCell::shouldShowTravelGuideMessage(bool shows)
{
    CityCell::shouldShowTravelGuideMessage(shows);
    // There may be no subtitle.
    const auto &besideCount = subtitleLabel()->text().isEmpty() ? cityNameLabel() : subtitleLabel();
    // The previous pair must go first, or a reused cell could have its block end at both the
    // subtitle and the guide message.
    deactivate(variableConstraints_);
    variableConstraints_ = activate({
        (shows ? travelGuideLabel() : subtitleLabel())->bottom() == texts_->bottom(),
        hotelCountLabel()->lastBaseline() == besideCount->lastBaseline(),
    });
}
