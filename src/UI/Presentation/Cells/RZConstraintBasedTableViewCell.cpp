/*
 * Finds a cell's height from constraints on its content view. setFrame() passes the width to the
 * wrapping texts, and rowHeight() rebuilds the constraints before it measures. The list holds what
 * is installed; when it is empty, the next update fills it.
 */
#include "UI/Presentation/Cells/RZConstraintBasedTableViewCell.h"

#include "Platform/Foundation/Fields.h"

const Fields &RZConstraintBasedTableViewCell::fields() const
{
    static const Fields table = UITableViewCell::fields().with({
        property("preferredMaxLayoutWidth", &RZConstraintBasedTableViewCell::preferredMaxLayoutWidth,
                 &RZConstraintBasedTableViewCell::setPreferredMaxLayoutWidth),
    });
    return table;
}

void RZConstraintBasedTableViewCell::setPreferredMaxLayoutWidth(double width)
{
    // Frames of the same width stop here, without invalidating the intrinsic size again.
    if (!change("preferredMaxLayoutWidth", preferredMaxLayoutWidth_, width))
        return;
    setPreferredMaxLayoutWidthOfSubviews(*contentView(), width);
    invalidateIntrinsicContentSize();
}

void RZConstraintBasedTableViewCell::setFrame(const QRectF &frame)
{
    UITableViewCell::setFrame(frame);
    // A cell without a width keeps the previous value.
    if (frame.width() > 0)
        setPreferredMaxLayoutWidth(frame.width());
}

double RZConstraintBasedTableViewCell::rowHeight()
{
    // Forces a rebuild, so that margins and offsets changed since the last one count.
    setNeedsUpdateConstraints();
    updateConstraintsIfNeeded();
    // The bounds must already have the row's width. The target height of 0 asks for the smallest
    // height that the constraints allow.
    return contentView()->systemLayoutSizeFitting({bounds().width(), 0}, UILayoutPriorityRequired).height();
}

void RZConstraintBasedTableViewCell::setNeedsUpdateConstraints()
{
    contentView()->removeConstraints(std::exchange(currentConstraints_, {}));
    UITableViewCell::setNeedsUpdateConstraints();
}

void RZConstraintBasedTableViewCell::updateConstraints()
{
    if (!currentConstraints_.empty())
        return;
    currentConstraints_ = makeConstraints();
    contentView()->addConstraints(currentConstraints_);
}

LayoutConstraints RZConstraintBasedTableViewCell::makeConstraints()
{
    constexpr double lowestRow = 44;
    return {contentView()->height() >= lowestRow};
}
