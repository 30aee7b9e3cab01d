#pragma once

#include "Platform/Scrolling/Collections/UICollectionView.h"

// Supports right-to-left scrolling by mirroring the view and mirroring each cell back.
class RZCollectionView : public UICollectionView
{
public:
    using UICollectionView::UICollectionView;

    // Set this before adding the view to its superview.
    void setScrollsInUserInterfaceLayoutDirection(bool scrolls) { scrollsInUserInterfaceLayoutDirection_ = scrolls; }

    using UICollectionView::dequeueReusableCellWithReuseIdentifier;
    std::shared_ptr<UICollectionViewCell> dequeueReusableCellWithReuseIdentifier(const QString &identifier,
                                                                                 const IndexPath &path) override;

protected:
    void willMoveToSuperview(UIView *superview) override;
    void languageDidChange() override;

private:
    void flipIfNeeded(UIView &view) const;

    bool scrollsInUserInterfaceLayoutDirection_ = true;
};
