/*
 * Fills the demonstration accounts with past, running, coming and cancelled stays. The dates are
 * counted from today, so the mix stays the same whenever the data is seeded. A counter shared by
 * the calls of stay() picks the property, so adding, removing or moving such a call gives the
 * later stays other cities and properties.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Accounts/Accounts.h"
#include "servers/Methods/Reservations/Reservations.h"
#include "servers/World/World.h"

void seedDemoReservations(StoredTable &, World &world)
{
    Reservations reservations(world);
    size_t count = 0;
    const auto stay = [&](qint64 account, int daysFromToday, int nights, QVariantMap values = {}, int cancelled = 0) {
        // Only a few cities, because each is generated on first use.
        constexpr size_t cityCount = 5;
        // The counter walks through the five cities first and then down each list: count 7 takes
        // city 7 % 5 = 2 and there the property at index 7 / 5 = 1. It must be raised only after
        // both were read.
        const auto properties = world.city(world.atlas().cities()[count % cityCount]).byPopularity();
        // Before the first messages of its conversation.
        const QDate created = Calendar::today().addDays(std::min(daysFromToday - 20, -14));
        // Replaces keys of the same name in the caller's values. The creation day lies at least 20
        // days before check-in and 14 before today: a stay in 12 days was created 14 days ago, one
        // 120 days ago was created 140 days ago.
        values.insert({{"checkin", Calendar::today().addDays(daysFromToday)},
                       {"nights", nights},
                       {"created", QDateTime(created, {10, 0}, Calendar::zone()).toSecsSinceEpoch()}});
        // The rooms are cancelled in the record returned by add(), so it has to be saved again.
        StoredRecord added = reservations.add(account, *properties[count++ / cityCount % properties.size()], values);
        cancelRooms(added, cancelled);
        reservations.save(added);
    };

    const QVariantMap card{{"cc_type_id", 2}, {"last_digits", "1111"}};
    const QVariantMap requested{{"requested", 1}, {"status_code", 1}};
    const QVariantMap perks{{"b_ext_deals_lumaro_freebie_cta", requested},
                            {"b_lumaro_perks_widget_bike", requested},
                            {"b_lumaro_perks_widget_drink", QVariantMap()},
                            {"b_lumaro_perks_widget_early", QVariantMap()}};
    for (const qint64 account : {DemoAccount::Plain, DemoAccount::Member, DemoAccount::Business}) {
        const QString purpose = account == DemoAccount::Business ? "business" : "leisure";
        stay(account, -1, 4, {{"travel_purpose", purpose}});
        const bool isMember = account == DemoAccount::Member;
        stay(account, 12, 3,
             {{"travel_purpose", purpose}, {"member_rate", isMember}, {"freebies", isMember ? perks : QVariantMap()}});
        stay(account, 45, 5, {{"rooms", 2}, {"prepaid", true}, {"attraction_pass", card}});
        stay(account, 70, 2, {{"rooms", 2}}, 1);
        stay(account, 30, 2, {}, 1);
        stay(account, 90, 2, {{"cancelled_by_hotel", true}}, 1);
        stay(account, -9, 3, {{"travel_purpose", purpose}});
        stay(account, -120, 4, {{"rating", 8.8}});
        stay(account, -200, 1, {{"no_show", true}});
    }
    // Runs from 40 days ahead back to 440 days ago; index 2 arrives today.
    for (int index = 0; index < 25; ++index)
        stay(DemoAccount::Frequent, 40 - 20 * index, 2);
    // The first three stays go to one account and the other four to the next, all in the past.
    for (int index = 0; index < 7; ++index)
        stay(index < 3 ? DemoAccount::ThreeStays : DemoAccount::FourStays, -30 - 40 * index, 2);
    // Made without an account, for the import screens.
    stay(0, 21, 3, {{"pincode", "1234"}});

    // A suburb, which shares the guide of Paris.
    constexpr qint64 versailles = 2969679;
    const WorldCity &suburb = world.city(*world.atlas().find(PlaceKind::City, versailles));
    reservations.add(DemoAccount::Business, suburb.properties().front(), {{"checkin", Calendar::today().addDays(100)}});

    // With these, the member has had the five stays that membership takes, each in another city.
    for (const int city : {2, 3, 4}) {
        // The member's finished stays of 9 and 120 days ago have the counts 15 and 16 and so lie
        // in cities 0 and 1; these add cities 2, 3 and 4, 140 to 280 days ago. A change to the
        // calls above can break this.
        const WorldProperty &property = *world.city(world.atlas().cities()[size_t(city)]).byPopularity().front();
        reservations.add(DemoAccount::Member, property, {{"checkin", Calendar::today().addDays(-70 * city)}});
    }
}
