#pragma once

#include "Core/Reserving/Prices/PriceInformationLoader.h"
#include "Core/Reserving/StaySelection.h"
#include "Core/Reserving/Submission/ResvanaOrder.h"

// What an instant reservation shows and sends. Room, guest and card change only in update(), so that an order holds
// what the user has seen. Main thread only.
class RZInstantResvanaProcessController
{
public:
    RZInstantResvanaProcessController(std::shared_ptr<Resvana> stay,
                                      std::shared_ptr<const RZReservationFlowTrackingContext> trackingContext);

    Resvana &resvana() const { return *stay_; }
    const RZRoomBlock &room() const { return orEmpty(room_); }
    const RZUserProfile &userProfile() const { return orEmpty(profile_); }
    // A copy of the stored card. Null if there is none, or the property needs none.
    const CreditCard *creditCard() const { return card_.get(); }
    // Reads the selection and the profile again. The CVC stays only with the same card.
    void update();

    bool isCVCRequired() const;
    // Returns false and changes nothing unless the text is a CVC of this card, or the start of one.
    bool setCVC(const QString &text);
    void clearCVC();

    // False until the prices are loaded, and again once the form has dropped them or rooms or account have changed.
    bool hasCurrentPrices() const { return priced_ == pricedState(); }
    void forgetPrices() { priced_.reset(); }
    // Loads the prices and updates. Completes unless it is cancelled or called again.
    void preProcessResvana(PriceInformationLoader::Completion completion);
    void cancelPreProcessing() { prices_.cancel(); }

    ResvanaOrder order() const;

private:
    struct PricedState
    {
        StaySelection selection;
        qint64 userID = 0;
        bool hasBreakdown = false;

        bool operator==(const PricedState &) const = default;
    };

    PricedState pricedState() const;

    const std::shared_ptr<Resvana> stay_;
    const std::shared_ptr<const RZReservationFlowTrackingContext> trackingContext_;
    std::shared_ptr<const RZRoomBlock> room_;
    std::shared_ptr<const RZUserProfile> profile_;
    std::shared_ptr<CreditCard> card_;
    std::optional<PricedState> priced_;
    PriceInformationLoader prices_;
};
