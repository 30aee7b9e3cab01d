#pragma once

#include "Platform/Views/UIView.h"

// A row of equal squares that fills its width. Its height follows from that.
class RZHorizontalDistributionView : public UIView
{
public:
    // The spacing is a fraction of a square's side.
    RZHorizontalDistributionView(const std::vector<std::shared_ptr<UIView>> &squares, double relativeSpacing);

    QSizeF sizeOfIndividualArrangedSubview() const;

    void layoutSubviews() override;

private:
    double sideForWidth(double width) const;

    const double relativeSpacing_;
};
