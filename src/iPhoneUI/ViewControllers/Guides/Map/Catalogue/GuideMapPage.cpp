#include "Platform/Controls/UIImageView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/Guides/Distances/RZGuideDistanceView.h"
#include "UI/Guides/GuideSymbols.h"
#include "UI/Presentation/ChildViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Offline/GuideMapCachingViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Map/Offline/MapDownloadProgressViewController.h"

static void showMarkers(CatalogueSheet &sheet)
{
    sheet.card("Markers");
    for (const auto &makeImage : {+[](GuidePlaceKind kind) { return guideMarkerImage(kind); }, savedGuideMarkerImage}) {
        std::vector<std::shared_ptr<UIView>> markers;
        for (const auto kind : {GuidePlaceKind::District, GuidePlaceKind::Landmark, GuidePlaceKind::Restaurant,
                                GuidePlaceKind::CitySecret}) {
            const auto marker = std::make_shared<UIImageView>(makeImage(kind));
            marker->setContentMode(UIViewContentMode::Center);
            markers.push_back(marker);
        }
        sheet.addRow(markers, 50);
    }
}

static void showDistances(CatalogueSheet &sheet)
{
    sheet.card("Distances");
    CityGuide guide;
    guide.city.location = {38.71, -9.14};
    guide.content = std::make_shared<GuideContent>(guide.city.cityUFI, QVariantMap());
    const auto add = [&sheet](const std::shared_ptr<GuideDistanceView> &distance,
                              void (GuideDistanceView::*configure)()) {
        (distance.get()->*configure)();
        const auto background = std::make_shared<UIView>();
        if (configure == &GuideDistanceView::configureForLandmarks
            || configure == &GuideDistanceView::configureForDistricts)
            background->setBackgroundColor(resvanaNavyBlueColor());
        addFillingSubview(*background, distance, {0, 8, 0, 8});
        sheet.add(background, 32);
    };
    constexpr CLLocationCoordinate2D near{38.715, -9.14}, far{38.75, -9.14};
    for (const auto configure : {&GuideDistanceView::configureForLandmarks, &GuideDistanceView::configureForRestaurants,
                                 &GuideDistanceView::configureForDistricts, &GuideDistanceView::configureForAroundMe,
                                 &GuideDistanceView::configureForSecrets})
        add(std::make_shared<GuideDistanceView>(guide, near), configure);
    add(std::make_shared<GuideDistanceView>(guide, far,
                                            GuideDistanceView::Options{.centerText = true, .forNavigation = true}),
        &GuideDistanceView::configureForRouting);
    add(std::make_shared<RZGuideDistanceView>(guide, near), &GuideDistanceView::configureForLandmarks);
}

static void showOfflineMap(CatalogueSheet &sheet)
{
    const auto add = [&sheet](const std::shared_ptr<UIViewController> &screen, double height) {
        const auto container = std::make_shared<UIView>();
        attachChildViewController(sheet, screen, *container);
        sheet.add(container, height);
    };
    sheet.card("Offline map");
    const auto tiles = std::make_shared<MapDownloadProgressViewController>(0),
               graph = std::make_shared<MapDownloadProgressViewController>(0);
    tiles->mapProgressUpdated(0.57);
    graph->graphProgressUpdated(0.2);
    add(tiles, 44);
    add(graph, 44);
    add(std::make_shared<GuideMapCachingViewController>(), 520);
}

void showGuideMapParts(CatalogueSheet &sheet)
{
    showMarkers(sheet);
    showDistances(sheet);
    showOfflineMap(sheet);
}
