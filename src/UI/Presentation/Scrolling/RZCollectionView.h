#pragma once

#include "Platform/Scrolling/UICollectionView.h"

// Scrolls in the direction in which texts are read: the view is mirrored, and each cell once more.
class RZCollectionView : public UICollectionView
{
public:
    using UICollectionView::UICollectionView;

    // Before it enters its superview.
    void setScrollsInUserInterfaceLayoutDirection(bool scrolls) { scrollsInUserInterfaceLayoutDirection_ = scrolls; }

    using UICollectionView::dequeueReusableCellWithReuseIdentifier;
    std::shared_ptr<UICollectionViewCell> dequeueReusableCellWithReuseIdentifier(const QString &identifier,
                                                                                 const IndexPath &path) override;

protected:
    void willMoveToSuperview(UIView *superview) override;

private:
    void flipIfNeeded(UIView &view) const;

    bool scrollsInUserInterfaceLayoutDirection_ = true;
};
