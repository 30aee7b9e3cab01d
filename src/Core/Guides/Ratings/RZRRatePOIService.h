#pragma once

#include "Core/Guides/Ratings/RZPOIRating.h"
#include "Platform/Foundation/RequestHandle.h"
#include "Platform/Storage/ObjectContext.h"

#include <map>

// Stores ratings and sends them when the network and the reservation's invitation allow, each once. Main thread only.
class RZRRatePOIService : public Object
{
public:
    static const std::shared_ptr<RZRRatePOIService> &service();
    RZRRatePOIService();

    // Sends the waiting ratings, and tries again every ten seconds while some are left.
    void start();
    void ratePOI(const RZPlainPOIRating &rating);
    // Whether the same user has rated the place.
    void checkPOIRated(const RZPlainPOIRating &rating, std::function<void(bool isRated)> completion);

private:
    struct Unsent
    {
        std::shared_ptr<RZPOIRating> stored; // belongs to the context's queue
        RZPlainPOIRating rating;
    };

    void handleServiceEvent();
    void send(const std::vector<Unsent> &ratings);
    void send(const Unsent &unsent, const QString &invitation);

    const std::shared_ptr<ObjectContext> context_;
    std::map<std::shared_ptr<RZPOIRating>, RequestHandle> submissions_;
    Subscription timer_, resvanaChanges_;
};
