/*
 * Makes a search, finds it again through the system's search, and opens the link of the entry
 * found. The test does this for the destination and for the property, and each time the current
 * stay must equal the options saved at the start.
 */
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/SystemSearch/RZSpotlightSearchApi.h"
#include "Journeys/Property/PropertyJourney.h"
#include "UI/Navigation/RZUI.h"

// What the desktop's search offers opens the same search again.
class SystemSearchJourneyTests : public PropertyJourney
{
protected:
    static Resvana &stay() { return *Resvana::currentResvana(); }

    // Of the first entry with this text whose link has this screen.
    void openEntry(const QString &text, const QString &screen)
    {
        // Unset means no answer yet, while an empty link means an answer without a match, so the
        // wait ends in both cases.
        std::optional<QString> link;
        // The callback writes to a local variable, so the function mustn't return before the wait
        // below has seen the answer.
        RZSpotlightSearchApi::find(text.toLower(), [&](const auto &entries) {
            const auto entry =
                std::ranges::find_if(entries, [&](const auto &each) { return each.link.host() == screen; });
            link = entry == entries.end() ? QString() : entry->link.toString();
        });
        driver.waitUntil([&] { return link.has_value(); });
        resvana->open(*link);
        driver.settle();
    }
};

TEST_F(SystemSearchJourneyTests, RestoresDatesRoomsAndChildren)
{
    launch();
    stay().setGuestInfo(RZGuestInfo(3, 2, {5}));
    stay().setDates(Calendar::today().addDays(10), Calendar::today().addDays(13));
    const auto hotel = searchFor("Lisbon");
    const auto family = stay().searchOptions();
    for (const auto &[text, screen] : {std::pair(QString("Lisbon"), "searchresults"), {hotel->name, "hotel"}}) {
        SCOPED_TRACE(screen);
        RZUI::shared().openHomePage();
        driver.settle();
        // One adult for one night replaces the family of three adults and a child in two rooms for
        // three nights, so only the link can bring the family back.
        stay().setGuestInfo(RZGuestInfo(1));
        stay().setNumberOfNights(1);
        openEntry(text, screen);
        driver.waitUntil([&] { return *stay().searchOptions() == *family; });
    }
    driver.waitFor(heading(hotel->localizedName()));
}
