#pragma once

#include "Platform/Scrolling/Collections/UICollectionReusableView.h"
#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"
#include "Platform/Scrolling/ListChange.h"

class UICollectionView;

// Computes the positions of a collection view's elements.
class UICollectionViewLayout : public Object
{
public:
    using Attributes = std::shared_ptr<UICollectionViewLayoutAttributes>;

    UICollectionView *collectionView() const { return collectionView_.get(); }

    // Called once after each invalidation, before any query.
    virtual void prepareLayout() {}
    virtual QSizeF collectionViewContentSize() { return {}; }
    virtual UICollectionViewElements layoutAttributesForElementsInRect(const QRectF &) { return {}; }
    virtual Attributes layoutAttributesForItemAtIndexPath(const IndexPath &) { return nullptr; }
    virtual Attributes layoutAttributesForSupplementaryViewOfKind(const QString &, const IndexPath &)
    {
        return nullptr;
    }
    virtual Attributes layoutAttributesForDecorationViewOfKind(const QString &, const IndexPath &) { return nullptr; }
    Attributes layoutAttributesForElement(const UICollectionElement &element);

    // The layout is recomputed before the next frame.
    virtual void invalidateLayout();
    // Called on every scroll step with the new bounds, before they are applied.
    virtual bool shouldInvalidateLayoutForBoundsChange(const QRectF &) { return false; }

    // Called before and after an update animation. Elements with null attributes fade in and out.
    virtual void prepareForCollectionViewUpdates(const std::vector<ListChange> &) {}
    virtual void finalizeCollectionViewUpdates() {}
    virtual Attributes initialLayoutAttributesForAppearingItemAtIndexPath(const IndexPath &path);
    virtual Attributes finalLayoutAttributesForDisappearingItemAtIndexPath(const IndexPath &path);
    virtual Attributes initialLayoutAttributesForAppearingSupplementaryElementOfKind(const QString &kind,
                                                                                     const IndexPath &path);
    virtual Attributes finalLayoutAttributesForDisappearingSupplementaryElementOfKind(const QString &kind,
                                                                                      const IndexPath &path);

    // Decorations belong to the layout, not to the data.
    template <std::derived_from<UICollectionReusableView> View>
    void registerClassForDecorationViewOfKind(const QString &kind)
    {
        decorations_[kind] = [] { return std::make_shared<View>(); };
    }
    std::shared_ptr<UICollectionReusableView> makeDecorationView(const QString &kind) const;

private:
    friend class UICollectionView;

    Attributes initialLayoutAttributesForAppearingElement(const UICollectionElement &element);
    Attributes finalLayoutAttributesForDisappearingElement(const UICollectionElement &element);

    Weak<UICollectionView> collectionView_;
    QHash<QString, std::function<std::shared_ptr<UICollectionReusableView>()>> decorations_;
};
