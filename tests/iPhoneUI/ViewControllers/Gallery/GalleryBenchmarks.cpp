/*
 * Measures the frames of a thumbnail grid that scrolls up and down through photos from the disk
 * cache. cachedPhotos() fills the cache before the gallery is built, and each iteration moves the
 * grid one step, handles events and draws the screen.
 */
#include "Core/Support/Storage/URLCache.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/FrameTimes.h"
#include "UI/Photos/RZGURLImage.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Gallery/RZThumbnailsGalleryViewController.h"

#include <QBuffer>
#include <QCoreApplication>
#include <QPainter>
#include <QThread>

// Photos of the size that the server sends, in the disk cache. Together they exceed the memory cache.
static RZGImages cachedPhotos()
{
    QImage photo(1280, 960, QImage::Format_RGB32);
    // The temporary painter is destroyed at the end of this statement, so painting has ended
    // before the photo is saved.
    QPainter(&photo).fillRect(photo.rect(), QGradient(QGradient::WinterNeva));
    QBuffer jpeg;
    photo.save(&jpeg, "JPG");

    RZGImages images;
    // One JPEG is stored under 150 addresses, so each is decoded separately. At 1280 × 960 with 4
    // bytes a pixel, a decoded photo takes about 4.9 MB, and all of them about 737 MB.
    for (int number = 0; number < 150; ++number) {
        const QUrl thumbnail(QString("https://photos.test/original/%1.jpg").arg(number));
        URLCache::sharedCache().storeData(jpeg.data(), thumbnail);
        images.push_back(std::make_shared<RZGURLImage>(QUrl("https://photos.test/large.jpg"), thumbnail));
    }
    return images;
}

// A quick flick: the photos are decoded while the grid moves.
static void scrollThumbnails(benchmark::State &state)
{
    UIScreen::main().resize({375, 667}, 2);
    const auto window = std::make_shared<UIWindow>();
    const auto gallery = std::make_shared<RZThumbnailsGalleryViewController>(cachedPhotos());
    window->setRootViewController(std::make_shared<ResvanaNavigationController>(gallery));
    window->makeKeyAndVisible();
    QImage screen = UIScreen::main().picture();
    UICollectionView &grid = gallery->collectionView();

    FrameTimes frames;
    double step = 25;
    for (auto _ : state) {
        const QPointF offset = grid.contentOffset() + QPointF(0, step);
        // Turns round at either end. If the limit is 1000 and the grid is at 990, the offset 1015
        // is clamped to 1000 and the next step is -25.
        if (grid.clamped(offset) != offset)
            step = -step;
        frames.measure([&] {
            grid.setContentOffset(grid.clamped(offset));
            QCoreApplication::processEvents();
            UIScreen::main().refresh(screen);
        });
        QThread::msleep(ulong(Clock::frameTime * 1000)); // gives the decoder the time that it has on screen
    }
    frames.report(state);
}
BENCHMARK(scrollThumbnails)->Iterations(1000)->Unit(benchmark::kMillisecond);
