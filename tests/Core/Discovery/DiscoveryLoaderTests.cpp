/*
 * Loads city pages, inspiration themes and theme details through one loader template and checks
 * what it shows when the connection is lost or the language changes. The helper starts a source
 * and waits until the loader is idle, so the content can be read right after it returns. What was
 * loaded once is stored and serves later loads that fail, even in a new loader. Theme details are
 * then sorted and shown as text by helpers outside the loader.
 */
#include "Core/Discovery/DiscoverySources.h"
#include "Core/Discovery/ThemeSorting.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Support/WaitFor.h"

namespace {

class DiscoveryLoaderTests : public ServersUnderTest
{
protected:
    template <class Content>
    static Error load(DiscoveryLoader<Content> &loader, typename DiscoveryLoader<Content>::Source source)
    {
        // Waits for the loader, not for the callback, and keeps the error reported last. No report
        // at all leaves an empty error, which counts as success.
        Error last;
        loader.load(std::move(source), [&](const Error &error) { last = error; });
        EXPECT_TRUE(waitFor([&] { return !loader.isLoading(); }));
        return last;
    }
};

} // namespace

TEST_F(DiscoveryLoaderTests, ShowsSeenPageWithoutConnection)
{
    constexpr qint64 lisbon = -1898541, rome = -126693;
    // Two loaders, so that the second cannot use content that the first holds in memory.
    DiscoveryLoader<RZJSONDestinationDetails> online, offline;
    ASSERT_EQ(load(online, cityPage(lisbon, "food")), Error());
    KeyValueStorage::defaultStorage().reset(); // as by a restart
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    // Every call is dropped, yet a page seen before loads without an error from the stored copy.
    EXPECT_EQ(load(offline, cityPage(lisbon, "food")), Error());
    ASSERT_TRUE(offline.content());
    // The pages are separate objects, so their dictionaries are compared.
    EXPECT_EQ(offline.content()->asDictionary(), online.content()->asDictionary());
    DiscoveryLoader<RZJSONDestinationDetails> unseen;
    // For a page that was not seen there is nothing to fall back on: the error is reported and the
    // content stays empty.
    EXPECT_NE(load(unseen, cityPage(rome, {})), Error());
    EXPECT_FALSE(unseen.content());
}

TEST_F(DiscoveryLoaderTests, KeepsContentInFormerLanguageUntilTranslated)
{
    DiscoveryLoader<InspirationThemes> loader;
    ASSERT_EQ(load(loader, inspirationThemes()), Error());
    const auto english = loader.content();
    RZSettings::shared()->setLanguageCode(LanguageCode("de"));
    injectFault({{"fault", "drop"}, {"calls", "*"}});
    // The translation cannot be loaded, so the loader keeps the English content, the same object,
    // and reports no error.
    EXPECT_EQ(load(loader, inspirationThemes()), Error());
    EXPECT_EQ(loader.content(), english);
    servers().faults().clear();
    // The kept content must not count as up to date: the same load now has to fetch the German
    // text.
    EXPECT_EQ(load(loader, inspirationThemes()), Error());
    EXPECT_NE(loader.content()->themes.front()->description, english->themes.front()->description);
}

TEST_F(DiscoveryLoaderTests, SortsThemeByEachOption)
{
    DiscoveryLoader<RZJSONThemeDetails> loader;
    ASSERT_EQ(load(loader, destinationsOfTheme("beach")), Error());
    const RZJSONThemeDetails &theme = *loader.content();
    // Collects the values in the order of the sorted destinations, so the checks need not know
    // which cities the theme has.
    const auto valuesBy = [&](const QString &key) {
        std::vector<double> values;
        for (const auto &destination : sortedDestinations(theme, key))
            values.push_back(destination->sorting_fields[key]->value);
        return values;
    };
    EXPECT_TRUE(std::ranges::is_sorted(valuesBy("price_eur")));
    // Prices go from low to high, but warmth and popularity from high to low.
    EXPECT_TRUE(std::ranges::is_sorted(valuesBy("temp_c"), std::greater()));
    EXPECT_TRUE(std::ranges::is_sorted(valuesBy("loved"), std::greater()));

    RZSettings::shared()->setUseFahrenheit(true, "city_page");
    EXPECT_TRUE(sortingFieldText(*theme.destinations.front(), "temp_c").endsWith("°F"));
    EXPECT_EQ(sortingFieldText(*theme.destinations.front(), "unknown"), "");
}
