#pragma once

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Payments/CreditCard.h"
#include "Core/DataModel/Responses/Attractions/RZJSONCreatedAttractionPass.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/RequestHandle.h"

// Buys attraction passes. The pass is stored with its reservation, whether or not the screen still exists. Main thread
// only.
class RZAttractionNetworkService
{
public:
    // The pass is null after a failure. The error's message is for the user, if it isn't empty.
    using Completion = std::function<void(const std::shared_ptr<const RZJSONAttractionPassInfo> &, const Error &)>;

    static RZAttractionNetworkService &instance();

    // Covers the application until it completes. Returns false, and doesn't complete, during another purchase. A pass
    // that has been bought already, for example when the response was lost, isn't bought again.
    bool activatePassForResvana(const std::shared_ptr<RZCompletedResvana> &resvana,
                                const std::shared_ptr<const CreditCard> &card, Completion completion);

private:
    struct Purchase
    {
        std::shared_ptr<RZCompletedResvana> resvana;
        std::shared_ptr<const CreditCard> card;
        Completion completion;
        LoadingToken loading;
    };

    using Answer = std::shared_ptr<const RZJSONCreatedAttractionPass>;

    void buy();
    void didAnswer(const Answer &answer, const Error &error);
    void refreshPass(std::function<void(const Error &)> next);
    void finish(const std::shared_ptr<const RZJSONAttractionPassInfo> &pass, const Error &error);

    std::optional<Purchase> purchase_;
    RequestHandle request_;
};
