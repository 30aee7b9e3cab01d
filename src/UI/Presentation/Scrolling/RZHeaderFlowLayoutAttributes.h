#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"

// Layout attributes of the parallax header.
class RZHeaderFlowLayoutAttributes : public UICollectionViewLayoutAttributes
{
public:
    // 1 at full height, 0 at minimum height, above 1 while stretched.
    double progressiveness = 0;

    std::shared_ptr<UICollectionViewLayoutAttributes> copy() const override
    {
        return std::make_shared<RZHeaderFlowLayoutAttributes>(*this);
    }
    bool isEqual(const UICollectionViewLayoutAttributes &other) const override
    {
        const auto *header = dynamic_cast<const RZHeaderFlowLayoutAttributes *>(&other);
        return header && header->progressiveness == progressiveness && UICollectionViewLayoutAttributes::isEqual(other);
    }
};
