/*
 * Fills a catalogue sheet with result cards in different states, followed by smaller views that go
 * with them. grandHotel makes the base property; showResultCards changes a few fields for each
 * variant and passes it to addCard, which creates the card and works out its height.
 */
#include "iPhoneUI/ViewControllers/Results/Card/Catalogue/Pages.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/References/HotelType.h"
#include "Platform/Views/UIScreen.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/DesignSystem/Properties/NoCCForTonightView.h"
#include "UI/DesignSystem/Properties/SmallHotelReviewScoreView.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultBookedBeforeLabel.h"
#include "iPhoneUI/ViewControllers/Results/Card/HotelSearchResultCardView.h"

#include <QTimeZone>

std::shared_ptr<Hotel> grandHotel()
{
    // Each call makes a new object, so a page can change its own without affecting other samples.
    auto hotel = std::make_shared<Hotel>();
    hotel->hotel_id = 1;
    hotel->name = "Grand Hotel Harbour View and Spa";
    hotel->hotel_class = HotelClass(4.5f);
    hotel->preferred = true;
    hotel->type = HotelTypesCache::instance().forID(204);
    hotel->reviewScore = 9.1f;
    hotel->reviewCount = 1207;
    hotel->currencyCode = CurrencyCode("EUR");
    // Reads currencyCode, so the currency must be set first.
    hotel->searchedMinPrice = Price{630, hotel->currencyCode};
    return hotel;
}

static void addCard(CatalogueSheet &sheet, const std::shared_ptr<Hotel> &hotel, bool isFavorite = false)
{
    constexpr int nights = 3;
    // On a screen 390 wide, the cards are measured for 390 - 64 = 326.
    const double width = UIScreen::main().bounds().width() - 64;
    const auto card = std::make_shared<HotelSearchResultCardView>();
    card->configureWithHotel(hotel, nights, isFavorite, false);
    // The sheet is given the height separately, so it must be computed from the same hotel, nights
    // and favorite flag that configured the card.
    sheet.add(card, HotelSearchResultCardView::cardHeightForWidth(width, *hotel, nights, isFavorite));
}

void showResultCards(CatalogueSheet &sheet)
{
    sheet.card("Results");
    addCard(sheet, grandHotel(), true);

    const auto urgent = grandHotel();
    urgent->name = "Harbour House";
    urgent->availableRooms = 2;
    urgent->lastReservationText = "Last reserved 12 minutes ago";
    urgent->ccRequired = false;
    urgent->isLastMinuteDeal = true;
    urgent->rackRatePercentage = 35;
    urgent->preferedMatchScore = 87;
    addCard(sheet, urgent);

    const auto home = grandHotel();
    home->name = "Two rooms above the old market";
    // Clears the 4.5 that grandHotel set, to show a property without a class.
    home->hotel_class = {};
    home->type = HotelTypesCache::instance().forID(201);
    home->reviewScore = 6.4f;
    // Fixed in UTC, so it is the same moment in any time zone.
    home->lastViewed = QDateTime({2026, 3, 1}, {12, 0}, QTimeZone::utc());
    addCard(sheet, home);

    const auto soldout = grandHotel();
    soldout->soldout = true;
    soldout->lastReservationText = "The last room went 2 hours ago";
    addCard(sheet, soldout);

    sheet.card("Beside and above them");
    const auto score = std::make_shared<SmallHotelReviewScoreView>();
    score->setHotel(*grandHotel());
    sheet.add(score, 40);
    const auto tonight = std::make_shared<NoCCForTonightView>();
    sheet.add(tonight, NoCCForTonightView::maxNoCCViewHeight);
    const auto anyDay = std::make_shared<NoCCForTonightView>();
    anyDay->setExtended(true);
    // The extended form has its own height constant, so setExtended and the height passed here
    // must agree.
    sheet.add(anyDay, NoCCForTonightView::maxNoCCDayBeforeViewHeight);
    const auto before = std::make_shared<HotelSearchResultBookedBeforeLabel>();
    // Uses the card's own constant, so the arrow follows the card if its picture moves.
    before->setArrowPosition(HotelSearchResultCardView::centerOfImageView);
    before->setLastCheckin({2025, 6, 12});
    sheet.add(before, 27);
}
