/*
 * Types text into a LocationSearch that asks the test servers, and checks what its delegate hears.
 * The fixture is itself the delegate: a callback appends one string to a shared list, which is the
 * first place's name, "nothing", or an error's domain and code. heard() waits until the search is
 * idle, then hands the list over and empties it, so an expectation covers just what was reported
 * since the previous call.
 */
#include "Core/Stores/Destinations/LocationSearch.h"

#include "Core/DataModel/Locations/Location.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Tracking/ExperimentVariant.h"

namespace {

class LocationSearchTests : public ServersUnderTest, public Object, public LocationSearchDelegate
{
protected:
    void searchLocationReturnedWithResults(LocationSearch &,
                                           const std::vector<std::shared_ptr<const Location>> &results) override
    {
        heard_ << (results.empty() ? QString("nothing") : results.front()->string());
        isPopular_ = !results.empty() && results.front()->isPopular();
    }
    void searchLocationFailedWithError(LocationSearch &search, const Error &error) override
    {
        // The search has to count as ended by the time its delegate learns of the failure.
        EXPECT_FALSE(search.inProgress());
        heard_ << QString("%1 %2").arg(error.domain()).arg(error.code());
    }

    void type(const QString &text)
    {
        search_.setSearchString(text);
        search_.start();
    }
    QStringList heard()
    {
        waitFor([&] { return !search_.inProgress(); });
        return std::exchange(heard_, {});
    }

    LocationSearch search_{{}, this};
    QStringList heard_;
    bool isPopular_ = false;
};

TEST_F(LocationSearchTests, FindsLocalizedPlaceByPrefix)
{
    type("par");
    EXPECT_EQ(heard(), QStringList("Paris"));
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    type("lissab");
    EXPECT_EQ(heard(), QStringList("Lissabon"));
    type("");
    // Empty text leaves the search idle at once and reports nothing, or the next list would hold
    // more than "nothing".
    EXPECT_FALSE(search_.inProgress());
    type("xqzvw");
    EXPECT_EQ(heard(), QStringList("nothing"));
}

TEST_F(LocationSearchTests, MarksPopularPlacesWhenExperimentIsOn)
{
    // Variant 1 comes first, so the second pass also shows the flag going back to false.
    for (const int variant : {1, 0}) {
        const ExperimentVariant popular("ios_uf_disambiguation_popular_kill_switch", variant);
        type("par");
        EXPECT_EQ(heard(), QStringList("Paris"));
        EXPECT_EQ(isPopular_, variant == 1);
    }
}

TEST_F(LocationSearchTests, SendsOnlyLatestPendingQuery)
{
    for (const char *text : {"lond", "berl", "par"})
        type(text);
    // "lond" is sent at once. "berl" waits for it and is replaced by "par", so two of the three
    // texts are answered.
    EXPECT_EQ(heard(), (QStringList{"London", "Paris"}));
}

TEST_F(LocationSearchTests, CancelledSearchNeverCallsDelegate)
{
    injectFault({{"fault", "delay"}, {"amount", 200}, {"calls", "mobile.autocomplete"}, {"times", 1}});
    type("lond");
    search_.cancel();
    type("par");
    EXPECT_EQ(heard(), QStringList("Paris"));
    // Waits past the delayed reply to "lond"; false means that nothing more was heard.
    EXPECT_FALSE(waitFor([&] { return !heard_.isEmpty(); }, 300));
}

TEST_F(LocationSearchTests, AFailureEndsTheSearch)
{
    const std::pair<QVariantMap, QString> cases[] = {
        {{{"fault", "drop"}, {"calls", "mobile.autocomplete"}}, "NSURLErrorDomain -1005"},
        {{{"fault", "wrongTypes"}, {"calls", "mobile.autocomplete"}}, "RPCError 666"},
        {{{"fault", "fault"}, {"amount", 1007}, {"calls", "mobile.autocomplete"}}, "RPCError 1007"},
    };
    for (const auto &[fault, error] : cases) {
        // The faults have no "times", so the previous one would still apply.
        servers().faults().clear();
        injectFault(fault);
        type("lond");
        type("par");
        EXPECT_EQ(heard(), QStringList(error)) << "what was typed meanwhile isn't searched for";
    }
}

} // namespace
