#pragma once

#include "Platform/Scrolling/ListChange.h"
#include "Platform/Scrolling/UICollectionReusableView.h"
#include "Platform/Scrolling/UICollectionViewLayoutAttributes.h"
#include "Platform/Scrolling/UICollectionViewLayoutInvalidationContext.h"

class ListMapping;
class UICollectionView;

// Says where everything in a collection stands.
class UICollectionViewLayout : public Object
{
public:
    using Attributes = std::shared_ptr<UICollectionViewLayoutAttributes>;
    using Context = UICollectionViewLayoutInvalidationContext;

    UICollectionView *collectionView() const { return collectionView_.get(); }

    // Once after each invalidation, before anything else is asked.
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

    // Everything is placed anew before it is next seen.
    virtual void invalidateLayout();
    virtual void invalidateLayoutWithContext(const Context &context);
    // Asked with the new bounds while the old ones still hold, at every step of scrolling.
    virtual bool shouldInvalidateLayoutForBoundsChange(const QRectF &) { return false; }
    virtual std::unique_ptr<Context> invalidationContextForBoundsChange(const QRectF &) const;

    // Where scrolling comes to rest, and where the content stands after a change.
    virtual QPointF targetContentOffsetForProposedContentOffset(const QPointF &proposed, const QPointF & /*velocity*/)
    {
        return proposed;
    }
    virtual QPointF targetContentOffsetForProposedContentOffset(const QPointF &proposed) { return proposed; }

    // Whether cells may choose their size, and then: whether one that wants other attributes than it has changes
    // anything.
    virtual bool asksCellsForTheirSize() const { return false; }
    virtual bool
    shouldInvalidateLayoutForPreferredLayoutAttributes(const UICollectionViewLayoutAttributes & /*preferred*/,
                                                       const UICollectionViewLayoutAttributes & /*original*/)
    {
        return false;
    }
    virtual std::unique_ptr<Context>
    invalidationContextForPreferredLayoutAttributes(const UICollectionViewLayoutAttributes &preferred,
                                                    const UICollectionViewLayoutAttributes &original);

    // Frame the movement from one state of the data to the next. Without attributes an element comes and goes by
    // fading.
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

protected:
    // Lets a layout keep what it knows of elements that have moved.
    virtual void dataChanged(const ListMapping &) {}

private:
    friend class UICollectionView;

    Attributes initialLayoutAttributesForAppearingElement(const UICollectionElement &element);
    Attributes finalLayoutAttributesForDisappearingElement(const UICollectionElement &element);

    Weak<UICollectionView> collectionView_;
    QHash<QString, std::function<std::shared_ptr<UICollectionReusableView>()>> decorations_;
};
