/*
 * Adds a color to the ordinary layout attributes and keeps it through copying and comparison done
 * by way of the base class.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"

#include <QColor>

// Layout attributes of the separator under an item. Not used yet.
class FlowLayoutWithSeparatorsSeparatorLayoutAttributes : public UICollectionViewLayoutAttributes
{
public:
    QColor separatorColor;

    std::shared_ptr<UICollectionViewLayoutAttributes> copy() const override
    {
        // Builds the derived type, since a copy of the base part alone would lose the color.
        return std::make_shared<FlowLayoutWithSeparatorsSeparatorLayoutAttributes>(*this);
    }
    bool isEqual(const UICollectionViewLayoutAttributes &other) const override
    {
        // The cast gives null for attributes of another type, which therefore compare as unequal.
        const auto *separator = dynamic_cast<const FlowLayoutWithSeparatorsSeparatorLayoutAttributes *>(&other);
        return separator && separator->separatorColor == separatorColor
            && UICollectionViewLayoutAttributes::isEqual(other);
    }
};
