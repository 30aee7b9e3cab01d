#pragma once

#include "Core/DataModel/Search/TravelPurpose.h"
#include "Core/Networking/HotelCalls/HotelLists.h"
#include "Platform/Foundation/Error.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

#include <QDate>

class RZGuestInfo;
class RZSearchOptions;

// Loads given properties with their availability and lowest price. Main thread only; destroying it cancels it.
class AvailabilityHotelDownloader
{
public:
    using Completion = std::function<void(const HotelsByID &hotels, const Error &error)>;

    // Cancels a download that is still running.
    void getHotels(const std::vector<qint64> &ids, QDate startDate, QDate endDate, const RZGuestInfo &guests,
                   Completion completion, TravelPurpose purpose = TravelPurpose::NotGiven);
    // For a property's page. The result is null without an error if the property isn't offered.
    using HotelCompletion = std::function<void(const std::shared_ptr<Hotel> &hotel, const Error &error)>;
    void getHotel(qint64 id, const RZSearchOptions &search, HotelCompletion completion);
    void cancel();
    // Already false inside the completion.
    bool inProgress() const { return request_ || parsing_; }

private:
    void parse(const QVariantMap &response, const PricedStay &stay, const Completion &completion);

    RequestHandle request_;
    std::shared_ptr<Object> parsing_; // the parsed result is dropped once this is destroyed
};
