/*
 * Fills the application with all the data listed in accountData, ends the session in one of three
 * ways and expects none of it to be left. It checks right after the end, after late responses to
 * requests of the old session, and after a restart.
 */
#include "Journeys/Account/AccountData.h"
#include "Journeys/Account/AccountJourney.h"

namespace {

class AccountDataTests : public AccountJourney, public testing::WithParamInterface<AccountSession::End>
{
protected:
    // With `false` it names what is still missing, with `true` what is left, so an empty list is
    // the wanted result in both cases.
    static QStringList namesOfData(bool present)
    {
        QStringList names;
        for (const AccountData &data : accountData) {
            if (data.isPresent() == present)
                names << data.name;
        }
        return names;
    }

    void endSession()
    {
        switch (GetParam()) {
        case AccountSession::End::SignedOut: return account().logout();
        case AccountSession::End::TokenExpired:
            // The application learns of the revoked tokens only from a request, which reopen()
            // brings about.
            control("revokeTokens", {{"email", "member@example.com"}});
            reopen();
            driver.waitFor(button("Cancel")); // the offer to sign in again
            return driver.tap(button("Cancel"));
        case AccountSession::End::UserChanged: return signIn("plain@example.com");
        }
    }
};

std::string nameOfSessionEnd(const testing::TestParamInfo<AccountSession::End> &info)
{
    // The value of the enumerator is the index, so the names must keep the order of the
    // enumerators.
    return std::array{"SignedOut", "TokenExpired", "UserChanged"}[size_t(info.param)];
}

} // namespace

TEST_P(AccountDataTests, NothingOfTheAccountIsLeftWhenItsSessionEnds)
{
    launch();
    signIn("member@example.com");
    for (const AccountData &data : accountData)
        data.add();
    waitFor([] { return namesOfData(false).isEmpty(); });
    // Repeats the condition of the wait so that a failure prints the missing names.
    ASSERT_EQ(namesOfData(false), QStringList());

    // The responses to another refresh are still on the way when the session ends.
    constexpr int delay = 5000;
    injectFault({{"fault", "delay"}, {"amount", delay}, {"calls", "mobile.*"}});
    account().reloadUserProfile();
    for (const AccountData &data : accountData)
        data.add();
    processEventsFor(300); // lets the servers receive the requests
    // Requests made from here on, such as those of endSession, are answered without the delay.
    servers().faults().clear();
    endSession();
    EXPECT_EQ(namesOfData(true), QStringList());
    driver.wait(delay / 1000.0);
    // Gives late data a little more time to turn up, so running out of time is the good case here.
    waitFor([] { return !namesOfData(true).isEmpty(); }, 300);
    EXPECT_EQ(namesOfData(true), QStringList()) << "after the late responses";

    restart();
    EXPECT_EQ(namesOfData(true), QStringList()) << "after a restart";
}

INSTANTIATE_TEST_SUITE_P(EachEnd, AccountDataTests,
                         testing::Values(AccountSession::End::SignedOut, AccountSession::End::TokenExpired,
                                         AccountSession::End::UserChanged),
                         nameOfSessionEnd);
