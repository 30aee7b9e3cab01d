/*
 * Encodes a picture with texts and a wide colour space as PNG and JPEG and checks that only its
 * pixels come back.
 */
#include "Platform/Storage/ImageEncoding.h"

#include <gtest/gtest.h>

#include <QColorSpace>

TEST(ImageEncodingTests, WritesOnlyPixels)
{
    QImage photo(20, 10, QImage::Format_RGB32);
    photo.fill(Qt::darkGreen);
    photo.setText("Author", "Ada Lovelace");
    photo.setText("GPSPosition", "52.37 N 4.89 E");
    photo.setColorSpace(QColorSpace::DisplayP3);
    for (const QByteArray &file : {pngData(photo), jpegData(photo, 100)}) {
        EXPECT_FALSE(file.contains("Ada Lovelace"));
        const QImage read = QImage::fromData(file);
        EXPECT_TRUE(read.textKeys().isEmpty());
        EXPECT_EQ(read.size(), photo.size());
        // setColorSpace() only labels the pixels, so the expected colour is their conversion to
        // sRGB; the tolerance of 2 allows for JPEG's loss.
        const QColor expected = photo.convertedToColorSpace(QColorSpace::SRgb).pixelColor(0, 0);
        EXPECT_NEAR(read.pixelColor(0, 0).green(), expected.green(), 2);
    }
}
