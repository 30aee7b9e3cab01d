/*
 * Loads the best price page from the test servers with German as the application language and
 * looks for a German word in it, printing the whole page if the word is missing.
 */
#include "Core/Networking/RZBestPriceGuarantee.h"
#include "Core/Networking/ServersUnderTest.h"
#include "Platform/URLLoading/URLSession.h"

using BestPriceGuaranteeTests = ServersUnderTest;

TEST_F(BestPriceGuaranteeTests, PageLoadsInApplicationLanguage)
{
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("de"));
    std::optional<QByteArray> page;
    const URLSession session;
    session.dataTask({.url = RZBestPriceGuarantee::bestPriceUrl()})
        ->resume(DispatchQueue::main(), [&](const auto &outcome) { page = outcome.body; });
    ASSERT_TRUE(waitFor([&] { return page.has_value(); }));
    EXPECT_TRUE(page->contains("Bestpreisgarantie")) << page->constData();
}
