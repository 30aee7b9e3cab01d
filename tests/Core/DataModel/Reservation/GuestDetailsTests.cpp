/*
 * Checks the order of a guest's names and the storage of the verified email.
 */
#include "Core/DataModel/Reservation/RZGuestDetails.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Support/Printing.h"

#include <gtest/gtest.h>

TEST(GuestDetailsTests, OrdersNamesByLanguage)
{
    RZGuestDetails guest;
    guest.lastName = "Byron";
    // A missing first name leaves no space in front.
    EXPECT_EQ(guest.fullName(), "Byron");
    guest.firstName = "Ada";
    EXPECT_EQ(guest.fullName(), "Ada Byron");
    // Chinese puts the family name first.
    ResvanaI18N::setCurrentLanguageCode(LanguageCode("zh"));
    EXPECT_EQ(guest.fullName(), "Byron Ada");
}

TEST(GuestDetailsTests, StoresVerifiedEmailWithAccount)
{
    RZGuestDetails::setVerifiedEmail("ada@example.org");
    EXPECT_EQ(RZGuestDetails::verifiedEmail(), "ada@example.org");
    // An empty address removes the stored one.
    RZGuestDetails::setVerifiedEmail({});
    EXPECT_TRUE(RZGuestDetails::verifiedEmail().isEmpty());
}
