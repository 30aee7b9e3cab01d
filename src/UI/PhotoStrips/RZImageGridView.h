#pragma once

#include "UI/PhotoStrips/RZImageGridCellView.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"

// A grid of square photos, which its owner loads and hands over.
class RZImageGridView : public FrameLayoutView
{
public:
    explicit RZImageGridView(double cellSpacing = 0) : cellSpacing_(cellSpacing) {}

    void setNumberOfPhotos(int count);
    void setNumberOfColumns(int count);
    // An index without a cell is ignored.
    void setPhoto(const UIImage &photo, int index);
    void setShowsActivityIndicator(bool shows, int index);
    QSizeF itemSize(double width) const;

    QSizeF intrinsicContentSize() const override { return {noIntrinsicMetric, sizeThatFits(bounds().size()).height()}; }
    std::optional<double> intrinsicHeightForWidth(double width) const override
    {
        return sizeThatFits({width, 0}).height();
    }

    std::function<void(int index)> tapHandler;

private:
    void addCell();
    bool hasCell(int index) const { return index >= 0 && index < numberOfPhotos_; }
    QSizeF arrange(const FrameLayout &layout) const override;

    const double cellSpacing_;
    std::vector<std::shared_ptr<RZImageGridCellView>> cellViews_; // spare ones are hidden
    int numberOfPhotos_ = 0;
    int numberOfColumns_ = 4;
};
