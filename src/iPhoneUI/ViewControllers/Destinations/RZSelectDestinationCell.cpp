/*
 * Arranges the labels inherited from CityCell with constraints instead of computed frames. The
 * header's layoutSubviews() goes straight to UITableViewCell, so the frame arithmetic of CityCell
 * doesn't interfere. The name takes the full width, the subtitle shares its line with the count,
 * and the travel guide hint comes last. Showing or hiding the hint switches which label ends the
 * text block.
 */
#include "iPhoneUI/ViewControllers/Destinations/RZSelectDestinationCell.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Layout/UILayoutGuide.h"
#include "iPhoneUI/ViewControllers/Destinations/DestinationRowMetrics.h"

RZSelectDestinationCell::RZSelectDestinationCell(const QString &reuseIdentifier) : CityCell(reuseIdentifier)
{
    constexpr double smallestCountScale = 0.55;
    hotelCountLabel()->setMinimumScaleFactor(smallestCountScale);
    // Otherwise the labels' frames would be turned into constraints of their own and conflict with
    // those from arrange().
    for (const auto &view : contentView()->subviews())
        view->setTranslatesAutoresizingMaskIntoConstraints(false);
    arrange();
}

void RZSelectDestinationCell::arrange()
{
    using Metrics = DestinationRowMetrics;
    // The count gets at most three tenths of the width, 96 of 320. A longer text has to shrink,
    // down to the 0.55 set in the constructor.
    constexpr double largestCountShare = 0.3, besideCount = 7;
    const auto &content = contentView();
    const auto &name = cityNameLabel(), &subtitle = subtitleLabel(), &count = hotelCountLabel(),
               &guide = travelGuideLabel();
    // A name that stands alone stands in the middle.
    const auto texts = std::make_shared<UILayoutGuide>();
    content->addLayoutGuide(texts);
    // Keeps the count as narrow as its text, so that spare width goes to the subtitle.
    count->setContentHuggingPriority(UILayoutPriorityDefaultHigh, UILayoutConstraintAxis::Horizontal);
    // The text block is centred and has a minimum distance from the top, which by symmetry also
    // holds at the bottom. Tall texts therefore make the row grow beyond its smallest height.
    activate({
        content->height() >= Metrics::smallestHeight,
        texts->leading() == content->leading() + Metrics::leading,
        texts->trailing() == content->trailing() - Metrics::trailing,
        texts->top() >= content->top() + Metrics::vertical,
        texts->centerY() == content->centerY(),
        name->leading() == texts->leading(),
        name->trailing() == texts->trailing(),
        name->top() == texts->top(),
        subtitle->leading() == texts->leading(),
        subtitle->trailing() == count->leading() - besideCount,
        subtitle->top() == name->bottom() + Metrics::betweenLines,
        count->trailing() == texts->trailing(),
        count->width() <= content->width() * largestCountShare,
        count->lastBaseline() == subtitle->lastBaseline(),
        guide->leading() == texts->leading(),
        guide->trailing() == texts->trailing(),
        guide->top() == subtitle->bottom() + Metrics::betweenLines,
    });
    // Created but not activated, because the hint starts out hidden.
    withGuide_ = {guide->bottom() == texts->bottom()};
    withoutGuide_ = activate({subtitle->bottom() == texts->bottom()});
}

void RZSelectDestinationCell::shouldShowTravelGuideMessage(bool shows)
{
    CityCell::shouldShowTravelGuideMessage(shows);
    // The old set goes before the new one comes. With both active, the hint would have to end
    // level with the subtitle it is placed under.
    deactivate(shows ? withoutGuide_ : withGuide_);
    activate(shows ? withGuide_ : withoutGuide_);
}
