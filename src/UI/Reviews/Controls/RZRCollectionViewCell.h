/*
 * Wraps a view in a collection cell, stretches it over the content view and exposes it for
 * filling.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "Platform/Views/Arrangement.h"

// A cell that one view fills.
template <std::derived_from<UIView> Content>
class RZRCollectionViewCell : public UICollectionViewCell
{
public:
    RZRCollectionViewCell()
    {
        setIsAccessibilityElement(false); // what is inside is
        addFillingSubview(*contentView(), customContentView_);
    }

    const std::shared_ptr<Content> &customContentView() const { return customContentView_; }

private:
    // Created before the constructor body adds it; Content therefore needs a default constructor.
    const std::shared_ptr<Content> customContentView_ = std::make_shared<Content>();
};
