#pragma once

#include "Platform/Scrolling/UICollectionViewLayoutAttributes.h"

// Tells the header above all sections how much of it there is.
class RZHeaderFlowLayoutAttributes : public UICollectionViewLayoutAttributes
{
public:
    // 1 for its full height, 0 for the least it shrinks to, and above 1 while it is drawn down.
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
