#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewLayoutAttributes.h"

#include <map>
#include <vector>

class ListMapping;
class UICollectionViewLayout;

// Where a collection view's elements come from and go to in an update.
class CollectionMoves
{
public:
    using Attributes = std::shared_ptr<UICollectionViewLayoutAttributes>;

    // Call before the data changes, with the visible elements and those that may become visible.
    void begin(const QRectF &bounds, const std::vector<Attributes> &elements);
    void setMapping(const ListMapping &mapping) { mapping_ = &mapping; }
    void end();

    const QRectF &boundsBefore() const { return boundsBefore_; }
    bool isUpdate() const { return mapping_; }
    // The element after the update. Its path is empty if it has been deleted.
    UICollectionElement after(const UICollectionElement &before) const;

    // An element's attributes before it appears or after it disappears: its old or new position if it has one,
    // otherwise transparent.
    Attributes appearance(const UICollectionElement &element, UICollectionViewLayout &layout) const;
    Attributes disappearance(const UICollectionElement &element, UICollectionViewLayout &layout) const;

private:
    const ListMapping *mapping_ = nullptr;
    QRectF boundsBefore_;
    std::map<UICollectionElement, Attributes> before_;
};
