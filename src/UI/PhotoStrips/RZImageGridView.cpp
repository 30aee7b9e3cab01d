/*
 * Lays out a given number of square photos in rows and reports taps by index. Cells are created
 * when the count first needs them and are then kept, so hasCell(), which goes by the count and not
 * by the existing cells, decides what is shown and which calls take effect.
 */
#include "UI/PhotoStrips/RZImageGridView.h"

#include "Core/Localization/TranslatedStrings.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"

void RZImageGridView::setNumberOfPhotos(int count)
{
    numberOfPhotos_ = count;
    while (std::ssize(cellViews_) < count)
        addCell();
    for (int index = 0; const auto &cell : cellViews_)
        cell->setHidden(!hasCell(index++));
    invalidateIntrinsicContentSize();
    setNeedsLayout();
}

void RZImageGridView::addCell()
{
    // The index can be fixed at creation because cells are never removed or reordered. The label
    // counts from 1.
    const int index = int(cellViews_.size());
    const auto cell = cellViews_.emplace_back(std::make_shared<RZImageGridCellView>());
    cell->setAccessibilityLabel(translatedStringForTag("review_photo_number", index + 1));
    cell->addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this, index] {
        if (tapHandler)
            tapHandler(index);
    }));
    addSubview(cell);
}

void RZImageGridView::setNumberOfColumns(int count)
{
    Q_ASSERT(count > 0);
    numberOfColumns_ = count;
    setNeedsLayout();
}

void RZImageGridView::setPhoto(const UIImage &photo, int index)
{
    if (hasCell(index))
        cellViews_[size_t(index)]->setPhoto(photo);
}

void RZImageGridView::setShowsActivityIndicator(bool shows, int index)
{
    if (hasCell(index))
        cellViews_[size_t(index)]->setShowsActivityIndicator(shows);
}

QSizeF RZImageGridView::itemSize(double width) const
{
    // Rounded down so that a full row fits: 4 columns with a spacing of 2 in a width of 375 give
    // (375 - 3 * 2) / 4 = 92.25, so 92.
    const double side = std::floor((width - (numberOfColumns_ - 1) * cellSpacing_) / numberOfColumns_);
    return {side, side};
}

QSizeF RZImageGridView::arrange(const FrameLayout &layout) const
{
    const QSizeF size = itemSize(layout.width());
    const double step = size.width() + cellSpacing_;
    QRectF frame;
    for (int index = 0; index < numberOfPhotos_; ++index) {
        const auto [row, column] = std::div(index, numberOfColumns_);
        frame = {{column * step, row * step}, size};
        layout.place(*cellViews_[size_t(index)], frame);
    }
    // The last photo is in the lowest row, so its frame gives the height. Without photos, the
    // frame stays empty and the height is 0.
    return {layout.width(), frame.bottom()};
}
