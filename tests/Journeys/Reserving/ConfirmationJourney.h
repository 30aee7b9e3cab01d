#pragma once

#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Journeys/Account/AccountJourney.h"
#include "Platform/Foundation/Calendar.h"
#include "Platform/Foundation/Device.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/ConfirmationRoutes.h"

// Opens the confirmation of a reservation that was made on the server.
class ConfirmationJourney : public AccountJourney
{
protected:
    // `values` are those of the servers' Reservations.h; `arguments` those of the control "addReservation".
    void openConfirmation(QVariantMap values = {}, QVariantMap arguments = {},
                          ConfirmationRoute::Origin origin = ConfirmationRoute::Origin::List)
    {
        values.insert("checkin", values.value("checkin", Calendar::today().addDays(20)));
        arguments.insert("values", values);
        const QVariantMap made = control("addReservation", arguments);
        number = made["bn"].toString();
        AggregateResvanaCloud::instance()->addResvana(number, made["pincode"].toString(), {});
        driver.waitUntil([&] { return stored() != nullptr; });
        const auto shown = stored();
        ASSERT_TRUE(open(*RZUI::shared().visibleScreen(), ConfirmationRoute{shown, origin}));
        driver.waitFor(number);
        if (Device::isTablet()) // the page loads the stay again, and then makes its buttons anew
            driver.waitUntil([&] { return stored() != shown; });
        driver.settle();
    }

    std::shared_ptr<RZCompletedResvana> stored() const
    {
        return AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(number);
    }

    void cancelOnServer()
    {
        control("cancelReservation", {{"bn", number}});
        AggregateResvanaCloud::instance()->refreshResvana(*stored());
        driver.waitUntil([&] { return stored()->cancelled; });
        driver.settle();
    }

    // The whole confirmation fits.
    void useTallWindow(double height) { resizeWindow({driver.window()->bounds().width(), height}); }

    QString number;
};
