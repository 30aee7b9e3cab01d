/*
 * Builds the collection view with gaps of 1 and a background view of its own.
 */
#include "Gallery/RZGGalleryView.h"

RZGGalleryView::RZGGalleryView()
{
    setClipsToBounds(true);
    layout_->setMinimumLineSpacing(1);
    layout_->setMinimumInteritemSpacing(1);
    collectionView_->setBackgroundColor(Qt::transparent);
    // The base backgroundView() dereferences this view, so it has to exist.
    collectionView_->setBackgroundView(std::make_shared<UIView>());
    addSubview(collectionView_);
}
