/*
 * Computes one frame for each subview, row by row, and uses the same frames for measuring and for
 * layout, so both wrap at the same places for a given width.
 */
#include "UI/DesignSystem/Labels/TagListView.h"

std::vector<QRectF> TagListView::tagFrames(double width) const
{
    std::vector<QRectF> frames;
    QPointF next;
    for (const auto &tag : subviews()) {
        QSizeF size = tag->intrinsicContentSize();
        size.setWidth(std::min(size.width(), width));
        // A tag is never wider than the row, so the first one can't wrap and frames has an element
        // when back() is read.
        if (next.x() + size.width() > width)
            next = {0, frames.back().bottom() + spacing_};
        frames.emplace_back(next, size);
        next.rx() += size.width() + spacing_;
    }
    return frames;
}

QSizeF TagListView::sizeThatFits(const QSizeF &size) const
{
    // Tags of one row can differ in height.
    double bottom = 0;
    for (const QRectF &frame : tagFrames(size.width()))
        bottom = std::max(bottom, frame.bottom());
    return {size.width(), bottom};
}

std::optional<double> TagListView::intrinsicHeightForWidth(double width) const
{
    return sizeThatFits({width, 0}).height();
}

void TagListView::layoutSubviews()
{
    const double width = bounds().width();
    std::vector<QRectF> frames = tagFrames(width);
    for (size_t index = 0; index < frames.size(); ++index) {
        // Mirrors the frame: in a width of 100, one from 10 to 40 moves to 60 to 90.
        if (isRightToLeft())
            frames[index].moveRight(width - frames[index].left());
        subviews()[index]->setFrame(frames[index]);
    }
}
