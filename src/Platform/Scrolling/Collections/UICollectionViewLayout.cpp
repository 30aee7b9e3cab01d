/*
 * Routes requests for an element by its category to the method for cells, supplementary views or
 * decorations, so a subclass overrides only the specific ones. The default attributes for
 * appearing and disappearing elements come from the collection view's moves_, which is given the
 * layout as well. The link to the collection view can be null; invalidating then does nothing, and
 * the defaults for items and supplementary views return null.
 */
#include "Platform/Scrolling/Collections/UICollectionViewLayout.h"

#include "Platform/Scrolling/Collections/UICollectionView.h"

using Element = UICollectionElement;

UICollectionViewLayout::Attributes UICollectionViewLayout::layoutAttributesForElement(const Element &element)
{
    switch (element.category) {
    case UICollectionElementCategory::Cell: return layoutAttributesForItemAtIndexPath(element.path);
    case UICollectionElementCategory::SupplementaryView:
        return layoutAttributesForSupplementaryViewOfKind(element.kind, element.path);
    // Handled after the switch, so that the function ends in a return for any category.
    case UICollectionElementCategory::DecorationView: break;
    }
    return layoutAttributesForDecorationViewOfKind(element.kind, element.path);
}

// Passes the request on to the collection view. An override has to call this too, or the
// collection view isn't told.
void UICollectionViewLayout::invalidateLayout()
{
    if (collectionView_)
        collectionView_->invalidateLayout();
}

std::shared_ptr<UICollectionReusableView> UICollectionViewLayout::makeDecorationView(const QString &kind) const
{
    // For a kind that isn't registered, value() returns an empty function without adding an entry,
    // and the result is null.
    const auto make = decorations_.value(kind);
    return make ? make() : nullptr;
}

// Appearing and disappearing elements

UICollectionViewLayout::Attributes
UICollectionViewLayout::initialLayoutAttributesForAppearingItemAtIndexPath(const IndexPath &path)
{
    // The kind stays empty for cells, because elements are compared by kind as well as by path.
    return collectionView_ ? collectionView_->moves_.appearance({UICollectionElementCategory::Cell, {}, path}, *this)
                           : nullptr;
}

UICollectionViewLayout::Attributes
UICollectionViewLayout::finalLayoutAttributesForDisappearingItemAtIndexPath(const IndexPath &path)
{
    return collectionView_ ? collectionView_->moves_.disappearance({UICollectionElementCategory::Cell, {}, path}, *this)
                           : nullptr;
}

UICollectionViewLayout::Attributes
UICollectionViewLayout::initialLayoutAttributesForAppearingSupplementaryElementOfKind(const QString &kind,
                                                                                      const IndexPath &path)
{
    return collectionView_
        ? collectionView_->moves_.appearance({UICollectionElementCategory::SupplementaryView, kind, path}, *this)
        : nullptr;
}

UICollectionViewLayout::Attributes
UICollectionViewLayout::finalLayoutAttributesForDisappearingSupplementaryElementOfKind(const QString &kind,
                                                                                       const IndexPath &path)
{
    return collectionView_
        ? collectionView_->moves_.disappearance({UICollectionElementCategory::SupplementaryView, kind, path}, *this)
        : nullptr;
}

UICollectionViewLayout::Attributes
UICollectionViewLayout::initialLayoutAttributesForAppearingElement(const Element &element)
{
    switch (element.category) {
    case UICollectionElementCategory::Cell: return initialLayoutAttributesForAppearingItemAtIndexPath(element.path);
    case UICollectionElementCategory::SupplementaryView:
        return initialLayoutAttributesForAppearingSupplementaryElementOfKind(element.kind, element.path);
    case UICollectionElementCategory::DecorationView: break;
    }
    // Decorations have no overridable method for this, so they go straight to moves_, which
    // requires collectionView_ to be set.
    return collectionView_->moves_.appearance(element, *this);
}

UICollectionViewLayout::Attributes
UICollectionViewLayout::finalLayoutAttributesForDisappearingElement(const Element &element)
{
    switch (element.category) {
    case UICollectionElementCategory::Cell: return finalLayoutAttributesForDisappearingItemAtIndexPath(element.path);
    case UICollectionElementCategory::SupplementaryView:
        return finalLayoutAttributesForDisappearingSupplementaryElementOfKind(element.kind, element.path);
    case UICollectionElementCategory::DecorationView: break;
    }
    return collectionView_->moves_.disappearance(element, *this);
}
