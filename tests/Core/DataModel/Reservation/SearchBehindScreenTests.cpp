/*
 * Changes the current reservation through SearchBehindScreen for a while and checks which search
 * is left afterwards. The fixture owns the object under test in `behind`, and it acts on the same
 * reservation that the tests read through `stay`. A test first sets the user's dates, then lets
 * showDeal() put 1 to 2 March over them, and at last puts the change back, keeps it or destroys
 * `behind`.
 */
#include "Core/DataModel/Reservation/SearchBehindScreen.h"

#include "Core/DataModel/Reservation/StayUnderTest.h"
#include "Core/Support/Identity/AccountSession.h"

namespace {

class SearchBehindScreenTests : public StayUnderTest
{
protected:
    void showDeal()
    {
        behind->change([](Resvana &changed) { changed.setDates({2026, 3, 1}, {2026, 3, 2}); });
    }

    const QDate checkin{2026, 3, 20}, checkout{2026, 3, 24};
    std::unique_ptr<SearchBehindScreen> behind = std::make_unique<SearchBehindScreen>();
};

} // namespace

TEST_F(SearchBehindScreenTests, PutsSearchBackUnlessUserChangesItElsewhere)
{
    stay->setDates(checkin, checkout);
    showDeal();
    // A second change before putBack() must not become the remembered search, so the 2 adults from
    // before both changes return.
    behind->change([](Resvana &changed) { changed.setGuestInfo(RZGuestInfo(4)); });
    behind->putBack();
    EXPECT_EQ(stay->checkin(), checkin);
    EXPECT_EQ(stay->adultsCount(), 2);

    showDeal();
    // An edit made past `behind` is the user's own, so putBack() leaves its 3 nights alone.
    stay->setNumberOfNights(3);
    behind->putBack();
    EXPECT_EQ(stay->numberOfNights(), 3);
}

TEST_F(SearchBehindScreenTests, RestoresSearchOfScreenThatAppearsAgain)
{
    stay->setDates(checkin, checkout);
    showDeal();
    behind->screenWillDisappear();
    EXPECT_EQ(stay->checkin(), checkin);
    behind->screenWillAppear();
    EXPECT_EQ(stay->checkin(), QDate(2026, 3, 1));

    // Once kept, the deal's dates are no longer temporary, so appearing again must not lay them
    // over newer dates.
    behind->keepChange();
    behind->screenWillDisappear();
    stay->setDates(checkin, checkout);
    behind->screenWillAppear();
    EXPECT_EQ(stay->checkin(), checkin);
}

TEST_F(SearchBehindScreenTests, PutsSearchBackWhenSessionAndDayHaveEnded)
{
    AccountSession::begin("token");
    stay->setDates({2026, 3, 1}, {2026, 3, 5});
    stay->setTravelPurpose(TravelPurpose::Business);
    showDeal();
    AccountSession::end(AccountSession::End::SignedOut);
    Calendar::setNow(QDateTime({2026, 3, 2}, {12, 0}, Calendar::zone()));
    // The remembered 1 to 5 March would now start yesterday, so it returns as 2 to 6 March with
    // its 4 nights, and without the purpose from the ended session.
    stay->setCheckin({2026, 3, 2});
    behind.reset();
    EXPECT_EQ(stay->checkin(), QDate(2026, 3, 2));
    EXPECT_EQ(stay->checkout(), QDate(2026, 3, 6));
    EXPECT_EQ(stay->searchOptions()->travelPurpose(), TravelPurpose::NotGiven);
}
