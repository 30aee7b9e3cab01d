/*
 * Fills a catalogue sheet with samples of the views used in guide lists. showGuideLists runs three
 * helpers in turn, and each starts one or more titled cards and adds views built from made-up
 * data. Views that look different depending on their state are added once for each state, so that
 * the variants can be compared side by side. One button leads to a complete list screen instead of
 * a single view.
 */
#include "Platform/Foundation/Calendar.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Guides/Foursquare/RZFoursquareAttributionFooterView.h"
#include "UI/Guides/Foursquare/RZFoursquareOpeningTimesView.h"
#include "UI/Guides/Foursquare/RZFoursquareRatingView.h"
#include "UI/Guides/Foursquare/RZFoursquareReviewView.h"
#include "UI/Guides/Lists/GuideFilterAndSortView.h"
#include "UI/Guides/Lists/GuideImageView.h"
#include "UI/Guides/RZSubtitleWithThumbnailView.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListEntryCell.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/CityGuideListInspirationCell.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/GuideRestaurantTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuideListTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Places/RZGuidePlacesListViewController.h"

static constexpr qint64 sampleCity = -2167973; // Lisbon

static void showGuideEntries(CatalogueSheet &sheet)
{
    sheet.card("Guides");
    sheet.add(std::make_shared<CityGuideListInspirationCell>([] {}), CityGuideListInspirationCell::rowHeight);
    ListedGuide guide{{}, GuideStay(), CityGuideState::Available};
    guide.city.cityUFI = sampleCity;
    guide.city.cityName = "Lisbon";
    // Counted from today, so the sample stay is still ahead whenever the page is opened.
    guide.stay->checkIn = Calendar::today().addDays(12);
    // The same guide is shown in three states, with nothing but the state differing between the
    // rows.
    for (const CityGuideState state :
         {CityGuideState::Available, CityGuideState::Stored, CityGuideState::Downloading}) {
        guide.state = state;
        // The row height depends on the width, here for a sheet 320 points wide.
        sheet.add(std::make_shared<CityGuideListEntryCell>(guide, CityGuideListEntryCell::Actions()),
                  CityGuideListEntryCell::rowHeight(320));
    }
}

static void showPlaceRows(CatalogueSheet &sheet)
{
    sheet.card("Places");
    // This one landmark serves as a place, as a district of the user and as the content of the
    // list screen below.
    const auto museum = std::make_shared<RZGuideLandmark>();
    museum->cityUFI = sampleCity;
    museum->locationName = "Tile Museum";
    museum->locationType = "Museum";
    // Creates a new cell for each call, lets the given function fill it and then adds it. The
    // parameter is generic because each caller passes a lambda of its own type.
    const auto addPhoto = [&](auto show) {
        const auto photo = std::make_shared<RZGuideListTableViewCell>(QString());
        show(*photo);
        sheet.add(photo, RZGuideListTableViewCell::rowHeight);
    };
    addPhoto([&](auto &photo) { photo.showPlace(*museum, "5 minutes' walk"); });
    addPhoto([&](auto &photo) { photo.showUserDistrict(*museum, false); });
    // An open and a closed restaurant need different heights, so the flag goes into both the
    // content and heightFor.
    for (const bool isOpen : {true, false}) {
        const auto row = std::make_shared<GuideRestaurantTableViewCell>(QString());
        row->show({"Casa do Mar", "3 minutes' walk", "Seafood", "Mid-range (€€)", isOpen});
        sheet.add(row, GuideRestaurantTableViewCell::heightFor(isOpen));
    }
    sheet.add(std::make_shared<GuideFilterAndSortView>(GuideFilterAndSortView::Actions{[] {}, [] {}}),
              GuideFilterAndSortView::barHeight);

    CityGuide guide;
    guide.city.cityUFI = sampleCity;
    // guide and museum are captured by value because the button is tapped long after this function
    // has returned. The sheet is captured by reference and has to outlive its button.
    sheet.addButton("A list of names", [&sheet, guide, museum] {
        pushScreen(sheet, [&] {
            return std::make_shared<RZGuidePlacesListViewController>(guide, "Lisbon",
                                                                     RZGuidePlacesListViewController::Places{museum});
        });
    });
}

static void showFoursquareViews(CatalogueSheet &sheet)
{
    sheet.card("Restaurant of Foursquare");
    RZGuideFoursquareRestaurant restaurant;
    restaurant.ratingScore = 8.3F;
    restaurant.ratingVotes = 214;
    restaurant.topReasonString = "People love the grilled sardines.";
    sheet.add(std::make_shared<RZFoursquareRatingView>(restaurant));
    // A restaurant with no values set shows how the view looks without a rating.
    sheet.add(std::make_shared<RZFoursquareRatingView>(RZGuideFoursquareRestaurant()));
    sheet.add(std::make_shared<RZFoursquareReviewView>(
        FoursquareTip{"Come early, the terrace fills up by seven.", "Noor", {}}, 0));
    sheet.add(std::make_shared<RZFoursquareOpeningTimesView>(
        QStringList{"Mon–Fri: 12:00–15:00, 19:00–23:00", "Sat: 19:00–00:00"}));
    sheet.add(std::make_shared<RZFoursquareAttributionFooterView>());

    sheet.card("Person who recommends a place");
    // The second round leaves the image unset, to show the text without a picture.
    for (const bool hasPicture : {true, false}) {
        const auto person =
            std::make_shared<RZSubtitleWithThumbnailView>("Ana", "Lives near the river and bakes bread.");
        if (hasPicture)
            person->setImageWithRounding(placeSymbolImage(GuidePlaceKind::CitySecret));
        sheet.add(person);
    }
}

// The order of the calls is the order of the cards on the sheet.
void showGuideLists(CatalogueSheet &sheet)
{
    showGuideEntries(sheet);
    showPlaceRows(sheet);
    showFoursquareViews(sheet);
}
