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
    // Lets the view adjust the layout's attributes to fit its content.
    virtual std::shared_ptr<UICollectionViewLayoutAttributes>
    preferredLayoutAttributesFittingAttributes(const UICollectionViewLayoutAttributes &attributes);

private:
    friend class UICollectionView;

    QString reuseIdentifier_;
    std::shared_ptr<UICollectionViewLayoutAttributes> attributes_; // last applied
    QSizeF preferredSize_;                                         // last returned
};
