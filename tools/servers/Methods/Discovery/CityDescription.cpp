/*
 * Answers with the texts, photos, weather and month-by-month advice for one city, plus reviews,
 * endorsements and a sight on request. The handler finds the city, makes one object for the call
 * and asks it for the response. An ordered list of subjects runs through most of it: its first
 * entry gives the tagline, and the sentences, endorsements and reviews follow its order. Invented
 * details come from a generator seeded with the city's id, so the same request draws the same
 * values again.
 */
#include "Platform/Foundation/Calendar.h"
#include "servers/Methods/Discovery/Themes.h"
#include "servers/Methods/Guides/GuideFacts.h"
#include "servers/Methods/Guides/GuideRecord.h"
#include "servers/Methods/Guides/WeatherForecast.h"
#include "servers/Methods/Phrases.h"
#include "servers/Methods/PlaceResponses.h"
#include "servers/Methods/ServerMethods.h"
#include "servers/World/Guides/WorldGuide.h"
#include "servers/World/Streets/StreetNetwork.h"
#include "servers/World/World.h"
#include "servers/World/WorldOffer.h"
#include "servers/World/WorldRandom.h"

namespace {

// A city's page: its description, its months, what guests say and its main sight.
class CityDescription
{
public:
    // Members are initialised in the order of their declaration, so place_ must stay above
    // subjects_, which copies from it. The index is compared with 0 because a theme that is
    // already first needs no move and an unknown one gives -1.
    CityDescription(const AtlasPlace &city, const ServerCall &call, World &world)
        : city_(city), call_(call), world_(world), place_(WorldDestination::of(city)), subjects_(place_.lovedFor),
          rng_(WorldRandom::seed(quint64(city.id), 11))
    {
        // The page of a theme starts with what the theme is about.
        if (const qsizetype index = subjects_.indexOf(call.text("theme_id")); index > 0)
            subjects_.move(index, 0);
    }

    // Builds the parts that are always sent, then those that the call's flags ask for. Reviews and
    // attractions draw from the same generator, so swapping them would change what each shows, and
    // a sight's details differ depending on whether reviews were asked for.
    QVariantMap response()
    {
        const QVariantMap today = weatherForecast(city_, Calendar::today(), call_.language());
        QVariantMap response{{"description", description()},
                             {"timezone", city_.timeZone},
                             {"weather", QVariantMap{{"icon", today["icon"]}, {"temp_c", today["avg_tmp_c"]}}},
                             {"photo_main", cityPhoto(city_, "city", call_)},
                             {"photo_night", cityPhoto(city_, "night", call_)},
                             {"when_to_go", months()}};
        if (call_.flag("include_dest_info")) {
            QVariantMap info = placeResponse(city_, call_, world_.atlas());
            QVariantList endorsements;
            // All subjects are endorsed here, while the description uses only the first three.
            for (const QString &subject : subjects_)
                endorsements += endorsement(place_, subject, call_, world_.atlas());
            info.insert("endorsements", endorsements);
            response.insert("dest_info", info);
        }
        if (call_.flag("show_reviews"))
            response.insert("reviews", reviews(call_.integer("show_reviews_count", 4)));
        // A count above 1 changes nothing, as attractions() returns one sight at most.
        if (call_.flag("show_top_attractions") && call_.integer("show_top_attractions_count", 1) > 0)
            response.insert("attractions", attractions());
        return response;
    }

private:
    // Adds the prefix shared by this page's phrases: "tagline_x" is looked up as
    // "discovery_tagline_x".
    QString text(const QString &tag) const { return phrase("discovery_" + tag, call_.language()); }

    QVariantMap description() const
    {
        constexpr qsizetype mostSentences = 3;
        QStringList sentences;
        // The minimum keeps first() within the list if there are fewer than three subjects.
        for (const QString &subject : subjects_.first(std::min(subjects_.size(), mostSentences)))
            sentences += text("about_" + subject);
        // front() needs at least one subject.
        return {{"title", world_.atlas().name(city_, call_.language())},
                {"tagline", text("tagline_" + subjects_.front())},
                {"description", joinedSentences(sentences, call_.language())}};
    }

    QString weatherIn(int month) const
    {
        const double degrees = place_.temperatureIn(month);
        // Tested from the warmest down, each bound belonging to the warmer word: 20 is "warm",
        // 19.9 is "mild" and 3.9 is "cold".
        const char *felt = degrees >= 27 ? "hot"
            : degrees >= 20              ? "warm"
            : degrees >= 13              ? "mild"
            : degrees >= 4               ? "cool"
                                         : "cold";
        // Gives tags such as "month_warm_dry", so each of the five words needs a wet and a dry
        // phrase.
        return text(QStringLiteral("month_%1_%2").arg(felt, place_.isWetIn(month) ? "wet" : "dry"));
    }

    // Prices and crowds from 1, the lowest, to 5.
    QVariantList months() const
    {
        QVariantList months;
        const int best = place_.bestMonth();
        for (int month = 1; month <= 12; ++month) {
            // The 15th stands for the whole month.
            const double demand = seasonalDemand(city_, {Calendar::today().year(), month, 15});
            const int fromBest = monthsBetween(month, best);
            // A demand of 1 is average and gives the middle level, 3. With 1.1, crowds are 3 + 0.8
            // = 3.8; a month next to the best adds 1, and 4.8 rounds to 5, while one four months
            // away loses 1, and 2.8 rounds to 3. The price for 1.1 is 3 + 1.2 = 4.2, so 4.
            const double crowds = 3 + (demand - 1) * 8 + (fromBest <= 1 ? 1 : fromBest >= 4 ? -1 : 0);
            // Rounds first and then limits: a demand of 1.5 would give a price of 9 and is sent as
            // 5.
            const auto level = [](double value) { return std::clamp(qRound(value), 1, 5); };
            months += QVariantMap{{"month_name", monthName(month, call_.language())},
                                  {"month_abbr", monthName(month, call_.language(), true)},
                                  {"weather_description", weatherIn(month)},
                                  {"price", level(3 + (demand - 1) * 12)},
                                  {"busy", level(crowds)},
                                  {"temp", std::round(place_.temperatureIn(month))},
                                  {"prec_month", std::round(place_.rainIn(month))},
                                  {"is_best_month", month == best}};
        }
        return months;
    }

    // Writes one review for each subject, so there can be fewer than the count asked for.
    QVariantList reviews(qint64 count)
    {
        struct Guest
        {
            const char *name, *country;
        };
        constexpr Guest guests[] = {{"Emma", "gb"}, {"Jonas", "de"},  {"Lucía", "es"}, {"Camille", "fr"},
                                    {"Noah", "us"}, {"Giulia", "it"}, {"Priya", "in"}, {"Maya", "il"},
                                    {"Omar", "ae"}, {"Sofia", "se"}};
        QVariantList reviews;
        // The random start lets different cities begin with different guests.
        const int first = rng_.below(int(std::size(guests)));
        for (const QString &subject : subjects_) {
            if (reviews.size() == count)
                break;
            // Steps through the table by 3, wrapping round: from 4 the guests are 4, 7, 0 and 3.
            // Since 3 and the table's 10 entries share no factor, no guest returns within ten
            // reviews; a table whose length is a multiple of 3 would repeat sooner.
            const Guest &guest = guests[size_t(first + reviews.size() * 3) % std::size(guests)];
            // The guest's country is dereferenced without a test, so each code in the table must
            // exist in the atlas.
            reviews += QVariantMap{
                {"review_text", text("remark_" + subject)},
                {"guest_name", guest.name},
                {"guest_country_name", world_.atlas().name(*world_.atlas().country(guest.country), call_.language())},
                {"guest_avatar_url", call_.webURL(QStringLiteral("/reviewers/%1.png").arg(rng_.below(200)))}};
        }
        return reviews;
    }

    // The sight nearest to the centre, as in the city's guide if there is one.
    QVariantList attractions()
    {
        constexpr double farthest = 2600; // metres
        // The first landmark with a subject wins, so the choice rests on the order in which the
        // network returns them.
        for (const Landmark &landmark : world_.streets().landmarksAround({city_.latitude, city_.longitude}, farthest)) {
            // An empty subject marks a kind of landmark that isn't presented as a sight.
            if (const QString subject = sightSubjectOf(landmark.kind); !subject.isEmpty())
                return {attraction(landmark, subject)};
        }
        // Without a sight in range the key is still sent, with an empty list.
        return {};
    }

    // Invents the details of a sight and then replaces some of them if the city has a guide. The
    // year, the phrase, the rating and the number of reviews are drawn in this order; adding or
    // moving a draw changes the later values for every city.
    QVariantMap attraction(const Landmark &landmark, const QString &subject)
    {
        const QString year = QString::number(1640 + rng_.below(280));
        const Plot plot = world_.streets().plotNear(landmark.coordinate, landmark.coordinate);
        const WorldStyle &style = WorldStyle::of(city_.countryCode, city_.regionId);
        const QString photo = cityPhoto(city_, subject, call_);
        // Entries in braces are evaluated from first to last, which keeps the draws in a fixed
        // order. The rating is rounded to one decimal: 8.437 becomes 84 and then 8.4.
        QVariantMap response{{"id", QStringLiteral("%1-%2").arg(subject).arg(city_.id)},
                             {"name", landmark.name},
                             {"type_name", phrase("guide_" + subject, call_.language())},
                             {"description",
                              phrase(QStringLiteral("guide_%1_%2").arg(subject).arg(1 + rng_.below(2)),
                                     call_.language(), {{"year", year}})},
                             {"photos", QVariantMap{{"main", photo}}},
                             {"address", style.address(plot.street, plot.houseNumber).text},
                             {"rating", std::round(rng_.between(7.4, 9.6) * 10) / 10},
                             {"number_of_reviews", 60 + rng_.below(1900)},
                             {"latitude", landmark.coordinate.latitude},
                             {"longitude", landmark.coordinate.longitude}};
        // The draws above are made even with a guide, whose story, photo and address then replace
        // the invented ones. The name, rating and coordinates remain those of the landmark.
        if (const WorldGuide *guide = world_.guide(city_.id)) {
            // Relies on a guide having at least one landmark, and on that landmark having a photo.
            const GuidePlace &sight = *guide->places(GuidePlace::Landmark).front();
            const QString guidePhoto = call_.webURL(u'/' + guidePhotoPath(sight.photoIds().first(), true));
            // Inserting a map overwrites the keys that exist already and adds opening_hours, which
            // only cities with a guide have.
            response.insert({{"description", storyOf(sight, call_.language())},
                             {"photos", QVariantMap{{"main", guidePhoto}}},
                             {"address", sight.address},
                             {"opening_hours", openingHoursOf(sight)}});
        }
        return response;
    }

    // Both this and the call are references, so the object must be used up while the request is
    // being served.
    const AtlasPlace &city_;
    const ServerCall &call_;
    World &world_;
    const WorldDestination place_;
    QStringList subjects_; // what it is loved for
    // Each draw changes its state, which is why the methods that draw aren't const.
    WorldRandom rng_;
};

} // namespace

static QVariant cityDescription(const ServerCall &call, World &world)
{
    const AtlasPlace *city = world.atlas().find(PlaceKind::City, call.integer("ufi"));
    // The object keeps a reference to the city, so a missing one has to be answered before it is
    // made.
    if (!city)
        return serverFault(ServerFaultCode::NotFound, call, "unknown city");
    // A new object for each request starts the generator from the seed again; keeping one between
    // requests would make the values drift.
    return CityDescription(*city, call, world).response();
}
SERVER_METHOD("mobile.cityDescription", cityDescription);
