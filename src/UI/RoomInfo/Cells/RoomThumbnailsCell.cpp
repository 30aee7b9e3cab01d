/*
 * Shows a room's first photos as a strip of square thumbnails with a disclosure indicator. The
 * constructor creates the image views and starts their loading; layoutSubviews later positions
 * them and hides those that do not fit.
 */
#include "UI/RoomInfo/Cells/RoomThumbnailsCell.h"

#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Images/URLImageView.h"
#include "UI/Presentation/Arrangement/FrameLayoutView.h"
#include "UI/PropertyPage/PageLayout.h"

static constexpr double thumbnailSide = 60, thumbnailGap = 10;
static constexpr size_t maximumThumbnails = 5;

RoomThumbnailsCell::RoomThumbnailsCell(const std::vector<PhotoURL> &photos)
{
    installDisclosureIndicator();
    setAccessibilityText(*this, "room_info_photos");
    // The minimum keeps the span within the vector: 8 photos give 5 thumbnails, 3 give 3.
    for (const PhotoURL &photo : std::span(photos).first(std::min(photos.size(), maximumThumbnails))) {
        const auto thumbnail = std::make_shared<URLImageView>();
        thumbnail->setFill(true);
        // Lets a tap on a photo count as a tap on the row.
        thumbnail->setUserInteractionEnabled(false);
        thumbnail->setPhoto(std::make_shared<URLImage>(photo.URL));
        thumbnail->loadImage();
        contentView()->addSubview(thumbnail);
        thumbnails_.push_back(thumbnail);
    }
}

QSizeF RoomThumbnailsCell::sizeThatFits(const QSizeF &size) const
{
    // 60 + 2 * 10 = 80 high, whatever the number of photos.
    return {size.width(), thumbnailSide + 2 * thumbnailGap};
}

void RoomThumbnailsCell::layoutSubviews()
{
    RZTableViewCell::layoutSubviews();
    const FrameLayout layout(*contentView(), contentView()->bounds().width(), FrameLayout::Purpose::Place);
    QRectF frame(pageMargin, thumbnailGap, thumbnailSide, thumbnailSide);
    for (const auto &thumbnail : thumbnails_) {
        layout.place(*thumbnail, frame);
        // A thumbnail that would cross the trailing edge is hidden whole, not cut. Left edges
        // advance by 60 + 10 = 70.
        thumbnail->setHidden(frame.right() > layout.width());
        frame.translate(thumbnailSide + thumbnailGap, 0);
    }
}
