/*
 * Measures how long it takes to turn the availability of 500 properties into offers. property()
 * builds the reply as nested QVariants, so reading JSON text is not part of the measurement. A
 * timed pass has two stages: fromJSONArray() makes typed responses, then roomBlockWithJSON() makes
 * an offer from each block in them.
 */
#include "Core/DataModel/Responses/Hotels/RZJSONHotelAvailability.h"
#include "Core/DataModel/Rooms/RZRoomBlockCreateFromJSON.h"

#include <benchmark/benchmark.h>

// A property with one complete offer that has three rooms left.
static QVariant property(int id)
{
    const QVariantMap charge{{"name", "VAT"},         {"type", "VAT"},          {"charge_price_mode", 5},
                             {"charge_amount", 10.0}, {"amount", 12.5},         {"currency", "EUR"},
                             {"excluded", false},     {"inclusion", "included"}};
    // The price holds two charges and is used four times in the block, once as min_price and three
    // times in incremental_price, so one offer brings 8 charges to parse.
    const QVariantMap price{{"price", 137.5},
                            {"currency", "EUR"},
                            {"extra_charges_breakdown", QVariantMap{{"extra_charge", QVariantList{charge, charge}}}}};
    // Used three times in the block. As an offer keeps one policy per type, the repeated ones also
    // put that step to work.
    const QVariantMap policy{{"class", "POLICY_CANCELLATION"}, {"content", "Free until the day before arrival."}};
    const QVariantMap photo{{"photo_id", 7}, {"url_max300", "https://images.resvana.test/hotel/max300/7.jpg"}};
    // The three incremental prices match the room_count of 3. The rack rate is empty but has to be
    // present, because an offer without that key is dropped, and the benchmark would then convert
    // nothing.
    const QVariantMap block{{"block_id", QString::number(id)},
                            {"room_id", "11"},
                            {"name", "Double room"},
                            {"room_name", "Double room"},
                            {"room_count", 3},
                            {"max_occupancy", 2},
                            {"smoking", 0},
                            {"refundable", true},
                            {"refundable_until", 1806138000},
                            {"is_smart_deal", false},
                            {"is_flash_deal", false},
                            {"breakfast_included", true},
                            {"room_surface_in_m2", 21.5},
                            {"min_price", price},
                            {"incremental_price", QVariantList{price, price, price}},
                            {"rack_rate", QVariantList()},
                            {"photos", QVariantList{photo, photo}},
                            {"block_text",
                             QVariantMap{{"room_desc", "A quiet room."},
                                         {"facilities", QVariantList{"Bath", "Desk", "Safe"}},
                                         {"policies", QVariantList{policy, policy, policy}}}}};
    return QVariantMap{{"hotel_id", id},
                       {"arrival_date", "2027-03-27"},
                       {"departure_date", "2027-03-30"},
                       {"cc_required", true},
                       {"address_trans", "Quay 4"},
                       {"city_trans", "Hamburg"},
                       {"timezone", "Europe/Berlin"},
                       {"spoken_languages", QVariantList{"en", "de"}},
                       {"block", QVariantList{block}}};
}

static void parseOffersOf500Properties(benchmark::State &state)
{
    // Built before the timed loop, so that the cost of making the reply stays out of the result.
    // The ids run from 1 to 500 and give the offers different block ids.
    QVariantList response;
    for (int id = 1; id <= 500; ++id)
        response += property(id);
    for (auto _ : state) {
        // Created anew in each pass, so the time includes growing the vector and freeing the
        // offers at the end of the pass.
        std::vector<std::shared_ptr<const RZRoomBlock>> offers;
        const auto availabilities = RZJSONWrapper::fromJSONArray<RZJSONHotelAvailability>(response);
        for (const auto &availability : *availabilities) {
            for (const auto &block : availability->block)
                offers.push_back(std::make_shared<RZRoomBlock>(roomBlockWithJSON(*block)));
        }
        // Nothing else reads the offers, so without this the optimizer would be free to drop work
        // that makes them.
        benchmark::DoNotOptimize(offers);
    }
}
BENCHMARK(parseOffersOf500Properties)->Unit(benchmark::kMillisecond);
