/*
 * Lets the user tick the wishlists that should hold one hotel and saves the changes together. Taps
 * only fill two sets, the lists to join and the lists to leave, and the ticks show the saved state
 * with these sets applied. When the lists change, didUpdateWishlists() removes pending changes
 * that no longer make sense. The Save button is present only while there is something that can be
 * saved; saving hands both sets to the service and leaves the screen, as Cancel does without
 * saving.
 */
#include "iPhoneUI/ViewControllers/Wishlists/RZAddWishlistController.h"

#include "Core/Stores/Wishlists/WishListService.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationItem.h"
#include "UI/DesignSystem/Buttons/BarButtons.h"
#include "UI/DesignSystem/Cards/RUISimplifiedHotelCardView.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Presentation/ResvanaNavigationController.h"
#include "iPhoneUI/ViewControllers/Wishlists/RKCWishListSignInView.h"

RZAddWishlistController::RZAddWishlistController(const Hotel &hotel, std::function<void()> dismiss)
    : WishlistsViewController("RZAddWishlistController"), hotelID_(hotel.hotel_id), dismiss_(std::move(dismiss)),
      hotelBasicInfoHeaderView_(std::make_shared<RUISimplifiedHotelCardView>(RUISimplifiedHotelCardViewStyle::Plain)),
      wishListSignInView_(std::make_shared<RKCWishListSignInView>(
          RKCWishListSignInView::Style::BelowLists, guarded(this, [this] { open(*this, SignInRoute{}); })))
{
    showTranslation(*this, "add_to_list");
    hotelBasicInfoHeaderView_->configureWithHotel(hotel);
    navigationItem(*this).setLeftBarButtonItem(cancelBarButton(guarded(this, [this] { finish("cancel"); })));
}

// Passes no callback for dismissing, so finish() dismisses the controller itself.
std::shared_ptr<UIViewController> RZAddWishlistController::modalControllerForHotel(const Hotel &hotel)
{
    return inFormSheet(std::make_shared<RZAddWishlistController>(hotel));
}

void RZAddWishlistController::viewWillAppear(bool animated)
{
    WishlistsViewController::viewWillAppear(animated);
    GoogleAnalyticsHelper::trackScreen("Add To Wishlists View");
}

// A pending change wins over the saved state: a list without the hotel is ticked if it is to be
// joined, and one with the hotel is ticked unless it is to be left.
bool RZAddWishlistController::isTicked(const WishListPointer &list) const
{
    return selectedWishlists_.contains(list) || (holdsHotel(list) && !unselectedWishlists_.contains(list));
}

void RZAddWishlistController::didUpdateWishlists()
{
    const WishLists &lists = service().wishlists();
    // After a failed saving, the lists to leave can be the last ones that have the property.
    const auto count = std::ranges::count_if(lists, [this](const auto &list) { return holdsHotel(list); });
    // Suppose the hotel is in A and B and the user has unticked B. If it then disappears from A,
    // the count falls from 2 to 1 and B is ticked again, so that saving doesn't take the hotel out
    // of its last list unnoticed.
    if (count < std::exchange(holderCount_, count))
        unselectedWishlists_.clear();
    // Drops the pending changes of lists that are gone or that already have the wanted state.
    selectedWishlists_.removeIf([&](const auto &list) { return !lists.contains(list) || holdsHotel(list); });
    unselectedWishlists_.removeIf([&](const auto &list) { return !lists.contains(list) || !holdsHotel(list); });
    WishlistsViewController::didUpdateWishlists();
    // Needs the trimmed sets: if nothing is pending any more, the button goes.
    updateSaveButton();
}

void RZAddWishlistController::connectionStatusChanged()
{
    WishlistsViewController::connectionStatusChanged();
    updateSaveButton();
}

void RZAddWishlistController::didSelectList(const WishListPointer &list, const IndexPath &path)
{
    // The saved state picks the set, so a list is only ever added to the one that changes
    // something. A second tap finds the list there and removes it, which brings back the saved
    // state.
    WishLists &pending = holdsHotel(list) ? unselectedWishlists_ : selectedWishlists_;
    if (!pending.removeOne(list))
        pending += list;
    tableView().reloadRowsAtIndexPaths({path}, UITableViewRowAnimation::Automatic);
    updateSaveButton();
}

// A new list is ticked at once, but the hotel is added to it only on saving. The update drops the
// tick if the service doesn't have the list.
void RZAddWishlistController::didCreateList(const WishListPointer &list)
{
    selectedWishlists_ += list;
    didUpdateWishlists();
}

void RZAddWishlistController::updateSaveButton()
{
    const bool hasChanges = !selectedWishlists_.isEmpty() || !unselectedWishlists_.isEmpty();
    // Signed-out users can save offline; for an account a connection is needed.
    const bool canSave = hasChanges && (ApplicationServices::shared().online() || !service().isAuthenticated());
    if (!canSave)
        navigationItem(*this).setRightBarButtonItem(nullptr);
    else if (!navigationItem(*this).rightBarButtonItem())
        navigationItem(*this).setRightBarButtonItem(
            barButton("save", guarded(this, [this] { save(); }), UIBarButtonItemStyle::Done));
}

void RZAddWishlistController::save()
{
    // The sets are emptied before the service is called, so an update that arrives during the call
    // finds nothing pending.
    service().changeWishlistsOfHotel(hotelID_, std::exchange(selectedWishlists_, {}),
                                     std::exchange(unselectedWishlists_, {}));
    if (!service().isAuthenticated())
        trackCustomGoal(1, "wishlist_improved_login_suggestion");
    finish("ok");
}

// The way out for both Save and Cancel, so each is logged with its result. The owner's callback,
// if given, takes the place of the dismissal.
void RZAddWishlistController::finish(const QString &result)
{
    EventLog::skrell("wishlist_save", {{"from", screenName()}, {"result", result}});
    if (dismiss_)
        dismiss_();
    else
        dismissViewController(true);
}

// Table

void RZAddWishlistController::configureCell(UITableViewCell &cell, const WishListPointer &list)
{
    // The base class fills the cell first; the lines below then change its look.
    WishlistsViewController::configureCell(cell, list);
    cell.detailTextLabel()->setFont(resvanaSystemFourteen());
    cell.detailTextLabel()->setTextColor(resvanaGrayColor01());
    // Unticked rows keep the space, so that the counts line up.
    const auto tick =
        labelWithCustomFont(resvanaFontWithSize(15), isTicked(list) ? "ricon-check-alt" : "", resvanaBrightBlueColor());
    tick->setFrame({0, 0, 28, 15});
    tick->setTextAlignment(TextAlignment::Center);
    cell.setAccessoryView(tick);
    // The tick is only a glyph, so the trait tells VoiceOver that the row is selected.
    if (isTicked(list))
        cell.setAccessibilityTraits(cell.accessibilityTraits() | TraitSelected);
}

std::shared_ptr<UIView> RZAddWishlistController::tableViewViewForHeaderInSection(UITableView &, int section)
{
    return section == Lists ? hotelBasicInfoHeaderView_ : nullptr;
}

std::shared_ptr<UIView> RZAddWishlistController::tableViewViewForFooterInSection(UITableView &, int)
{
    // Asked again on a reload, so the invitation goes away once the user has signed in.
    return service().isAuthenticated() ? nullptr : wishListSignInView_;
}
