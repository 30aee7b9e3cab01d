/*
 * Lays out its subviews as equal squares with gaps in proportion to their side, and ties its
 * height to its width by the same formula.
 */
#include "UI/Loyalty/RZHorizontalDistributionView.h"

RZHorizontalDistributionView::RZHorizontalDistributionView(const std::vector<std::shared_ptr<UIView>> &squares,
                                                           double relativeSpacing)
    : relativeSpacing_(std::max(relativeSpacing, 0.0))
{
    for (const auto &square : squares)
        addSubview(square);
    // The ratio is fixed here, so the squares have to be added first.
    activate({height() == width() * sideForWidth(1)});
}

double RZHorizontalDistributionView::sideForWidth(double width) const
{
    const auto count = double(subviews().size());
    // There is one gap fewer than squares. Three squares with a spacing of 0.5 at a width of 400
    // give 400 / 4 = 100, placed at 0, 150 and 300.
    return count == 0 ? 0 : width / (count + (count - 1) * relativeSpacing_);
}

QSizeF RZHorizontalDistributionView::sizeOfIndividualArrangedSubview() const
{
    const double side = sideForWidth(bounds().width());
    return {side, side};
}

void RZHorizontalDistributionView::layoutSubviews()
{
    const double side = sideForWidth(bounds().width());
    double leading = 0;
    for (const auto &square : subviews()) {
        square->setFrame(inReadingDirection({leading, 0, side, side}));
        leading += side * (1 + relativeSpacing_);
    }
}
