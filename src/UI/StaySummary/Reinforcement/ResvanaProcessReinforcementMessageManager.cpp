/*
 * Picks the messages to show for the selected rooms and passes on room changes. viewsByImportance
 * builds the ranked candidates, and the two public lists take from it by position: the first goes
 * to the current views, the second to the additional ones. Nothing is cached, so a listener has to
 * ask again after the notification.
 */
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageManager.h"

#include "Core/DataModel/Loyalty/RZLumaroFreebiesHelper.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/StaySummary/Reinforcement/ResvanaProcessReinforcementMessageViewFactory.h"

using MessageFactory = ResvanaProcessReinforcementMessageViewFactory;

ResvanaProcessReinforcementMessageManager::ResvanaProcessReinforcementMessageManager(
    std::shared_ptr<const Resvana> stay)
    : stay_(std::move(stay))
{
    // Listens to this reservation object alone. The callback captures this, so the subscription
    // must not outlive the manager, which holds it in roomChanges_.
    roomChanges_ =
        NotificationCenter::observe(RZResvanaObjectRoomsChangedNotification, stay_.get(), [this](const Notification &) {
            NotificationCenter::post(ResvanaProcessReinforcementMessageManagerViewsChangedNotification, this);
        });
}

auto ResvanaProcessReinforcementMessageManager::currentReinforcementViews() const -> Views
{
    Views views;
    if (isPayLater(*stay_))
        views.push_back(MessageFactory::payLaterView());
    if (const Views others = viewsByImportance(); !others.empty())
        views.push_back(others.front());
    return views;
}

auto ResvanaProcessReinforcementMessageManager::additionalReinforcementViews() const -> Views
{
    const Views views = viewsByImportance();
    // For [A, B, C] this gives [B], for [A] it gives [A], which the current views show too, and
    // for no messages an empty list.
    return views.size() < 2 ? views : Views{views[1]};
}

auto ResvanaProcessReinforcementMessageManager::viewsByImportance() const -> Views
{
    const Hotel &hotel = *stay_->hotel();
    // The order of insertion is the ranking. Entries can be null until the erase below, which has
    // to run before anyone takes a message by position.
    Views views{lumaroView(), lastRoomView()};
    if (!hasAnyNonRefundableRooms(*stay_))
        views.push_back(MessageFactory::freeCancellationView(commonRefundableUntil(*stay_), hotel));
    if (allRoomsAreCheapest(*stay_))
        views.push_back(MessageFactory::cheapestRoomView(hotel.localizedName()));
    std::erase(views, nullptr);
    return views;
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageManager::lumaroView() const
{
    const Hotel &hotel = *stay_->hotel();
    const double saved = totalLumaroDiscount(*stay_);
    if (saved <= 0 || !hasLumaroDeal(*stay_) || RZLumaroFreebiesHelper::freebiesAvailableForHotel(hotel))
        return nullptr;
    return MessageFactory::lumaroDiscountView(saved, hotel.currencyCode);
}

std::shared_ptr<UIView> ResvanaProcessReinforcementMessageManager::lastRoomView() const
{
    const QString &hotelName = stay_->hotel()->localizedName();
    // The message about all rooms wins over the one that names a single room.
    if (allRoomsAreLastAvailable(*stay_))
        return MessageFactory::lastRoomAvailableView(hotelName);
    const auto room = lastAvailableRoomBlock(*stay_);
    return room ? MessageFactory::lastRoomAvailableView(room->name, hotelName) : nullptr;
}
