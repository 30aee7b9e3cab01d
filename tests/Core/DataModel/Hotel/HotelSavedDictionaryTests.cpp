/*
 * Checks that a property survives being saved as a dictionary and read back, and that damaged
 * records do no harm. The first test sends the dictionary through the property list format, as
 * conversions there could lose types or precision. The second feeds hand-written entries of wrong
 * types and competing keys to the reader alone.
 */
#include "Core/DataModel/Hotel/HotelSavedDictionary.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/References/HotelType.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Platform/Storage/PropertyList.h"

#include <gtest/gtest.h>

TEST(HotelSavedDictionaryTests, RoundTripsThroughSavedDictionary)
{
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Harbour";
    hotel.translatedName = "Hafen";
    hotel.localizedCountryName = "Deutschland";
    hotel.type = HotelTypesCache::instance().forID(201);
    hotel.hotel_class = HotelClass(3.5f, true);
    hotel.location = {53.5, 10};
    // Does not fit into 32 bits, so a narrower type on the way would change it.
    hotel.city_id = 1234567890123;
    hotel.reviewScore = 8.5f;
    hotel.reviewCount = 20;
    hotel.ccRequired = false;
    hotel.checkInFrom = QString("14:00");
    hotel.lastViewed = QDateTime(QDate(2027, 3, 5), QTime(8, 30), Qt::UTC);
    hotel.descriptions = {{6, "By the sea"}};
    hotel.lumaroFreebies = {{"b_lumaro_perks_widget_bike", "unknown"}};
    hotel.setRooms(offers(offer("1", {90})));
    // The address contains an encoded space, which must be neither decoded nor encoded twice.
    const PhotoURL photo{.ID = 5, .URL = QUrl("https://images.test/square60/5%20a.jpg"), .hotelId = "7"};
    setMainPicture(hotel.picture60URLs, photo);

    // An empty result would mean that some value in the dictionary cannot be written to a property
    // list.
    const QByteArray file = PropertyList::write(encodeToDictionary(hotel));
    ASSERT_FALSE(file.isEmpty());
    const auto restored = hotelFromDictionary(PropertyList::read(file));
    ASSERT_TRUE(restored);
    // Equality looks at the id alone, so the fields have to be compared one by one below.
    EXPECT_TRUE(*restored == hotel);
    EXPECT_EQ(restored->name, "Harbour");
    EXPECT_EQ(restored->localizedName(), "Hafen");
    EXPECT_EQ(restored->localizedCountryName, "Deutschland");
    EXPECT_EQ(restored->type, hotel.type);
    EXPECT_EQ(restored->hotel_class, hotel.hotel_class);
    EXPECT_EQ(restored->location, hotel.location);
    EXPECT_EQ(restored->city_id, hotel.city_id);
    EXPECT_EQ(restored->reviewScore, 8.5f);
    EXPECT_EQ(restored->reviewCount, 20);
    EXPECT_FALSE(restored->ccRequired);
    // The currency is restored although this test sets it nowhere directly and the offers
    // themselves are not saved.
    EXPECT_EQ(restored->currencyCode, euro);
    EXPECT_EQ(restored->checkInFrom.time(), RZTime(14));
    EXPECT_EQ(restored->lastViewed, hotel.lastViewed);
    // A date that was never set stays invalid instead of becoming some default day.
    EXPECT_FALSE(restored->lastBooked.isValid());
    EXPECT_EQ(restored->descriptions, hotel.descriptions);
    EXPECT_EQ(restored->lumaroFreebies, hotel.lumaroFreebies);
    EXPECT_EQ(restored->picture60URLs, std::vector{photo});
    EXPECT_TRUE(restored->rooms().empty());
}

TEST(HotelSavedDictionaryTests, ToleratesMalformedRecords)
{
    // A record without any entries gives no property at all, while the one below is accepted with
    // its bad values left out.
    EXPECT_FALSE(hotelFromDictionary({}));

    // Where two keys compete, the first one usable wins here: ufi is 0, so the id 5 comes from the
    // nested city, while accommodation_type is preferred to hotel_type and country_trans to
    // localizedCountryName.
    const auto hotel = hotelFromDictionary(QVariantMap{{"hotel_id", "7"},
                                                       {"name", QVariantList{1}},
                                                       {"ufi", 0},
                                                       {"city", QVariantMap{{"dest_id", 5}}},
                                                       {"accommodation_type", 201},
                                                       {"hotel_type", 204},
                                                       {"country_trans", "Germany"},
                                                       {"localizedCountryName", "?"},
                                                       {"pictureID", 5},
                                                       {"has_refundable_blocks", true},
                                                       {"hotel_descriptions", QByteArray("archive")}});
    EXPECT_EQ(hotel->hotel_id, 7);
    // A list is no text, so the name stays empty rather than failing the whole record.
    EXPECT_TRUE(hotel->name.isEmpty());
    EXPECT_EQ(hotel->city_id, 5);
    // A picture id without an address is not enough for a photo.
    EXPECT_TRUE(hotel->picture60URLs.empty());
    EXPECT_EQ(hotel->type->ID(), 201);
    EXPECT_EQ(hotel->localizedCountryName, "Germany");
    EXPECT_TRUE(hotel->hasRefundable);
    // Bytes in place of the expected descriptions are ignored.
    EXPECT_TRUE(hotel->descriptions.empty());
    // The record says nothing about cards, and then one is required.
    EXPECT_TRUE(hotel->ccRequired);
}
