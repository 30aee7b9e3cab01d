#pragma once

#include "Platform/Scrolling/UICollectionViewLayoutAttributes.h"
#include "Platform/Views/UIView.h"

// A view that a collection shows at one place after the other.
class UICollectionReusableView : public UIView
{
public:
    using UIView::UIView;

    const QString &reuseIdentifier() const { return reuseIdentifier_; }
    virtual void prepareForReuse() {}
    // Whenever it gets another place or another look from the layout.
    virtual void applyLayoutAttributes(const UICollectionViewLayoutAttributes &) {}
    // What suits the content better than the attributes that the layout has for it.
    virtual std::shared_ptr<UICollectionViewLayoutAttributes>
    preferredLayoutAttributesFittingAttributes(const UICollectionViewLayoutAttributes &attributes);

private:
    friend class UICollectionView;

    QString reuseIdentifier_;
    std::shared_ptr<UICollectionViewLayoutAttributes> attributes_; // applied last
    QSizeF preferredSize_;                                         // as it said last
};
