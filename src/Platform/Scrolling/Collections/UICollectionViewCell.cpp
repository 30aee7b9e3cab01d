/*
 * Implements a cell as a content view with optional background views, and derives its marked look
 * from two flags. The setters for selection and highlighting record a change and then call
 * showState, which updates the contents and the selected background together. Measuring and the
 * accessibility label are delegated to the content view.
 */
#include "Platform/Scrolling/Collections/UICollectionViewCell.h"

#include "Platform/Foundation/Fields.h"
#include "Platform/Scrolling/CellContents.h"
#include "Platform/Scrolling/Collections/UICollectionView.h"

UICollectionViewCell::UICollectionViewCell(const QRectF &frame)
    : UICollectionReusableView(frame), contentView_(std::make_shared<UIView>(bounds()))
{
    contentView_->setAutoresizingMask(FlexibleSize);
    addSubview(contentView_);
}

const Fields &UICollectionViewCell::fields() const
{
    // Built once and shared by all cells; it extends the table of the base class.
    static const Fields table = UICollectionReusableView::fields().with({
        property("selected", &UICollectionViewCell::isSelected, &UICollectionViewCell::setSelected),
        property("highlighted", &UICollectionViewCell::isHighlighted, &UICollectionViewCell::setHighlighted),
    });
    return table;
}

void UICollectionViewCell::setBackgroundView(std::shared_ptr<UIView> view)
{
    replaceBackground(*this, backgroundView_, std::move(view));
}

void UICollectionViewCell::setSelectedBackgroundView(std::shared_ptr<UIView> view)
{
    // The last argument says whether a plain background exists, since the selected one belongs
    // above it. Calling showState afterwards gives the new view the right visibility at once.
    replaceBackground(*this, selectedBackgroundView_, std::move(view), backgroundView_ != nullptr);
    showState();
}

void UICollectionViewCell::setSelected(bool selected)
{
    if (change("selected", selected_, selected))
        showState();
}

void UICollectionViewCell::setHighlighted(bool highlighted)
{
    if (change("highlighted", highlighted_, highlighted))
        showState();
}

void UICollectionViewCell::showState()
{
    // Either flag is enough, so a selected cell stays marked when its highlight ends.
    const bool isMarked = selected_ || highlighted_;
    highlightContents(*contentView_, isMarked);
    if (selectedBackgroundView_)
        selectedBackgroundView_->setHidden(!isMarked);
}

void UICollectionViewCell::prepareForReuse()
{
    // Uses the virtual setters, so subclasses that override them also reset their own look.
    setHighlighted(false);
    setSelected(false);
}

QSizeF UICollectionViewCell::systemLayoutSizeFitting(const QSizeF &target, float horizontalPriority,
                                                     float verticalPriority)
{
    return contentView_->systemLayoutSizeFitting(target, horizontalPriority, verticalPriority);
}

QString UICollectionViewCell::defaultAccessibilityLabel() const
{
    return accessibilityTextOfContents(*contentView_);
}

bool UICollectionViewCell::accessibilityActivate()
{
    // The usual activation comes first; only if it declines does the collection view activate the
    // cell, provided it is the direct superview.
    auto *collection = dynamic_cast<UICollectionView *>(superview());
    return UIView::accessibilityActivate() || (collection && collection->activate(*this));
}
