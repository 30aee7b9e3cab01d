/*
 * Checks the property object itself: identity, copying, notifications, language matching and the
 * wording of review scores. Setting offers notifies observers at once, while changes of the card
 * rules are announced later from the event loop. Texts depend on the current language, which is
 * global, so tests that need a certain one set it first. The last test compares the app's score
 * words with those of the servers the tests use.
 */
#include "Core/DataModel/Hotel/Hotel.h"

#include "Core/DataModel/Reviews/HotelReviewTexts.h"
#include "Core/DataModel/Rooms/OffersInTests.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Support/Identity/TestHotels.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PropertyResponses.h"

#include <gtest/gtest.h>

#include <QCoreApplication>

TEST(HotelTests, ComparesByIdOnly)
{
    Hotel hotel, same, other;
    hotel.hotel_id = same.hotel_id = 7;
    same.name = "Elsewhere";
    other.hotel_id = 8;
    EXPECT_TRUE(hotel == same);
    // Equal objects must have equal hashes, or a hash table could hold the same property twice.
    EXPECT_EQ(qHash(hotel), qHash(same));
    EXPECT_FALSE(hotel == other);
}

TEST(HotelTests, CopyKeepsSummaryFields)
{
    Hotel hotel;
    hotel.hotel_id = 7;
    hotel.name = "Harbour";
    hotel.hotelURL = "https://www.test/harbour.html";
    hotel.entrancePicture60URL = {.ID = 8};
    hotel.checkInFrom = QString("14:00");
    hotel.isSmartDeal = true;
    hotel.setRooms(offers(offer("1", {90})));

    // The copy takes the summary along with the currency, but neither the offers nor the deal
    // flag. With no translated name set, localizedName() falls back to the plain name.
    const auto copy = hotel.copy();
    EXPECT_TRUE(*copy == hotel);
    EXPECT_EQ(copy->localizedName(), "Harbour");
    EXPECT_EQ(copy->hotelURL, hotel.hotelURL);
    EXPECT_EQ(copy->entrancePicture60URL, hotel.entrancePicture60URL);
    EXPECT_EQ(copy->checkInFrom.time(), RZTime(14));
    EXPECT_EQ(copy->currencyCode, euro);
    EXPECT_TRUE(copy->rooms().empty());
    EXPECT_FALSE(copy->isSmartDeal);
}

TEST(HotelTests, NotifiesWhenOffersChange)
{
    Hotel hotel;
    int changes = 0;
    const Subscription observation =
        NotificationCenter::observe(HotelDidChangeRoomsNotification, &hotel, [&](const Notification &) { ++changes; });
    // An empty list counts as a change the first time, because before it the offers were unknown.
    hotel.setRooms({});
    EXPECT_EQ(changes, 1) << "now it is known that there are none";
    hotel.setRooms(offers(offer("1", {90, 170})));
    EXPECT_EQ(changes, 2);
    // New but equal offers cause no notification. The comparison includes the price for two rooms,
    // so 180 instead of 170 below does.
    hotel.setRooms(offers(offer("1", {90, 170})));
    EXPECT_EQ(changes, 2);
    hotel.setRooms(offers(offer("1", {90, 180})));
    EXPECT_EQ(changes, 3) << "two rooms cost more";
    EXPECT_EQ(hotel.rooms().front()->incrementalPrice.back().amount, 180);

    // Hides the offers without a notification, as this is a plain field; the fourth one comes from
    // clean().
    hotel.soldout = true;
    EXPECT_TRUE(hotel.rooms().empty());
    hotel.descriptions[6] = "By the sea";
    hotel.clean();
    EXPECT_EQ(changes, 4);
    EXPECT_TRUE(hotel.descriptions.empty());
}

TEST(HotelTests, NotifiesAfterCardRuleChanges)
{
    const auto hotel = std::make_shared<Hotel>();
    int changes = 0;
    const Subscription observation = NotificationCenter::observe(HotelDidChangeCreditCardRequiredNotification,
                                                                 hotel.get(), [&](const Notification &) { ++changes; });
    hotel->setNoCCExtended(false);
    hotel->setNoCCAfterFour(true);
    // Nothing is delivered during the calls. The event loop then sends a single notification for
    // both, so observers see the final state.
    EXPECT_EQ(changes, 0);
    QCoreApplication::processEvents();
    EXPECT_EQ(changes, 1);
}

TEST(HotelTests, ComparesLanguageWithUserLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en-us"));
    // Only the bare main language matches, in either case: en-us is rejected although it equals
    // the user's code, and so is the mere beginning e.
    const std::pair<const char *, bool> languages[] = {{"EN", true}, {"e", false}, {"en-us", false}, {"", false}};
    for (const auto &[language, isOfUser] : languages) {
        Hotel hotel;
        hotel.language = language;
        EXPECT_EQ(hotel.usesLanguageOfUser(), isOfUser) << language;
    }

    Hotel hotel;
    hotel.spokenLanguages = {LanguageCode("zh-tw")};
    // With true, the shared main language zh is enough for zh-tw; with false, the whole code has
    // to match.
    EXPECT_TRUE(hotel.speaksLanguage(LanguageCode("zh"), true));
    EXPECT_FALSE(hotel.speaksLanguage(LanguageCode("zh"), false));
}

TEST(HotelTests, RecognizesTestPropertiesById)
{
    Hotel hotel;
    hotel.hotel_id = 4711;
    EXPECT_FALSE(hotel.isTestHotel());
    // The id may differ from run to run, so the test must hold for whichever is picked.
    hotel.hotel_id = randomTestHotelID();
    EXPECT_TRUE(hotel.isTestHotel());
}

TEST(HotelTests, MapsScoresToLabels)
{
    // Pairs such as 8.6 and 8.5 lie on both sides of a limit; the limit itself belongs to the
    // higher word.
    const std::pair<float, const char *> words[] = {
        {10, "Exceptional"},     {8.6f, "Fabulous"}, {8.5f, "Very good"},
        {5.6f, "Above average"}, {3, "Poor"},        {2.9f, "Very poor"},
    };
    for (const auto &[score, word] : words)
        EXPECT_EQ(judgementStringForScore(score), word) << score;

    Hotel hotel;
    // The general score comes with its own word, which is preferred to the computed one. The
    // business score has none, so 9.2 gives Superb.
    hotel.reviewScore = 6.1f;
    hotel.reviewScoreWord = "Nice";
    hotel.businessReviewScore = 9.2f;
    EXPECT_EQ(reviewString(hotel), "Nice, 6.1");
    EXPECT_EQ(businessReviewString(hotel), "Superb, 9.2");
    // A low score is shown without its word. At 8 the word appears, and the number keeps its
    // decimal, unlike in reviewScoreString().
    EXPECT_EQ(ratedScoreOrJudgementString(hotel), "Score: 6.1");
    EXPECT_EQ(reviewScoreString(hotel), "6.1");
    hotel.reviewScore = 8;
    EXPECT_EQ(reviewScoreString(hotel), "8");
    EXPECT_EQ(ratedScoreOrJudgementString(hotel), "Nice, 8.0");
    // The language changes the decimal separator, while the word given with the score stays as it
    // is.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    EXPECT_EQ(ratedScoreOrJudgementString(hotel), "Nice, 8,0");

    hotel.reviewCount = 4;
    EXPECT_FALSE(hasEnoughReviews(hotel));
    hotel.reviewCount = 5;
    EXPECT_TRUE(hasEnoughReviews(hotel));
    // Five reviews are enough only together with a score; 0 means that there is none.
    hotel.reviewScore = 0;
    EXPECT_FALSE(hasEnoughReviews(hotel));
}

TEST(HotelTests, ServersHaveTheSameWordsForScores)
{
    for (const QString &language : phraseLanguages()) {
        // The app's function reads the current language while the servers' function takes it as an
        // argument, so both have to be given the same one.
        ResvanaI18N::setCurrentLanguageCode(LanguageCode(language));
        for (const double least : {9.5, 9.0, 8.6, 8.0, 7.0, 6.0, 5.6, 5.0, 4.0, 3.0}) {
            // Tests each limit and the score just below it, such as 8.6 and 8.5, where a shifted
            // limit would show.
            for (const double score : {least, least - 0.1})
                EXPECT_EQ(scoreWord(score, language), judgementStringForScore(score)) << score;
        }
        EXPECT_EQ(scoreWord(0, language), QString());
    }
}
