/*
 * Checks the numbers behind the gallery's layout: thumbnail sides, zoom limits and picture
 * positions, and how long a flick animates. The expected values are worked out for screens of 375
 * by 667 points.
 */
#include "Gallery/Cells/RZGFullScreenGalleryImageView.h"
#include "Gallery/FullScreen/RZGFullScreenGalleryView.h"
#include "Gallery/RZGGalleryLayoutDescription.h"

#include <gtest/gtest.h>

TEST(GalleryGeometryTests, SizesThumbnailsByColumns)
{
    const auto side = [](int columns, double width) {
        return RZGGalleryLayoutDescription{columns, {width, 100}}.thumbnailSize(1).width();
    };
    // Four thumbnails of 92 take up 368 of the 375 points, which leaves room between them.
    EXPECT_EQ(side(4, 375), 92);
    EXPECT_EQ(side(8, 667), 82);
    // No columns, or a width too small to share out, gives the fallback side of 44.
    EXPECT_EQ(side(0, 375), 44);
    EXPECT_EQ(side(4, 2), 44);
}

TEST(GalleryGeometryTests, ZoomsPanoramaUntilItFillsScreen)
{
    const auto view = std::make_shared<RZGFullScreenGalleryImageView>();
    view->setFrame({0, 0, 375, 667});
    view->layoutIfNeeded();
    view->setImage(QImage(4000, 500, QImage::Format_Mono));
    // The panorama fits at 375 by about 47, so it takes a zoom of about 14.2 to fill the height of
    // 667; the limit lies just above.
    EXPECT_EQ(view->scrollView().maximumZoomScale(), 15);
    view->setImage(QImage(1024, 768, QImage::Format_Mono));
    // This picture would fill the height at about 2.4, yet it may be zoomed up to 4.
    EXPECT_EQ(view->scrollView().maximumZoomScale(), 4);
    EXPECT_EQ(view->pictureRectIn(*view), QRectF(0, 193, 375, 281));

    // The point under the pointer stays there.
    EXPECT_TRUE(view->scrollView().zoomBy(2, {75, 300}));
    // Across, 75 - 2 * 75 = -75 keeps the point in place. The doubled height of 562 still fits
    // into 667, so the picture is centred instead: (667 - 562) / 2 = 52.5.
    EXPECT_EQ(view->pictureRectIn(*view), QRectF(-75, 52.5, 750, 562));
}

TEST(GalleryGeometryTests, PictureKeepsSpeedOfFingerWithinLimits)
{
    const auto duration = &RZGFullScreenGalleryView::animationDuration;
    // Within the limits this is distance divided by speed: 100 / 500 = 0.2 seconds.
    EXPECT_DOUBLE_EQ(duration(100, 500), 0.2);
    EXPECT_DOUBLE_EQ(duration(300, 1200), 0.25);
    // Plain division would give 0.01 seconds here and 100 for a speed of 1; both are pulled into
    // the range between 0.1 and 0.5.
    EXPECT_LT(duration(100, 10000), duration(100, 500));
    EXPECT_GT(duration(100, 10000), 0.1) << "slow enough to be seen";
    EXPECT_GT(duration(100, 1), duration(100, 500));
    EXPECT_LT(duration(100, 1), 0.5) << "the user isn't kept waiting";
    EXPECT_GT(duration(100, 0), 0.1) << "the finger stood still";
}
