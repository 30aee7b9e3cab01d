/*
 * Formats what detectLinks() returns as "start+length url" and compares it with the expected list,
 * then feeds it texts of a million letters. Starts and lengths refer to the written text, not to
 * the URL, which may gain a scheme or escapes.
 */
#include "Platform/Text/DetectedLinks.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

TEST(DetectedLinksTests, FindsWebAndMailAddresses)
{
    const std::pair<const char *, QStringList> cases[] = {
        {"No links, e.g. here. Or 10@noon", {}},
        {"See www.example.com/stay, or (https://example.org/a?b=c).",
         {"4+20 http://www.example.com/stay", "30+25 https://example.org/a?b=c"}},
        {"Write to Front.Desk+2@hotel.example!", {"9+26 mailto:Front.Desk%2B2@hotel.example"}},
        {"https://a@example.com is no mail address", {"0+21 https://a@example.com"}},
        {"a@hotel.example?bcc=b@other.example", {"0+15 mailto:a@hotel.example", "20+15 mailto:b@other.example"}},
        {"地图：https://example.com/map，谢谢", {"3+23 https://example.com/map"}},
    };
    for (const auto &[text, expected] : cases) {
        QStringList found;
        // Positions count the QString's UTF-16 units, not the UTF-8 bytes of the literal: the link
        // after "地图：" starts at 3.
        for (const DetectedLink &link : detectLinks(QString::fromUtf8(text)))
            found << QString("%1+%2 %3").arg(link.start).arg(link.length).arg(link.url);
        EXPECT_EQ(found, expected) << text;
    }
}

// Searched from each letter, these take minutes.
TEST(DetectedLinksTests, SearchesLongTextsInOnePass)
{
    const QString letters(1'000'000, 'a');
    // Nothing follows the @, so this is no address.
    EXPECT_EQ(detectLinks(letters + '@').size(), 0);
    EXPECT_EQ(detectLinks("a@" + letters + " www.example.com").size(), 1);
}
