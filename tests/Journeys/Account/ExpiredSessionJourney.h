#pragma once

#include "Core/Stores/Wishlists/WishListService.h"
#include "Support/Driver.h"

enum class NextUser { Same, Other, None };

// A sheet is open when its user's session expires. Then the same user, another one or none signs in and taps what is
// left. Nothing may crash, and another user may see nothing of the former one.
template <class Journey>
class ExpiredSessionJourney : public Journey, public testing::WithParamInterface<NextUser>
{
protected:
    using Journey::driver;

    ExpiredSessionJourney()
    {
        this->launch();
        this->signIn(user);
    }

    void expireAndGoOn(const QString &textOfUser, const QStringList &controls)
    {
        expire();
        goOn(textOfUser, controls);
    }

    // Also signs the next user in.
    void expire()
    {
        this->control("revokeTokens", {{"email", user}});
        WishListService::instance()->updateWishlists(true);
        driver.waitFor("You have been signed out");
        driver.settle();
        if (GetParam() == NextUser::None) {
            driver.tap(button("Cancel"));
        } else {
            driver.tap(button("Sign in"));
            driver.settle();
            this->signInOnScreen(GetParam() == NextUser::Same ? user : "plain@example.com");
            driver.waitUntil([this] { return this->account().isAuthenticated(); });
        }
        driver.settle();
    }

    // Taps those of the controls that are still there, in this order.
    void goOn(const QString &textOfUser, const QStringList &controls)
    {
        ASSERT_FALSE(textOfUser.isEmpty());
        if (GetParam() == NextUser::Other)
            EXPECT_FALSE(shows(textOfUser));
        for (const QString &name : controls) {
            if (!driver.sees(name))
                continue;
            driver.tap(name);
            driver.settle();
            if (GetParam() == NextUser::Other)
                EXPECT_FALSE(shows(textOfUser)) << qPrintable(name);
        }
    }

    // Also in a field.
    bool shows(const QString &text)
    {
        return driver.sees(text)
            || std::ranges::any_of(driver.findAll(field()), [&](const auto &each) { return each.value() == text; });
    }

    const QString user = "member@example.com";
};

inline const auto nextUsers = testing::Values(NextUser::Same, NextUser::Other, NextUser::None);
inline const auto nameOfNextUser = [](const testing::TestParamInfo<NextUser> &info) {
    return std::array{"SameUser", "OtherUser", "NoUser"}[size_t(info.param)];
};
