/*
 * Checks the pictures that the servers paint for their properties: how size names are read, that a
 * scene depends on its seed alone, and that a finished picture is kept. PhotoStudio delivers a new
 * picture later, through the event loop, and a kept one at once.
 */
#include "servers/Photos/PaintedScene.h"
#include "servers/Photos/PhotoStudio.h"

#include <gtest/gtest.h>

#include <QEventLoop>

TEST(PhotoStudioTests, ParsesSizeNames)
{
    struct Case
    {
        const char *word;
        std::optional<QSize> size;
    };
    // "max300" keeps the original's proportions: 300 * 960 / 1280 = 225. Names that are too large,
    // zero or not a size at all give no size.
    for (const Case &each :
         {Case{"square60", QSize(60, 60)}, Case{"max300", QSize(300, 225)}, Case{"640x200", QSize(640, 200)},
          Case{"original", QSize(1280, 960)}, Case{"max99999", {}}, Case{"square0", {}}, Case{"..", {}}})
        EXPECT_EQ(PhotoStudio::size(each.word), each.size) << each.word;
}

TEST(PhotoStudioTests, PaintsTheSamePictureForTheSameSeed)
{
    // Runs through the scenes by number, so it covers those whose values lie between Facade and
    // SkylineAtNight.
    for (int scene = int(WorldScene::Facade); scene <= int(WorldScene::SkylineAtNight); ++scene) {
        WorldPhoto photo;
        photo.scene = WorldScene(scene);
        photo.seed = 7;
        const QImage picture = paintedScene(photo, {240, 180});
        EXPECT_EQ(picture, paintedScene(photo, {240, 180})) << scene;
        photo.seed = 8;
        EXPECT_NE(picture, paintedScene(photo, {240, 180})) << scene;
    }
}

TEST(PhotoStudioTests, CachesRenderedPictures)
{
    PhotoStudio studio;
    const WorldPhoto photo{1, WorldScene::Room, 5};
    QByteArray first;
    QEventLoop waiting;
    studio.take(photo, {90, 90}, [&](const QByteArray &jpeg) {
        first = jpeg;
        waiting.quit();
    });
    EXPECT_TRUE(first.isEmpty()) << "rendering doesn't block the main thread";
    waiting.exec();
    EXPECT_EQ(QImage::fromData(first, "jpg").size(), QSize(90, 90));
    QByteArray second;
    // No event loop runs after this call, so the comparison only holds if the callback is called
    // before take returns.
    studio.take(photo, {90, 90}, [&](const QByteArray &jpeg) { second = jpeg; });
    EXPECT_EQ(second, first);
}
