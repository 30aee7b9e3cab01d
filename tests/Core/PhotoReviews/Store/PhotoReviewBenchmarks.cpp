/*
 * Measures how long adding a 12-megapixel photo keeps the calling thread busy, by timing setImage
 * and then each round of event processing until the photo is saved.
 */
#include "Core/PhotoReviews/Store/RZRCoreDataController.h"
#include "Support/FrameTimes.h"

#include <QCoreApplication>
#include <QRandomGenerator>

// Budget: 4 ms.
static void addPhotoOf12Megapixels(benchmark::State &state)
{
    QImage picture(4000, 3000, QImage::Format_RGB32);
    // Noise compresses badly, which makes the picture demanding, and the fixed seed makes it the
    // same in each run.
    QRandomGenerator(1).fillRange(reinterpret_cast<quint32 *>(picture.bits()), picture.sizeInBytes() / 4);
    const auto review = RZRCoreDataController::sharedController().photoReviewWithResvanaID("1", true);
    FrameTimes frames;
    for (auto _ : state) {
        bool isAdded = false;
        frames.measure([&] { review->setImage(picture, "room", [&](const Error &error) { isAdded = !error; }); });
        while (!isAdded)
            frames.measure([] { QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents); });
    }
    frames.report(state);
}
BENCHMARK(addPhotoOf12Megapixels)->Iterations(10)->Unit(benchmark::kMillisecond);
