/*
 * Exercises the texts and groups of the confirmation screen by restoring reservations from saved
 * dictionaries and passing them to the functions that build room groups, calendar notes, injected
 * rows and policy previews. savedRoom() makes one room and restored() the reservation around it.
 * Experiments are switched by ExperimentVariant objects that hold for their scope, so a check
 * belongs to the variant alive at that point. Language is global state, and restored() sets it to
 * English.
 */
#include "Core/Confirmation/Details/ConfirmationTexts.h"
#include "Core/Confirmation/Details/ConfirmedRooms.h"
#include "Core/Confirmation/Details/InjectedContent.h"
#include "Core/Confirmation/Details/StayCalendarEvent.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/ExperimentVariant.h"

#include <gtest/gtest.h>

namespace {

// Rooms differ only in guest, price and cancellation, and all carry the same excluded charge of 15
// EUR, so a group's charge tells how many rooms were counted in it.
QVariantMap savedRoom(const char *guest, double price, bool isCancelled = false)
{
    const QVariantMap cleaning{{"name", "Cleaning"}, {"charge_price_mode", 1}, {"charge_amount", 15},
                               {"amount", 15},       {"currency", "EUR"},      {"excluded", 1}};
    QVariantMap room{{"room_id", "7"},
                     {"block_id", "7_1"},
                     {"name", "Double"},
                     {"guest_name", guest},
                     {"price", price},
                     {"currencycode", "EUR"},
                     {"extra_charges_breakdown", QVariantMap{{"extra_charge", QVariantList{cleaning}}}}};
    if (isCancelled)
        room["cancel_date"] = "2026-01-02 10:00:00";
    return room;
}

std::shared_ptr<RZCompletedResvana> restored(QVariantMap saved)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("en"));
    saved.insert({{"id", "123"}, {"pincode", "4567"}});
    auto resvana = RZCompletedResvana::fromSavedDictionary(saved);
    // Tests later write to resvana->hotel, so attaching null has to leave a hotel object in place.
    resvana->attachHotel(nullptr);
    return resvana;
}

} // namespace

TEST(ConfirmationDetailsTests, GroupsRoomsByTheirOwnCancellationNameAndPrice)
{
    for (const int variant : {0, 1}) {
        SCOPED_TRACE(variant);
        const ExperimentVariant grouping("pbss_confirmation_room_policy_fix_iphone", variant);
        const QVariantList rooms{savedRoom("Ada", 100), savedRoom("Ben", 120, true), savedRoom("Cleo", 150)};
        auto groups = confirmedRooms(*restored({{"rooms", rooms}}));
        ASSERT_EQ(groups.size(), 2);
        // false sorts before true, so the held rooms come first whatever order confirmedRooms()
        // returns.
        std::ranges::sort(groups, {}, &ConfirmedRooms::isCancelled);

        EXPECT_EQ(groups[0].title(), "2x Double");
        EXPECT_EQ(groups[0].guestNames, (QStringList{"Ada", "Cleo"}));
        // 100 + 150: different prices do not split a group, but Ben's cancellation does.
        EXPECT_EQ(groups[0].total, 250);
        EXPECT_TRUE(groups[0].excludedCharges.join(' ').contains("30"));
        EXPECT_TRUE(nightsAndRoomsText(*restored({{"rooms", rooms}})).endsWith("2 rooms"));
        EXPECT_EQ(groups[1].title(), "Cancelled Double");
        EXPECT_EQ(groups[1].guestNames, QStringList{"Ben"});
        EXPECT_EQ(groups[1].total, 120);
        EXPECT_TRUE(groups[1].excludedCharges.join(' ').contains("15"));
    }
}

TEST(ConfirmationDetailsTests, ListsEachTaxOfSameNameOnce)
{
    // Both taxes are called Tax and differ only in percentage, so matching by name alone would
    // lose one.
    const auto tax = [](int percent) {
        return QVariantMap{{"name", "Tax"}, {"charge_price_mode", 5}, {"charge_amount", percent}, {"excluded", 1}};
    };
    QVariantMap room = savedRoom("Ada", 100);
    room["extra_charges_breakdown"] = QVariantMap{{"extra_charge", QVariantList{tax(6), tax(8)}}};
    for (const int variant : {0, 1}) {
        const ExperimentVariant grouping("pbss_confirmation_room_policy_fix_iphone", variant);
        const auto groups = confirmedRooms(*restored({{"rooms", QVariantList{room, room}}}));
        ASSERT_EQ(groups.size(), 1);
        // Two rooms with two taxes each give 2 lines: not 4, as the rooms share them, and not 1,
        // as 6 and 8 differ.
        EXPECT_EQ(groups[0].excludedCharges.size(), 2) << qPrintable(groups[0].excludedCharges.join('\n'));
    }
}

TEST(ConfirmationDetailsTests, CalendarEventHasDatesAndOnlyHeldRooms)
{
    QVariantMap nonSmoking = savedRoom("Cleo", 150);
    nonSmoking["smoking_preference"] = "1";
    const auto resvana =
        restored({{"rooms", QVariantList{savedRoom("Ada", 100), savedRoom("Ben", 120, true), nonSmoking}},
                  {"checkin", QDate(2027, 3, 10).startOfDay(Qt::UTC)},
                  {"checkout", QDate(2027, 3, 12).startOfDay(Qt::UTC)}});
    const CalendarEvent event = calendarEventForResvana(*resvana);
    EXPECT_EQ(event.firstDay, QDate(2027, 3, 10));
    EXPECT_EQ(event.lastDay, QDate(2027, 3, 12));
    // Ben's cancelled room leaves no gap between Ada and Cleo, and the smoking line follows Cleo
    // because only her room states a preference.
    EXPECT_TRUE(event.notes.contains("Ada\nCleo\nSmoking preference: Non-smoking room\n")) << qPrintable(event.notes);
    EXPECT_TRUE(event.notes.contains("2x Double: ")) << qPrintable(event.notes);
    EXPECT_TRUE(event.notes.contains("250"));
    EXPECT_FALSE(event.notes.contains("Ben"));

    resvana->hotel->phoneNumber = "+1 202 555 0150";
    EXPECT_TRUE(calendarEventForResvana(*resvana).notes.contains("+1 202 555 0150"));
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("he"));
    // In a right-to-left language the number is wrapped in a left-to-right isolate (U+2066 to
    // U+2069) and its spaces become non-breaking, so that it is neither reordered nor split over
    // lines.
    EXPECT_TRUE(calendarEventForResvana(*resvana).notes.contains("\u2066+1\u00a0202\u00a0555\u00a00150\u2069"));
}

TEST(ConfirmationDetailsTests, SortsInjectedItemsAndSkipsInvalidOnes)
{
    const auto summary = [](const QVariant &placement, const char *title) {
        return QVariantMap{{"location", "summary"}, {"placment", placement}, {"title", title}};
    };
    const auto resvana = restored({});
    resvana->confirmationScreenContentInjection = {summary(1, "replaced"),
                                                   summary(1, "kept"),
                                                   summary("first", "not a number"),
                                                   summary({}, "none"),
                                                   "text",
                                                   QVariantMap{{"location", "elsewhere"}, {"text", "unknown"}},
                                                   QVariantMap{{"location", "after_address"}, {"text", "Metro"}}};
    // Without the experiment no summary rows are offered, although the same data holds some.
    EXPECT_TRUE(InjectedContent(*resvana).summary.empty());

    const ExperimentVariant injection("pb_inject_dates_confirmation_summary_iphone", 1);
    InjectedContent content(*resvana);
    EXPECT_EQ(content.afterAddress.size(), 1);
    // Two items claim row 1 and the later one wins. Taking it removes it, so an empty summary
    // afterwards proves that the items with a text or missing placement were skipped.
    EXPECT_EQ(content.takeSummaryRow(1).value().title, "kept");
    EXPECT_TRUE(content.summary.empty());
}

TEST(ConfirmationDetailsTests, ShowsEachImportantSentenceExactlyOnce)
{
    const ExperimentVariant clarity("rhpb_ios_better_clarity_for_payments", 1);
    const auto resvana = restored({{"resvana_home", QVariantMap{{"segment", 1}}}});
    resvana->hotelImportantInformation = {{"Keys", 4}, {"Cash", 8}, {"Quiet", 2}};
    for (const bool showsKeys : {false, true}) {
        for (const bool needsCard : {false, true}) {
            const ExperimentVariant keys("rhpb_ios_add_rh_key_collection_fields", showsKeys);
            resvana->hotel->ccRequired = needsCard;
            EXPECT_EQ(arrivalInformationText(*resvana), showsKeys ? "Keys" : "");
            // The three texts are joined because it does not matter here which of them shows a
            // sentence; a count of 1 catches both a lost and a repeated one.
            const QString all =
                arrivalInformationText(*resvana) + cardGuaranteeNote(*resvana) + importantInformationText(*resvana);
            for (const HotelImportantInformation &sentence : resvana->hotelImportantInformation)
                EXPECT_EQ(all.count(sentence.phrase), 1) << qPrintable(all);
        }
    }
}

TEST(ConfirmationDetailsTests, CutsPoliciesPreviewBetweenWords)
{
    EXPECT_EQ(policiesPreview({{"Pets", "Allowed"}}), "Allowed...");
    const QString start = QString(46, u'a') + " garden";
    // 46 letters plus " garden" are 53 characters and stay whole, while 49 plus " garden" would be
    // 56, so there the whole word goes.
    EXPECT_EQ(policiesPreview({{"Pets", start + " and house"}}), start + "...");
    EXPECT_EQ(policiesPreview({{"Pets", QString(49, u'a') + " garden"}}), QString(49, u'a') + "...");
}
