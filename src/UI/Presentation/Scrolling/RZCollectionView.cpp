/*
 * Mirrors the whole view for right-to-left languages and mirrors each dequeued cell again, so that
 * items run from the right while their content still reads normally. The view's own flip is
 * renewed on joining a superview and on a language change.
 */
#include "UI/Presentation/Scrolling/RZCollectionView.h"

#include "Platform/Views/UIApplication.h"

void RZCollectionView::flipIfNeeded(UIView &view) const
{
    const bool isFlipped = scrollsInUserInterfaceLayoutDirection_ && UIApplication::shared().isRightToLeft();
    // The scale of 1 also undoes an earlier flip.
    view.setTransform(QTransform::fromScale(isFlipped ? -1 : 1, 1));
}

void RZCollectionView::willMoveToSuperview(UIView *superview)
{
    UICollectionView::willMoveToSuperview(superview);
    flipIfNeeded(*this);
}

void RZCollectionView::languageDidChange()
{
    flipIfNeeded(*this);
    UICollectionView::languageDidChange();
}

std::shared_ptr<UICollectionViewCell>
RZCollectionView::dequeueReusableCellWithReuseIdentifier(const QString &identifier, const IndexPath &path)
{
    auto cell = UICollectionView::dequeueReusableCellWithReuseIdentifier(identifier, path);
    if (cell)
        flipIfNeeded(*cell);
    return cell;
}
