#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"
#include "Platform/Views/UIView.h"

// Base class of the views that a collection view recycles.
class UICollectionReusableView : public UIView
{
public:
    using UIView::UIView;

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    virtual void prepareForReuse() {}
    // Called whenever the layout gives the view new attributes.
    virtual void applyLayoutAttributes(const UICollectionViewLayoutAttributes &) {}

private:
    friend class UICollectionView;

    QString reuseIdentifier_;
    std::shared_ptr<UICollectionViewLayoutAttributes> attributes_; // last applied
};
