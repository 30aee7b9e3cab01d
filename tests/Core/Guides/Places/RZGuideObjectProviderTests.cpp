/*
 * Checks how raw guide records become places, photo lists and file paths. The provider turns each
 * kind of dictionary into its own place object and has to cope with missing, empty or mistyped
 * values. The location record identifies a place and is also written to storage, so its numbers
 * and strings must stay stable. Photo paths from the records are mapped into the offline folder of
 * their city.
 */
#include "Core/Guides/Content/GuideContent.h"
#include "Core/Guides/Files/GuideFiles.h"
#include "Core/Guides/Places/GuidePhotos.h"
#include "Core/Guides/Places/RZGuideObjectProvider.h"

TEST(RZGuideObjectProviderTests, ReadsRecordsWithEmptyOrMistypedValues)
{
    const RZGuideObjectProvider provider(20);
    // Empty strings stand where lists or maps belong and must read as having none, while a number
    // given as text is still converted.
    const auto landmark = provider.landmarkFromDictionary({{"b_id", 123},
                                                           {"b_name", "Tower"},
                                                           {"b_lm_latitude", "52.5"},
                                                           {"b_lm_photos", ""},
                                                           {"b_lm_themes", ""},
                                                           {"b_lm_opening_hours_denorm", ""}});
    EXPECT_EQ(landmark->locationRecord, (RZLocationRecord{GuidePlaceKind::Landmark, 123}));
    EXPECT_EQ(landmark->location.latitude, 52.5);
    EXPECT_TRUE(landmark->photoPaths.isEmpty());
    EXPECT_FALSE(landmark->denormalizedOpeningHours);

    // Points come as longitude, then latitude, and are swapped on reading. The entry with one
    // number and the one that is a string are skipped without losing the valid point.
    const auto district = provider.districtFromDictionary(
        {{"b_dist_polygon", QVariantList{QVariant(QVariantList{4.9, 52.3}), QVariant(QVariantList{4.9}), "x"}}});
    EXPECT_EQ(district->districtPolygonPoints, (std::vector<CLLocationCoordinate2D>{{52.3, 4.9}}));
}

TEST(RZGuideObjectProviderTests, TakesNameOfItsKindWithoutCommonName)
{
    const RZGuideObjectProvider provider(20);
    EXPECT_EQ(provider.landmarkFromDictionary({{"lm_name", "Tower"}})->locationName, "Tower");
    EXPECT_EQ(provider.restaurantFromDictionary({{"b_rest_name", "Bistro"}})->locationName, "Bistro");
    EXPECT_EQ(provider.citySecretFromDictionary({{"tip_name", "Courtyard"}})->locationName, "Courtyard");
    // An empty common name counts as missing, so the district's own name is taken.
    EXPECT_EQ(provider.districtFromDictionary({{"b_dist_name", "Alfama"}, {"b_name", ""}})->locationName, "Alfama");
}

TEST(RZGuideObjectProviderTests, TellsPlacesApartWhoseIDsHaveLetters)
{
    const auto recordOf = [](const QVariant &id) {
        return RZGuideObjectProvider(20).foursquareRestaurantFromDictionary({{"id", id}})->locationRecord;
    };
    const RZLocationRecord first = recordOf("4b05886ff964a5208fc822e3");
    // The two IDs differ only in their last character. With 24 hexadecimal digits they exceed 64
    // bits, so the identifier is a number derived from the text, whereas a plain number such as
    // 1204 is kept.
    EXPECT_NE(first, recordOf("4b05886ff964a5208fc822e4"));
    EXPECT_EQ(first.identifier, 2403763275435579) << "stored with saved places, so it must never change";
    EXPECT_EQ(recordOf("1204").identifier, 1204);
}

TEST(RZGuideObjectProviderTests, ReadsPriceLevels)
{
    const RZGuideObjectProvider provider(20);
    const std::pair<QVariant, GuidePriceRange> levels[] = {{1, GuidePriceRange::CheapEat},
                                                           {2, GuidePriceRange::MidRange},
                                                           {3, GuidePriceRange::MidRangeHigh},
                                                           {4, GuidePriceRange::Pricey},
                                                           {QVariant(), GuidePriceRange::MidRange}};
    for (const auto &[level, range] : levels)
        EXPECT_EQ(provider.foursquareRestaurantFromDictionary({{"price_range", level}})->priceRange, range);
    EXPECT_EQ(provider.restaurantFromDictionary({{"b_rest_price", "pricey"}})->priceRange, GuidePriceRange::Pricey);
    EXPECT_EQ(provider.restaurantFromDictionary({})->priceRange, GuidePriceRange::Unknown);
}

TEST(RZLocationRecordTests, SurvivesStorage)
{
    const RZLocationRecord secret{GuidePlaceKind::CitySecret, 5, "Quiet court"};
    // This exact spelling belongs to the stored format; the record below with the usual spelling
    // is not read back.
    EXPECT_EQ(secret.asDictionary()["type"], "citySectet");
    EXPECT_EQ(RZLocationRecord::fromDictionary(secret.asDictionary()), secret);
    EXPECT_EQ(RZLocationRecord::fromDictionary({{"type", "citySecret"}, {"identifier", 5}}), std::nullopt);
}

TEST(GuidePhotosTests, PrefersMainPhotoOfBestSize)
{
    const auto photo = [](const char *uri, int main, int id) {
        return QVariantMap{{"uri", uri}, {"main", main}, {"id", id}};
    };
    // The main photo a leads although it is listed third; then higher ids come first, c with 3
    // before b with 2.
    const QVariantList list{photo("b", 0, 2), photo("c", 0, 3), photo("a", 1, 1), photo("d", 0, 1)};
    // Full width takes the large size and does not mix in x from the small one. Entries may be
    // maps or plain strings, and plain strings keep their order.
    EXPECT_EQ(
        getImagesForJSONHash({{"img_max1600", list}, {"img_90x90", QVariantList{"x"}}}, GuidePhotoSize::FullWidth),
        (QStringList{"a", "c", "b"}));
    // Without the wanted size, any will do.
    EXPECT_EQ(getImagesForJSONHash({{"img_90x90", QVariantList{"x", "y"}}}, GuidePhotoSize::FullWidth),
              (QStringList{"x", "y"}));
    EXPECT_TRUE(getImagesForJSONHash({}, GuidePhotoSize::Thumbnail).isEmpty());
}

TEST(GuideFilesTests, KeepsPhotosInTheirFolder)
{
    // The slash at the end makes the prefix check match this folder itself, not a sibling whose
    // name begins alike.
    const QString guide = offlineFolderForUFI(-5) + '/';
    EXPECT_EQ(offlinePhotoPath(-5, "/images/a.jpg"), guide + "Photos/images/a.jpg");
    EXPECT_TRUE(offlinePhotoPath(-5, "https://example.com/../../x.jpg").startsWith(guide));
    // The prefix alone is not enough, since a path can begin with the folder and still lead out of
    // it through "..".
    EXPECT_FALSE(offlinePhotoPath(-5, "https://example.com/../../x.jpg").contains(".."));
    // Paths that name no file or climb out of the folder give an empty string, which callers must
    // treat as no path.
    for (const char *path : {"", "/", "..", "../../../secrets", "/../x", "images/../../../../x"})
        EXPECT_EQ(offlinePhotoPath(-5, path), "") << path;
}
