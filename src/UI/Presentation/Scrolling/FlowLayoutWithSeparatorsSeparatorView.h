/*
 * Takes its background color from the layout attributes applied to it, so the color is chosen by
 * whoever fills in those attributes.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionReusableView.h"
#include "UI/Presentation/Scrolling/FlowLayoutWithSeparatorsSeparatorLayoutAttributes.h"

// Not used yet.
class FlowLayoutWithSeparatorsSeparatorView : public UICollectionReusableView
{
public:
    void applyLayoutAttributes(const UICollectionViewLayoutAttributes &attributes) override
    {
        using Attributes = FlowLayoutWithSeparatorsSeparatorLayoutAttributes;
        // Attributes of another type leave the current background as it is.
        if (const auto *separator = dynamic_cast<const Attributes *>(&attributes))
            setBackgroundColor(separator->separatorColor);
    }
};
