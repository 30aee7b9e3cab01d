/*
 * Checks where the photo grid puts items after a photo's orientation changed.
 */
#include "iPhoneUI/ViewControllers/QuickView/Photos/RZQuickGalleryCollectionViewFlowLayout.h"

#include <gtest/gtest.h>

TEST(RZQuickGalleryCollectionViewFlowLayoutTests, PacksLandscapePhotosAcrossScreenfuls)
{
    RZQuickGalleryCollectionViewFlowLayout layout;
    layout.prepareForFullReload(4);
    layout.updateLayoutForRow(2, true);
    layout.updateLayoutForRow(2, false);
    layout.prepareLayout();
    // A wide photo covers two cells and their gap: 118 + 0.5 + 118 = 236.5. The next row starts at
    // 0.5 + 157 + 0.5 = 158.
    EXPECT_EQ(layout.layoutAttributesForItemAtIndexPath({0, 2})->frame(), QRectF(237, 0.5, 236.5, 157));
    EXPECT_EQ(layout.layoutAttributesForItemAtIndexPath({0, 3})->frame(), QRectF(0, 158, 118, 157));
}
