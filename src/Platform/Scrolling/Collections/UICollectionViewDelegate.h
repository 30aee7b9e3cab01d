/*
 * A callback interface in which the collection methods have defaults, so an implementer overrides
 * only what it cares about. The questions about highlighting, selecting and deselecting default to
 * yes, and the notifications do nothing. Since it extends the scroll view delegate, one object can
 * take both scrolling and collection callbacks.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionViewCell.h"
#include "Platform/Scrolling/UIScrollView.h"

class UICollectionView;

// Receives a collection view's display and selection callbacks, and can veto selection.
class UICollectionViewDelegate : public UIScrollViewDelegate
{
public:
    virtual bool collectionViewShouldHighlightItemAtIndexPath(UICollectionView &, const IndexPath &) { return true; }
    virtual void collectionViewDidHighlightItemAtIndexPath(UICollectionView &, const IndexPath &) {}
    virtual void collectionViewDidUnhighlightItemAtIndexPath(UICollectionView &, const IndexPath &) {}
    virtual bool collectionViewShouldSelectItemAtIndexPath(UICollectionView &, const IndexPath &) { return true; }
    virtual bool collectionViewShouldDeselectItemAtIndexPath(UICollectionView &, const IndexPath &) { return true; }
    virtual void collectionViewDidSelectItemAtIndexPath(UICollectionView &, const IndexPath &) {}
    virtual void collectionViewDidDeselectItemAtIndexPath(UICollectionView &, const IndexPath &) {}

    virtual void collectionViewWillDisplayCell(UICollectionView &, UICollectionViewCell &, const IndexPath &) {}
    virtual void collectionViewDidEndDisplayingCell(UICollectionView &, UICollectionViewCell &, const IndexPath &) {}
    // Supplementary views get callbacks of their own, which add the kind, because an index path
    // alone doesn't tell views of different kinds apart.
    virtual void collectionViewWillDisplaySupplementaryView(UICollectionView &, UICollectionReusableView &,
                                                            const QString & /*kind*/, const IndexPath &)
    {
    }
    virtual void collectionViewDidEndDisplayingSupplementaryView(UICollectionView &, UICollectionReusableView &,
                                                                 const QString & /*kind*/, const IndexPath &)
    {
    }
};
