#pragma once

#include "Core/DataModel/Prices/Deal.h"
#include "Platform/Text/ParagraphStyle.h"
#include "Platform/Views/UIView.h"

// Rows of tags: the sale tag if the discount is large enough, then the deals in reverse order.
class DealsView : public UIView
{
public:
    // Lays the tags out and resizes the view. Without tags, the height is minus the row spacing, which cancels the
    // spacing that callers add.
    void configure(const std::vector<DealType> &deals, double rackRateDiscount, TextAlignment alignment, double width);
    static double heightWithDeals(const std::vector<DealType> &deals, double rackRateDiscount, double width);

private:
    struct Configuration
    {
        std::vector<DealType> deals;
        int salePercents;
        TextAlignment alignment;
        double width;
        QString language; // of the tags' texts

        friend bool operator==(const Configuration &, const Configuration &) = default;
    };

    std::vector<std::shared_ptr<UIView>> makeTags() const;

    std::optional<Configuration> configuration_;
};
