/*
 * Checks the reference tables that are reached through shared cache instances: facilities,
 * property types, cards, languages, popular places and customer service numbers. Records are
 * looked up by ID and give their name in the current language. That language is shared between
 * tests, so the fixture sets it back to English before each one.
 */
#include "Core/DataModel/References/CSNumbersCache.h"
#include "Core/DataModel/References/CreditCardType.h"
#include "Core/DataModel/References/HotelDescriptionType.h"
#include "Core/DataModel/References/HotelFacility.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/References/OfficialLanguage.h"
#include "Core/DataModel/References/RZPopularCity.h"
#include "Core/DataModel/References/RZPopularCountry.h"
#include "Core/DataModel/Responses/Hotels/RZJSONCreditCard.h"
#include "FoundationExtensions/Sequences.h"
#include "Platform/Foundation/Device.h"

#include <gtest/gtest.h>

#include <set>

namespace {

class ReferenceTests : public testing::Test
{
protected:
    // Tests below switch the language, and without this the next one would start with whatever was
    // left behind.
    void SetUp() override { ResvanaI18N::setCurrentLanguageCode(LanguageCode("en")); }
};

// Keeps the order of the records, so it serves for checking sort results as well as membership.
template <class Records>
std::vector<qint64> idsOf(const Records &records)
{
    return mapped(records, [](const auto &record) { return record->ID(); });
}

TEST_F(ReferenceTests, EveryRecordHasNameAndOwnIDInEachLanguage)
{
    const auto check = [](const auto &records) {
        // The set is new for each call, so IDs must be unique within one table but may recur in
        // another. Insertion reports false for a duplicate.
        std::set<qint64> ids;
        for (const auto &record : records) {
            EXPECT_FALSE(record->string().isEmpty()) << record->ID();
            EXPECT_TRUE(ids.insert(record->ID()).second) << record->ID();
        }
        // An empty table would pass the loop without a single check.
        EXPECT_FALSE(ids.empty());
    };
    for (const char *language : {"en", "de", "fr", "es", "ja", "zh", "ar", "he"}) {
        SCOPED_TRACE(language);
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        check(FacilityTypesCache::instance().all());
        check(HotelFacilitiesCache::instance().all());
        check(HotelTypesCache::instance().all());
        check(HotelDescriptionTypesCache::instance().all());
        check(CreditCardTypesCache::instance().all());
        check(OfficialLanguageCache::instance().all());
        check(RZPopularCountriesCache::instance().all());
        check(RZPopularCitiesCache::instance().all());
    }
}

TEST_F(ReferenceTests, UnknownAccommodationTypeFallsBackToHotel)
{
    const auto &types = HotelTypesCache::instance();
    EXPECT_EQ(types.forID(987654), types.forID(204));
    EXPECT_EQ(types.forID(987654)->name(), "Hotel");
    EXPECT_FALSE(HotelFacilitiesCache::instance().forID(987654));
    EXPECT_TRUE(std::ranges::is_sorted(HotelType::all(), {}, &HotelType::order));
}

TEST_F(ReferenceTests, FacilitiesHaveGroupsAndRanks)
{
    const auto parking = HotelFacilitiesCache::instance().forID(2);
    EXPECT_EQ(parking->string(), "Parking");
    EXPECT_EQ(parking->facilityType(), FacilityTypesCache::instance().forID(16));
    // The facility is looked up again after the switch, and the same ID now has its German name.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(HotelFacilitiesCache::instance().forID(2)->string(), "Parkplatz");

    using Ids = std::vector<qint64>;
    // IDs are put in order of rank, not of number. 999 has no facility and goes last instead of
    // being dropped.
    EXPECT_EQ(HotelFacility::sortedUserPreferenceFacilityIds({999, 8, 2, 107}), (Ids{107, 2, 8, 999}));
    const auto facility = [](qint64 id) { return HotelFacilitiesCache::instance().forID(id); };
    const HotelFacility::Facilities some{facility(8), facility(2), facility(107)};
    // True gives the same order as the user preferences above, and false the exact reverse.
    EXPECT_EQ(idsOf(HotelFacility::sortedByRankFacility(some, true)), (Ids{107, 2, 8}));
    EXPECT_EQ(idsOf(HotelFacility::sortedByRankFacility(some, false)), (Ids{8, 2, 107}));
}

TEST_F(ReferenceTests, OffersBusinessFacilityFiltersOnPhones)
{
    const auto offers = [](bool isBusinessTrip, qint64 id) {
        // Comparing with one also rejects a facility that is listed twice.
        return std::ranges::count(idsOf(HotelFacility::relevant(isBusinessTrip)), id) == 1;
    };
    EXPECT_TRUE(offers(false, 4) && offers(false, 28) && !offers(false, 64));
    EXPECT_TRUE(!offers(true, 4) && !offers(true, 28) && offers(true, 64));
    // On a tablet a business trip gets 4 and 28 and loses 64, the same as a leisure trip on a
    // phone. The phone checks have to come before this line because it changes the device for
    // later calls.
    Device::setTablet(true);
    EXPECT_TRUE(offers(true, 4) && offers(true, 28) && !offers(true, 64));
}

TEST_F(ReferenceTests, CardFlagsArePerProperty)
{
    // The server says for one property how a card may be used. The result must be a separate
    // record: here it is payable and not bookable, while the shared one for ID 2 stays bookable
    // and not payable. Equality disregards these flags, so the two still compare equal.
    RZJSONCreditCard card;
    card.creditcard_id = 2;
    card.payable = true;
    const auto taken = CreditCardType::creditCardWithJSON(card);
    const auto known = CreditCardTypesCache::instance().forID(2);
    ASSERT_TRUE(taken);
    EXPECT_TRUE(taken->isPayable() && !taken->isBookable());
    EXPECT_TRUE(!known->isPayable() && known->isBookable());
    EXPECT_EQ(*taken, *known);
    // A card ID without a known record gives an empty result.
    card.creditcard_id = 987654;
    EXPECT_FALSE(CreditCardType::creditCardWithJSON(card));
}

TEST_F(ReferenceTests, PrefersCustomerServiceInUserLanguage)
{
    const auto &numbers = CSNumbersCache::instance();
    EXPECT_EQ(numbers.internationalNumber()->languageCode, LanguageCode("en"));
    // The international number has no country code, which sets it apart from the local ones.
    EXPECT_FALSE(numbers.internationalNumber()->countryCode);
    EXPECT_TRUE(numbers.internationalLumaroNumber()->isLumaro());
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(numbers.internationalNumber()->languageCode, LanguageCode("de"));

    const CountryCode germany("de");
    EXPECT_TRUE(numbers.supportedCountryCodes().contains("de"));
    for (const auto &number : numbers.localNumbersInCountry(germany))
        EXPECT_EQ(number->countryCode, germany);
    // A country without a number of its own gives an empty result, not the international number.
    EXPECT_FALSE(numbers.numberForCountryCode(CountryCode("aq")));
}

} // namespace
