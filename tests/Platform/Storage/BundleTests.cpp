/*
 * Loads pictures and data through Bundle and checks which file is chosen and how large the result
 * is. The first two tests write generated pictures into a temporary folder before they open a
 * Bundle on it; the last one asks Bundle::main() for its version values and Info.plist.
 */
#include "Platform/Storage/Bundle.h"
#include "Platform/Storage/FileWriting.h"

#include <gtest/gtest.h>

#include <QDir>
#include <QTemporaryDir>

class BundleTests : public testing::Test
{
protected:
    void addPicture(const QString &fileName, int width)
    {
        QImage image(width, width, QImage::Format_RGB32);
        image.fill(Qt::red);
        ASSERT_TRUE(image.save(folder_.filePath(fileName)));
    }

    QTemporaryDir folder_;
};

TEST_F(BundleTests, PicksImageForScreenScale)
{
    addPicture("heart.png", 10);
    addPicture("heart@2x.png", 20);
    addPicture("heart@3x.png", 30);
    addPicture("pool.jpg", 40);
    QDir(folder_.path()).mkdir("flags");
    EXPECT_FALSE(replaceFile(folder_.filePath("flags/country-jp.svg"),
                             R"(<svg xmlns="http://www.w3.org/2000/svg" width="60" height="40">
                   <rect width="60" height="40" fill="#fff"/><circle cx="30" cy="20" r="12" fill="#bc002d"/></svg>)"));
    const Bundle bundle(folder_.path());

    struct
    {
        const char *name;
        double scale;
        QSizeF size;
        QSize pixels;
        QSizeF points;
    } cases[] = {
        {"heart", 1, {}, {10, 10}, {10, 10}},
        {"heart", 2, {}, {20, 20}, {10, 10}},
        {"heart.png", 3, {}, {30, 30}, {10, 10}},
        {"heart", 1.5, {}, {20, 20}, {10, 10}},
        {"pool", 2, {}, {40, 40}, {40, 40}},
        {"country-jp", 2, {}, {120, 80}, {60, 40}},
        {"country-jp", 2, {30, 20}, {60, 40}, {30, 20}},
        {"missing", 2, {}, {0, 0}, {0, 0}},
    };
    for (const auto &expected : cases) {
        // The second round must give the same image, even if Bundle has kept the first.
        for (int time = 0; time < 2; ++time) {
            const QImage image = bundle.image(expected.name, expected.scale, expected.size);
            EXPECT_EQ(image.size(), expected.pixels) << expected.name;
            EXPECT_EQ(image.deviceIndependentSize(), expected.points) << expected.name;
        }
    }
    // Pixel (60, 40) is the circle's centre (30, 20) at scale 2; a drawing left unscaled would not
    // reach it.
    EXPECT_EQ(bundle.image("country-jp", 2).pixelColor(60, 40), QColor("#bc002d"));
}

TEST_F(BundleTests, LocalizedVariantDoesNotShadowBaseResource)
{
    QDir(folder_.path()).mkdir("ja.lproj");
    addPicture("logo.png", 10);
    addPicture("ja.lproj/logo.png", 20);
    const Bundle bundle(folder_.path());
    EXPECT_EQ(bundle.image("logo.png", 1).width(), 10);
    EXPECT_EQ(bundle.image("ja.lproj/logo.png", 1).width(), 20);
}

TEST_F(BundleTests, MainBundleHasVersion)
{
    const auto bundle = Bundle::main();
    EXPECT_FALSE(bundle->identifier().isEmpty());
    EXPECT_TRUE(bundle->shortVersion().contains('.'));
    EXPECT_GT(bundle->buildNumber().toInt(), 0);
    EXPECT_FALSE(bundle->data("Info.plist").isEmpty());
    EXPECT_TRUE(bundle->data("missing").isNull());
}
