#include "UI/Guides/GuideLinks.h"

#include <gtest/gtest.h>

TEST(GuideLinksTests, OpensOnlyWebPages)
{
    EXPECT_EQ(webPageOfGuideLink("https://museum.example/visit"), QUrl("https://museum.example/visit"));
    EXPECT_EQ(webPageOfGuideLink("www.museum.example"), QUrl("http://www.museum.example"));
    for (const char *other : {"", "file:///etc/passwd", "/etc/passwd", "javascript:alert(1)", "resvana://"})
        EXPECT_TRUE(webPageOfGuideLink(other).isEmpty()) << other;
}
