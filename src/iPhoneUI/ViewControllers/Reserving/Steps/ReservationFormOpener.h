#pragma once

#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Weak.h"
#include "UI/Navigation/Routes/ReservingRoutes.h"
#include "iPhoneUI/ViewControllers/Reserving/Steps/FormPrices.h"

class UIViewController;

// Loads what the form needs, and then pushes its first step. After a failure the user stays where they were.
class ReservationFormOpener : public Object
{
public:
    // Abandons an opening that is still loading.
    static void open(UIViewController &from, const ReservationFormRoute &route);

    ReservationFormOpener(UIViewController &from, ReservationFormRoute route);

private:
    void loadPrices();
    void loadAcceptedCards();
    void pushForm();
    static void finish();

    const Weak<UIViewController> from_;
    const ReservationFormRoute route_;
    FormPrices prices_;
    LoadingToken dialog_;
    RequestHandle cardsRequest_;
};
