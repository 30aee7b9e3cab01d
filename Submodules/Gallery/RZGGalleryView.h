/*
 * Wraps a collection view that fills the whole view, together with its flow layout. Subclasses can
 * substitute another background or another size for the items, and the gallery controller reads
 * both through the virtual methods.
 */
#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"
#include "Platform/Scrolling/Collections/UICollectionViewFlowLayout.h"

// A gallery's items over its background.
class RZGGalleryView : public UIView
{
public:
    RZGGalleryView();

    UICollectionView &collectionView() const { return *collectionView_; }
    UICollectionViewFlowLayout &collectionViewFlowLayout() const { return *layout_; }
    virtual UIView &backgroundView() const { return *collectionView_->backgroundView(); }
    // The size in which the items are laid out.
    virtual QSizeF availableSize() const { return bounds().size(); }

    void layoutSubviews() override { collectionView_->setFrame(bounds()); }

protected:
    // Must stay declared before collectionView_, whose initializer uses it, because members are
    // initialized in the order of their declaration.
    const std::shared_ptr<UICollectionViewFlowLayout> layout_ = std::make_shared<UICollectionViewFlowLayout>();
    const std::shared_ptr<UICollectionView> collectionView_ = std::make_shared<UICollectionView>(QRectF(), layout_);
};
