#include "Core/SystemSearch/RZSpotlightSearchApi.h"

#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Networking/ErrorOf.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Storage/AppFolders.h"
#include "Platform/Storage/FileWriting.h"

namespace {

using Entries = std::vector<RZSpotlightSearchApi::Entry>;

class SpotlightSearchTests : public ServersUnderTest
{
protected:
    static Entries find(const char *text)
    {
        std::optional<Entries> found;
        RZSpotlightSearchApi::find(text, [&](const Entries &entries) { found = entries; });
        EXPECT_TRUE(waitFor([&] { return found.has_value(); }));
        return found.value_or(Entries());
    }
    static Error indexPlace(const std::shared_ptr<const Location> &place)
    {
        return errorOf([&](auto done) { RZSpotlightSearchApi::indexUFI(place, {}, done); });
    }
};

} // namespace

TEST_F(SpotlightSearchTests, IndexesCityPage)
{
    const AtlasPlace &lisbon = *servers().world().atlas().matching("Lisbon", 1).front();
    EXPECT_EQ(indexPlace(std::make_shared<City>(lisbon.id, "Lisbon", CountryCode("pt"), CLLocationCoordinate2D())),
              Error());
    const Entries found = find("lisbon");
    ASSERT_EQ(found.size(), 1u);
    EXPECT_EQ(found[0].title, "Places to stay in Lisbon");
    EXPECT_TRUE(found[0].keywords.contains("Portugal"));
    EXPECT_TRUE(found[0].link.toString().startsWith(
        QString("resvana://landingpage?dest_id=%1&dest_type=city&aid=").arg(lisbon.id)));

    EXPECT_EQ(indexPlace(nullptr), errorWithResvanaCode(0));
    EXPECT_EQ(indexPlace(std::make_shared<City>(123456789, "Nowhere", CountryCode("pt"), CLLocationCoordinate2D())),
              errorWithResvanaCode(0));
}

TEST_F(SpotlightSearchTests, ReplacesCorruptIndex)
{
    ASSERT_EQ(replaceFile(AppFolders::applicationSupport() + "/SystemSearch.sqlite", "no database"), Error());
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Alba";
    RZSpotlightSearchApi::indexHotel(hotel, {});
    EXPECT_EQ(find("alba").size(), 1u);
}

TEST_F(SpotlightSearchTests, KeepsOneEntryForEachPropertyUntilRemoved)
{
    Calendar::setNow(QDateTime(QDate(2026, 3, 1), QTime(12, 0), QTimeZone::utc()));
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Alba";
    RZSearchOptions search;
    RZSpotlightSearchApi::indexHotel(hotel, search);
    search.setCheckin(QDate(2026, 3, 5));
    RZSpotlightSearchApi::indexHotel(hotel, search);
    const Entries found = find("Alb");
    ASSERT_EQ(found.size(), 1u);
    EXPECT_TRUE(found[0].link.toString().contains("hotel/7?numberOfGuests=2&checkin=2026-03-05&checkout=2026-03-06"));
    RZSpotlightSearchApi::removeAll();
    EXPECT_TRUE(find("").empty());
}
