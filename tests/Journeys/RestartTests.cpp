/*
 * Checks what outlives a restart of the app and what must not: the language and the tablet setting
 * stay, while the former root view controller has to be freed. The tests hold that controller by
 * weak pointers, which can tell that it is gone without keeping it alive.
 */
#include "Core/Localization/TranslatedStrings.h"
#include "Journeys/Journey.h"
#include "Platform/Views/UIViewController.h"

using RestartTests = Journey;

TEST_F(RestartTests, KeepsLanguageAndFreesScreens)
{
    launch();
    setLanguage("de");
    const QString search = translatedStringForTag("ios_search_box_enter_dest_hotel_name");
    const std::weak_ptr firstRoot = resvana->window()->rootViewController();

    restart();
    EXPECT_TRUE(firstRoot.expired());
    EXPECT_EQ(ResvanaI18N::currentLanguageCode().code(), "de");
    EXPECT_TRUE(driver.sees(button(search)));
}

TEST_F(RestartTests, FreesScreensDuringTransition)
{
    launch();
    for (const bool isAnimated : {true, false}) {
        const std::weak_ptr root = resvana->window()->rootViewController();
        root.lock()->presentViewController(std::make_shared<UIViewController>(), isAnimated);
        // Follows the presentation at once, without settling, so that an animated transition is
        // still under way when the screens are torn down.
        restart();
        EXPECT_TRUE(root.expired()) << isAnimated;
    }
}

TEST_F(RestartTests, StaysOnTablet)
{
    useTablet();
    launch();
    restart();
    EXPECT_TRUE(Device::isTablet());
    EXPECT_EQ(resvana->window()->bounds().size(), QSizeF(768, 1024));
}
