/*
 * Checks that the first photo of the thumbnails cell lies less than 20 points from the left edge,
 * and equally far from the right edge once the reading direction flips.
 */
#include "Platform/Controls/ControlsFixture.h"
#include "UI/Images/URLImageView.h"
#include "UI/RoomInfo/Cells/RoomThumbnailsCell.h"
#include "UI/ViewUtilities/ViewTree.h"

using RoomThumbnailsCellTests = ControlsFixture;

TEST_F(RoomThumbnailsCellTests, PhotosStartAtLeadingEdge)
{
    const std::vector<PhotoURL> photos{{.URL = QUrl("bundle://placeholderroomsnew1")}};
    const auto cell = add<RoomThumbnailsCell>({0, 0, 320, 80}, photos);
    const UIView &photo = *subviewOfClass<URLImageView>(*cell->contentView());
    const double margin = photo.frame().left();
    EXPECT_LT(margin, 20);

    application.readsRightToLeft = true;
    // The running cell takes up the new direction in another layout pass.
    cell->setNeedsLayout();
    cell->layoutIfNeeded();
    EXPECT_EQ(photo.frame().right(), cell->contentView()->bounds().width() - margin);
}
