/*
 * Stacks the title over the segmented control and pins the stack to the content view on all four
 * sides, so the header's height can follow from its content.
 */
#include "DataSources/RZDefaultSegmentedHeaderView.h"

#include "Platform/Controls/UILabel.h"
#include "Platform/Controls/UISegmentedControl.h"
#include "Platform/Views/UIStackView.h"

RZDefaultSegmentedHeaderView::RZDefaultSegmentedHeaderView(const QString &reuseIdentifier)
    : RZSegmentedHeaderView(reuseIdentifier)
{
    // Zero lifts the line limit, so a long title wraps.
    titleLabel()->setNumberOfLines(0);
    const auto column = std::make_shared<UIStackView>();
    column->addArrangedSubview(titleLabel());
    column->addArrangedSubview(segmentedControl());
    column->setAxis(UILayoutConstraintAxis::Vertical);
    column->setSpacing(8);
    // Otherwise constraints made from the autoresizing mask would conflict with those below.
    column->setTranslatesAutoresizingMaskIntoConstraints(false);
    contentView()->addSubview(column);
    activate({
        column->leading() == contentView()->leading() + 15,
        column->trailing() == contentView()->trailing() - 15,
        column->top() == contentView()->top() + 16,
        column->bottom() == contentView()->bottom() - 10,
    });
}
