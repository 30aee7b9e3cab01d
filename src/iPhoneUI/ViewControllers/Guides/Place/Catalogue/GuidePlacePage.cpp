/*
 * Fills a catalogue sheet with sample parts of a place's page: opening hours, rating cells and
 * tips, each under its own card. The data is made up here, so the views are built without a guide.
 * Opening hours go through addOpeningHours, which measures the view first, while the cells are put
 * into a StaticRowsTable.
 */
#include "Core/Guides/Places/RZGuideLocation.h"
#include "Core/Guides/Ratings/RZRGuideTipsManager.h"
#include "UI/Catalogue/CatalogueSheet.h"
#include "UI/Catalogue/StaticRowsTable.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Catalogue/Pages.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Facts/OpeningHoursView.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationAlreadyRatedTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Rating/RZGuideLocationRatingTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationMoreTipsTableViewCell.h"
#include "iPhoneUI/ViewControllers/Guides/Place/Tips/RZGuideLocationTipTableViewCell.h"

// Gives each day the same periods, except that day 2 loses the first one. With lunch and dinner
// passed in, day 2 has dinner alone, so the sheet shows days with one line beside days with two.
static std::optional<WeeklyHours> hoursOnEachDay(const QVariantList &periods)
{
    QVariantMap week;
    for (int day = 1; day <= 7; ++day)
        week.insert(QString::number(day), day == 2 ? periods.mid(1) : periods);
    return WeeklyHours::fromRecord(week);
}

static void addOpeningHours(CatalogueSheet &sheet, const RZGuideLocation &place)
{
    const auto hours = std::make_shared<OpeningHoursView>(place);
    // The height is measured once, for the sheet's present width, so the sheet must have its
    // bounds before this runs.
    sheet.add(hours, hours->sizeThatFits(sheet.view()->bounds().size()).height());
}

void showGuidePlaceParts(CatalogueSheet &sheet)
{
    sheet.card("Opening hours");
    RZGuideRestaurant restaurant;
    // OpeningHoursView takes the open state from the denormalized hours and the text of its lines
    // from the numeric ones, so both are filled. The dinner period runs past midnight, from 19:00
    // to 01:00.
    restaurant.denormalizedOpeningHours = restaurant.numericOpeningHours = hoursOnEachDay(
        {QVariantMap{{"open", "12:00"}, {"close", "15:00"}}, QVariantMap{{"open", "19:00"}, {"close", "01:00"}}});
    addOpeningHours(sheet, restaurant);
    RZGuideLandmark viewpoint;
    const QVariantMap allDay{{"open", "00:00"}, {"close", "00:00"}};
    // The same period is passed twice because hoursOnEachDay drops the first on day 2, which would
    // otherwise have no hours.
    viewpoint.denormalizedOpeningHours = hoursOnEachDay({allDay, allDay});
    viewpoint.openingHoursString = "Open day and night";
    addOpeningHours(sheet, viewpoint);

    StaticRowsTable::Cells ratings;
    for (const char *name : {"Ada", ""}) {
        const auto rating = std::make_shared<RZGuideLocationRatingTableViewCell>("How was the Tile Museum?", name);
        // The callback holds a plain pointer because the cell owns the callback; a shared pointer
        // would make the cell keep itself alive.
        rating->didRate = [rating = rating.get()](int) { rating->reset(); };
        ratings.push_back(rating);
    }
    ratings.push_back(std::make_shared<RZGuideLocationAlreadyRatedTableViewCell>());
    sheet.card("Rating");
    sheet.add(std::make_shared<StaticRowsTable>(ratings));

    const auto tip = std::make_shared<RZGuideLocationTipTableViewCell>();
    tip->reviewCellContentView().setShowsHeader(true);
    tip->reviewCellContentView().setTip({.reviewText = "Come early and take the side entrance.",
                                         .guestName = "Jonas",
                                         .guestCountryCode = "de",
                                         .guestAvatarUrl = {},
                                         .timestamp = QDateTime(QDate(2026, 5, 3), QTime(12, 0))});
    sheet.card("Tips");
    sheet.add(std::make_shared<StaticRowsTable>(
        StaticRowsTable::Cells{tip, std::make_shared<RZGuideLocationMoreTipsTableViewCell>()}));
}
