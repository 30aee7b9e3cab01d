#pragma once

#include "Core/Account/DemoSignIn.h"
#include "Core/Account/RZUserProfileService.h"
#include "Core/Reserving/ReservableStay.h"

// Fixture with a stay at a property that asks for the security code, and a member whose cards are active (1111), for
// business (4444), expired (5100) and never accepted (0018).
class MemberWithCards : public ReservableStay
{
protected:
    MemberWithCards()
    {
        loadStay([](const WorldProperty &each) {
            return !takesDirectPayment(each) && requiresCVC(each, CreditCardType::Visa);
        });
        fillInStay();
        stay->creditCard = std::make_shared<CreditCard>();
    }

    static void signIn() { signInToDemoAccount("member@example.com"); }
};
