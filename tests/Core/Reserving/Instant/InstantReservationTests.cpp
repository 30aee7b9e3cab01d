/*
 * Checks when a member may book at once, which card is proposed and how long the security code is
 * kept. The fixture starts from a stay and a profile that qualify, and the tests then break single
 * conditions. canBookInstantly() is tested for the experiment, the device and the number of rooms,
 * and isBookInstantlyAvailableForResvana() for the profile, the free cancellation and the card.
 */
#include "Core/Reserving/Instant/InstantEligibility.h"
#include "Core/Reserving/Instant/MemberStay.h"
#include "Core/Reserving/Instant/RZInstantResvanaProcessController.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Tracking/ExperimentVariant.h"
#include "Platform/Foundation/Device.h"

class InstantReservationTests : public MemberStay
{
protected:
    bool isAvailable() const { return isBookInstantlyAvailableForResvana(*stay, profile); }

    // The constructor of MemberStay runs before this line and signs in, so there is a profile to
    // copy.
    RZUserProfile profile = *RZUserProfileService::instance().userProfile();
};

TEST_F(InstantReservationTests, IsOfferedOnlyInExperimentOnPhoneForOneRoom)
{
    EXPECT_FALSE(canBookInstantly(*stay));
    const ExperimentVariant variant("lumaro_book_instantly_v2_iphone", 1);
    EXPECT_TRUE(canBookInstantly(*stay));
    Device::setTablet(true);
    EXPECT_FALSE(canBookInstantly(*stay));
    // Back to a phone, so that the cases below are refused for their number of rooms alone.
    Device::setTablet(false);
    for (const int count : {2, 0}) {
        stay->setBookedCount(count, *room);
        EXPECT_FALSE(canBookInstantly(*stay));
    }
}

TEST_F(InstantReservationTests, RequiresCompleteProfileOfPrivateMember)
{
    const std::function<void(RZUserProfile &)> faults[] = {
        [](RZUserProfile &each) { each.lumaroInfo.isLumaro = false; },
        [](RZUserProfile &each) { each.isBusinessBooker = true; },
        [](RZUserProfile &each) { each.firstName = each.lastName = {}; },
        [](RZUserProfile &each) { each.allEmails.clear(); },
        [](RZUserProfile &each) { each.country = {}; },
        [](RZUserProfile &each) { each.phone.clear(); },
    };
    for (const auto &apply : faults) {
        // A fresh copy for each fault, so that no refusal is due to an earlier one. The message
        // gives the index of the fault.
        RZUserProfile faulty = profile;
        apply(faulty);
        EXPECT_FALSE(isBookInstantlyAvailableForResvana(*stay, faulty)) << &apply - faults;
    }
}

TEST_F(InstantReservationTests, RequiresThreeWholeDaysOfFreeCancellation)
{
    // Whole days are subtracted in the calendar's time zone, so a clock change in between does not
    // shift the hour. If cancellation is free until the 10th at 18:00, the last moment is the 7th
    // at 18:00, and one second later is too late.
    const QDateTime lastMoment = room->refundableUntil.toTimeZone(Calendar::zone()).addDays(-3).toUTC();
    Calendar::setNow(lastMoment);
    EXPECT_TRUE(isAvailable());
    Calendar::setNow(lastMoment.addSecs(1));
    EXPECT_FALSE(isAvailable());
}

TEST_F(InstantReservationTests, RequiresCardThatOutlastsStayUnlessPropertyNeedsNone)
{
    // The stored card itself has to change, since the check looks it up again.
    const auto card = std::const_pointer_cast<CreditCard>(creditCardForResvana(*stay));
    // For a check-out on 20 June this gives 17 May, well before the stay ends.
    card->expirationDate = stay->checkout().addMonths(-1).addDays(-3);
    EXPECT_FALSE(isAvailable());
    stay->hotel()->ccTypesById.clear();
    EXPECT_FALSE(isAvailable());
    // Accepting no cards is not enough while a card is required. Once it is not, the stay is
    // available and the controller proposes no card.
    stay->hotel()->ccRequired = false;
    EXPECT_TRUE(isAvailable());
    EXPECT_FALSE(RZInstantResvanaProcessController(stay, nullptr).creditCard());
}

TEST_F(InstantReservationTests, ProposesCardUsedLastOrElseFirstInProfile)
{
    ASSERT_EQ(bookableStoredCreditCards(*stay).size(), 2u);
    const auto signedIn = std::const_pointer_cast<RZUserProfile>(RZUserProfileService::instance().userProfile());
    EXPECT_EQ(creditCardForResvana(*stay)->maskedNumberLastDigits(), "1111");
    // The mark of the last use has to outweigh the position, so the same card is proposed in
    // either order.
    std::ranges::reverse(signedIn->creditCards);
    EXPECT_EQ(creditCardForResvana(*stay)->maskedNumberLastDigits(), "1111");

    // Restores the order in which 4444 comes before 1111. Without the mark the position decides.
    std::ranges::reverse(signedIn->creditCards);
    for (auto &card : signedIn->creditCards)
        card = CreditCard::decodeFromDictionary(card->encodeToDictionary()); // without the mark
    EXPECT_EQ(creditCardForResvana(*stay)->maskedNumberLastDigits(), "4444");
}

TEST_F(InstantReservationTests, KeepsCVCOutOfProfileAndDropsItAtSignOut)
{
    RZInstantResvanaProcessController controller(stay, nullptr);
    // Refused for the letter, and the next one for its length: this card takes three digits.
    EXPECT_FALSE(controller.setCVC("12a"));
    EXPECT_FALSE(controller.setCVC("1234"));
    EXPECT_TRUE(controller.setCVC("123"));
    controller.update();
    EXPECT_EQ(controller.order().instantCard->cvc, "123");
    // The code is on the card of the order, but must not reach the one in the profile.
    EXPECT_EQ(creditCardForResvana(*stay)->cvc, "");

    RZUserProfileService::instance().logout();
    // Lets the controller see that nobody is signed in. When the same member returns, the card is
    // proposed again without its code.
    controller.update();
    signIn();
    controller.update();
    EXPECT_EQ(controller.order().instantCard->cvc, "");
}
