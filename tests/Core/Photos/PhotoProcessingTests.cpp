/*
 * Checks two separate steps of showing photos: pairPhotos, which matches small and large URLs by
 * ID, and the processors, which crop or scale a bitmap. The processors all get the same portrait
 * of 30 by 40, so their results can be compared.
 */
#include "Core/Photos/PhotoPair.h"
#include "Core/Photos/Processors/RZCropPhotoProcessor.h"
#include "Core/Photos/Processors/RZDefaultPhotoProcessor.h"
#include "Core/Photos/Processors/RZResizePhotoProcessor.h"
#include "Core/Photos/Processors/RZSquareCropPhotoProcessor.h"

#include <gtest/gtest.h>

TEST(PhotoPairTests, PairsByIDWhenOneListLacksPhotos)
{
    const auto photo = [](qint64 id, const char *url) { return PhotoURL{.ID = id, .URL = QUrl(url)}; };
    QStringList pairs;
    // Photo 1 has only a small URL and 4 only a large one, so each serves as both. Photo 3 has an
    // empty small URL and uses its large one. Photo 5 has no URL at all and is dropped.
    for (const auto &[small, large] : pairPhotos({photo(1, "s1"), photo(2, "s2"), photo(3, ""), photo(5, "")},
                                                 {photo(4, "l4"), photo(2, "l2"), photo(3, "l3")}))
        pairs += small.URL.toString() + large.URL.toString();
    EXPECT_EQ(pairs.join(' ').toStdString(), "s1s1 s2l2 l3l3 l4l4");
}

TEST(PhotoProcessorTests, CropsAndResizes)
{
    // Each row's blue value is its number.
    QImage portrait(30, 40, QImage::Format_RGB32);
    for (int y = 0; y < 40; ++y)
        std::fill_n(reinterpret_cast<QRgb *>(portrait.scanLine(y)), 30, qRgb(0, 0, y));
    const auto processed = [&](const RZPhotoProcessor &processor) { return processor.processPhoto(portrait).bitmap(); };
    using Position = RZSquareCropPhotoProcessor::CropPosition;

    // The middle square leaves out 10 rows, 5 of them above. Top starts at row 0, Bottom at 40 -
    // 30 = 10.
    EXPECT_EQ(processed(RZSquareCropPhotoProcessor()), portrait.copy(0, 5, 30, 30));
    EXPECT_EQ(processed(RZSquareCropPhotoProcessor(Position::Top)), portrait.copy(0, 0, 30, 30));
    EXPECT_EQ(processed(RZSquareCropPhotoProcessor(Position::Bottom)), portrait.copy(0, 10, 30, 30));
    EXPECT_EQ(processed(RZCropPhotoProcessor()), portrait);
    // Only 10 by 10 of the requested 50 by 50 lies within the picture.
    EXPECT_EQ(processed(RZCropPhotoProcessor({20, 30, 50, 50})), portrait.copy(20, 30, 10, 10));
    // Sizes are rounded down: 10 * 40 / 30 gives 13, and 10 * 30 / 40 gives 7.
    EXPECT_EQ(processed(RZResizePhotoProcessor::processorForResizingToWidth(10)).size(), QSize(10, 13));
    EXPECT_EQ(processed(RZResizePhotoProcessor::processorForResizingToHeight(10)).size(), QSize(7, 10));
    EXPECT_EQ(processed(RZResizePhotoProcessor::processorForAspectRatio(0.5)).size(), QSize(15, 20));
    portrait.setDevicePixelRatio(2);
    EXPECT_EQ(processed(RZDefaultPhotoProcessor()).size(), QSize(15, 20));
}
