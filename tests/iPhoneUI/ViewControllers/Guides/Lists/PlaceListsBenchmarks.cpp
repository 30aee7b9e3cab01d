/*
 * Measures the frames of scrolling through lists of landmarks and restaurants with photos. The
 * photos are written to the folder for offline files before the list is made, so the lists read
 * and decode real images from disk. The guide is put together in memory, with file names that
 * match the stored photos.
 */
#include "Core/Guides/Content/GuideContent.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Platform/Views/UIScreen.h"
#include "Platform/Views/UIWindow.h"
#include "Support/ScrollBenchmark.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideLandmarksListViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantsListViewController.h"

#include <QDir>

static constexpr int placeCount = 500;

static constexpr qint64 city = 1;

// Each place has a photo of its own, as large as those of the guides.
static void storePhotos()
{
    const QDir folder(offlinePhotosFolderForUFI(city));
    folder.mkpath(".");
    QImage photo(1080, 540, QImage::Format_RGB32);
    for (int index = 0; index < placeCount; ++index) {
        // Neighbouring photos differ in hue by 7 degrees, starting over after 360: index 51 gets
        // 357 and index 52 gets 4.
        photo.fill(QColor::fromHsv(index * 7 % 360, 120, 200));
        photo.save(folder.filePath(QString("%1.jpg").arg(index)));
    }
}

// The content is filled while it can still be changed, and then handed to the guide.
static CityGuide guideWithManyPlaces()
{
    const auto content = std::make_shared<GuideContent>(city, QVariantMap());
    // Sets what both kinds of places have in common. A landmark and a restaurant with the same
    // index share a photo, which doesn't matter as they are in different lists.
    const auto fill = [&](RZGuideLocation &place, int index, GuidePlaceKind kind) {
        place.cityUFI = city;
        place.locationRecord = {kind, index};
        place.locationName = QString("Place number %1").arg(index);
        place.locationType = "Museum";
        // Places lie in a line to the north, 0.001 degrees apart, from 50 to 50.499. Each has its
        // own distance from the city's location, so the order by distance is definite.
        place.location = {50 + index * 0.001, 10};
        place.photoPaths = {QString("%1.jpg").arg(index)};
    };
    for (int index = 0; index < placeCount; ++index) {
        const auto landmark = std::make_shared<RZGuideLandmark>();
        fill(*landmark, index, GuidePlaceKind::Landmark);
        landmark->themes = {{"food", {}}};
        content->landmarks.push_back(landmark);
        const auto restaurant = std::make_shared<RZGuideRestaurant>();
        fill(*restaurant, index, GuidePlaceKind::Restaurant);
        restaurant->priceRange = GuidePriceRange::MidRange;
        content->restaurants.push_back(restaurant);
    }
    CityGuide guide;
    guide.city.location = {50, 10};
    guide.content = content;
    return guide;
}

// A quick flick past all places.
template <class List>
static void scrollPlaces(benchmark::State &state)
{
    storePhotos();
    // The screen gets its size before the window is made and the picture is fetched, so both fit a
    // phone.
    UIScreen::main().resize({375, 667}, 2);
    const auto list = std::make_shared<List>(guideWithManyPlaces());
    const auto window = std::make_shared<UIWindow>();
    window->setRootViewController(list);
    window->makeKeyAndVisible();
    QImage picture = UIScreen::main().picture();
    measureScrolling(state, list->scrollView(), 45, [&] { UIScreen::main().refresh(picture); });
}
// Fixed counts keep the library from choosing its own, so that runs cover the same stretch of the
// list.
BENCHMARK(scrollPlaces<GuideLandmarksListViewController>)->Iterations(2500)->Unit(benchmark::kMillisecond);
BENCHMARK(scrollPlaces<GuideRestaurantsListViewController>)->Iterations(1100)->Unit(benchmark::kMillisecond);
