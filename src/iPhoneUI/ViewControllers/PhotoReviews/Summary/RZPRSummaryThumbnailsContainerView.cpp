/*
 * Arranges captioned photos in a centred square of two columns. addPhoto appends a cell, and its
 * position in cells_ then serves as the index for setPhoto, for the taps and for the place in the
 * grid. The layout measures all titles first and gives every cell the same title height, so the
 * images come out equally large and level with each other.
 */
#include "iPhoneUI/ViewControllers/PhotoReviews/Summary/RZPRSummaryThumbnailsContainerView.h"

#include "Core/Support/IconGlyph.h"
#include "Platform/Controls/PressableControl.h"
#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"

// Shows one photo above its title. The camera icon has the same frame as the image view and lies
// behind it, so it can be seen as long as there is no image.
class RZPRSummaryThumbnailsContainerView::Cell : public PressableControl
{
public:
    explicit Cell(const QString &title) : titleLabel_(styledLabel(resvanaSubtitleLight(), resvanaNavyBlueColor01(), 0))
    {
        titleLabel_->setText(title);
        titleLabel_->setTextAlignment(TextAlignment::Center);
        cameraIcon_->setTextAlignment(TextAlignment::Center);
        imageView_->setContentMode(UIViewContentMode::ScaleAspectFill);
        imageView_->setClipsToBounds(true);
        imageView_->layer()->setBorderWidth(1);
        imageView_->layer()->setBorderColor(resvanaNavyBlueColor01());
        // The order matters: the icon comes before the image view, so a photo covers it.
        for (const std::shared_ptr<UIView> &view :
             std::initializer_list<std::shared_ptr<UIView>>{cameraIcon_, imageView_, titleLabel_})
            addSubview(view);
    }

    void setPhoto(const UIImage &photo) { imageView_->setImage(photo); }
    // Rounded up so that a fraction of a point doesn't cut off the last line.
    double titleHeight(const QSizeF &room) const { return std::ceil(titleLabel_->sizeThatFits(room).height()); }
    void arrange(const QRectF &frame, double titleHeight)
    {
        setFrame(frame);
        // The image is the largest square that fits above the title. In a cell of 145 by 145 with
        // a title height of 30, the image area is 115 high, so the side is 115 and the image
        // starts at x = 15, y = 0.
        const double imageArea = frame.height() - titleHeight, side = std::min(frame.width(), imageArea);
        imageView_->setFrame({(frame.width() - side) / 2, (imageArea - side) / 2, side, side});
        cameraIcon_->setFrame(imageView_->frame());
        titleLabel_->setFrame({0, imageArea, frame.width(), titleHeight});
    }

protected:
    QString defaultAccessibilityLabel() const override { return titleLabel_->text(); }

private:
    const std::shared_ptr<UILabel> titleLabel_;
    const std::shared_ptr<UIImageView> imageView_ = std::make_shared<UIImageView>();
    const std::shared_ptr<UILabel> cameraIcon_ =
        labelWithCustomFont(resvanaFontWithSize(25), IconGlyph::camera, resvanaGrayColor());
};

void RZPRSummaryThumbnailsContainerView::addPhoto(const UIImage &photo, const QString &title)
{
    const auto cell = cells_.emplace_back(std::make_shared<Cell>(title));
    cell->setPhoto(photo);
    // Decided once, when the cell is added, so didSelectThumbnail has to be set before the first
    // photo.
    cell->setUserInteractionEnabled(bool(didSelectThumbnail));
    cell->onTap([this, index = cells_.size() - 1] { didSelectThumbnail(index); });
    addSubview(cell);
}

// The index must belong to a cell that was added before; it isn't checked.
void RZPRSummaryThumbnailsContainerView::setPhoto(const UIImage &photo, size_t index)
{
    cells_[index]->setPhoto(photo);
}

void RZPRSummaryThumbnailsContainerView::layoutSubviews()
{
    constexpr double gap = 10;
    // With bounds of 320 by 300, the side is 300, the origin (10, 0), and each cell (300 - 10) / 2
    // = 145 wide and high.
    const double side = std::min(bounds().width(), bounds().height());
    const QPointF origin((bounds().width() - side) / 2, (bounds().height() - side) / 2);
    const QSizeF size((side - gap) / 2, (side - gap) / 2);
    double titleHeight = 0;
    for (const auto &cell : cells_)
        titleHeight = std::max(titleHeight, cell->titleHeight(size));
    for (size_t index = 0; index < cells_.size(); ++index) {
        // Right-to-left layouts swap the columns: index 0 goes to column 1 and index 1 to column
        // 0. The row is index / 2 in both directions, so index 2 begins the second row.
        const size_t column = isRightToLeft() ? 1 - index % 2 : index % 2;
        const QPointF offset(double(column) * (size.width() + gap), double(index / 2) * (size.height() + gap));
        cells_[index]->arrange({origin + offset, size}, titleHeight);
    }
}
