/*
 * Keeps the confirmation in step with the stored reservation and with the server's answers. When
 * the store changes, cloudResvanasUpdated replaces resvana_ and passes the new one to the other
 * parts of the screen. Two requests add what may still be lacking: whether the reservation can be
 * cancelled, and the facilities of the property. All these paths end in a rebuild of the details,
 * since a details view is never updated in place.
 */
#include "Core/Confirmation/Details/RZPassKit.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Managing/RZRemoteResvanaManager.h"
#include "Core/Networking/HotelCalls/HotelPageRequests.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Networking/RPCManager.h"
#include "Core/Stores/Reservations/AggregateResvanaCloud.h"
#include "Core/Support/TypedValues.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Views/Arrangement.h"
#include "UI/Confirmation/CustomerService/CustomerServiceViewController.h"
#include "iPhoneUI/ViewControllers/Confirmation/ConfirmationActionsTable.h"
#include "iPhoneUI/ViewControllers/Confirmation/RZResvanaConfirmationNotificationHeaderView.h"
#include "iPhoneUI/ViewControllers/Confirmation/ResvanaConfirmationViewController.h"

static double modificationEpoch(const RZCompletedResvana &resvana)
{
    return doubleForKey(resvana.confirmationScreenNotificationMessage, "modification_epoch");
}

void ResvanaConfirmationViewController::cloudResvanasUpdated()
{
    bool isChangeNew = false;
    if (const auto stored = AggregateResvanaCloud::instance()->storedResvanaWithIdentifier(resvana_->resvana_id)) {
        // Compared before resvana_ is replaced, because afterwards both sides would be the same
        // reservation. A change from epoch 100 to 200 is new; if there was no message before, it
        // is not, and the last seen date decides in updateNotificationHeader.
        isChangeNew = !resvana_->confirmationScreenNotificationMessage.isEmpty()
            && modificationEpoch(*stored) != modificationEpoch(*resvana_);
        resvana_ = stored;
    }
    // Has to follow the replacement, as the hotel of the stored reservation may come without
    // facilities.
    loadHotelFacilitiesIfNeeded();
    walletButton_->setHidden(!RZPassKit::canAddPassFor(*resvana_));
    showAddPassTitle(); // the store also changes with the language
    addResvanaDetails();
    actions_->setResvana(resvana_);
    customerService_->setResvana(resvana_);
    if (notificationView_)
        updateNotificationHeader(isChangeNew);
}

void ResvanaConfirmationViewController::addResvanaDetails()
{
    // There is no view to remove on the first call.
    if (detailsView_)
        detailsView_->removeFromSuperview();
    detailsView_ = std::make_shared<ConfirmationDetailsView>(resvana_, detailsState_, this);
    // The side borders lie outside the screen.
    addFillingSubview(*detailsContainer_, detailsView_, {12, -1, 8, -1});
}

void ResvanaConfirmationViewController::updateNotificationHeader(bool isChangeNew)
{
    AggregateResvanaCloud &store = *AggregateResvanaCloud::instance();
    // Read before markResvanaAsViewed, so that the present viewing does not count. A last visit at
    // 1000 and a change at 1500 make the message unseen; a reservation without a valid last seen
    // date does not count as unseen.
    const QDateTime lastSeen = store.lastSeenDateForResvana(*resvana_);
    const bool isUnseen = lastSeen.isValid() && double(lastSeen.toSecsSinceEpoch()) < modificationEpoch(*resvana_);
    store.markResvanaAsViewed(*resvana_);

    const QVariantMap &message = resvana_->confirmationScreenNotificationMessage;
    const QString title = stringForKey(message, "modification_text");
    const QString subtitle = stringForKey(message, "modification_text_2");
    // Both texts are needed. The reservation has been marked as viewed by now, even if nothing is
    // shown.
    if (!(isChangeNew || isUnseen) || title.isEmpty() || subtitle.isEmpty())
        return;
    notificationView_->setNotification(title, subtitle);
    notificationView_->setAlpha(0);
    // Settles pending layout first, so that the animation below covers only the header's
    // appearance and the shift it causes.
    view()->layoutIfNeeded();
    UIView::animate(0.3, [this] {
        notificationView_->setHidden(false);
        notificationView_->setAlpha(1);
        view()->layoutIfNeeded();
    });
}

void ResvanaConfirmationViewController::loadChangeInfo()
{
    const auto manager = std::make_shared<RZRemoteResvanaManager>(resvana_);
    manager->getHotelReservationChangeInfo(guarded(this, [this](const ReservationChangeInfo &info, const Error &error) {
        // After an error the cancel button is left out.
        detailsState_.canCancel = !error && info.canCancel;
        addResvanaDetails();
        if (trackVariant("use_local_guest_details_on_resvana_confirmation") == 0)
            AggregateResvanaCloud::instance()->refreshResvana(*resvana_);
    }));
}

void ResvanaConfirmationViewController::loadHotelFacilitiesIfNeeded()
{
    const std::shared_ptr<Hotel> hotel = resvana_->hotel;
    // Besides a missing hotel and known facilities, a request that is already held prevents
    // another, so repeated updates from the store do not send more.
    if (!hotel || !hotel->facilities.empty() || facilitiesRequest_)
        return;
    facilitiesRequest_ = RPCManager::sendRequest(
        facilitiesRequest({hotel->hotel_id}), [this](const QVariant &response, const Error &error) {
            // The store may have replaced the property meanwhile.
            if (error || !resvana_->hotel)
                return;
            // Fills the hotel that resvana_ has now, not the one for which the request was sent.
            fillHotelFrom_HotelCall_getHotelFacilities(*resvana_->hotel, response);
            addResvanaDetails();
        });
}
