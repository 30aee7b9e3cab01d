#pragma once

#include "Core/Networking/HotelCalls/GetHotelDescriptionPhotosXMLCall.h"
#include "Core/PropertyPage/HotelCallDelegate.h"
#include "Platform/Foundation/Weak.h"

class Hotel;
class RZGuestInfo;
class RZKXMLRequestConfig;
class Resvana;

// Requests everything that a property's page shows beyond the search result, all at once, and reports each response
// as it arrives. Main thread only; destroying the call cancels it.
class HotelCall
{
public:
    // Cancels the previous load. Rooms are recommended for the guests.
    void callWithHotel(const Hotel &hotel, QDate arrivalDate, QDate departureDate, const RZGuestInfo &guests,
                       Weak<HotelCallDelegate> delegate, bool fetchUserPhotos);
    void cancel();

    // Photo requests don't count.
    bool inProgress() const { return !calls_.empty(); }
    bool isLoadingPhotos() const { return awaitingDescriptionPhotos_ || reviewsPhotosCall_; }

    // Refreshes only the accepted cards. The property is unchanged after an error.
    static RequestHandle getCreditCardsForHotel(const std::shared_ptr<Hotel> &hotel, bool withDirectPayment,
                                                std::function<void(const Error &)> callback);
    // Refreshes only the offers, for an open reservation form whose user has changed.
    static RequestHandle getOffersForStay(const std::shared_ptr<Resvana> &stay);

private:
    void sendRequest(const RZKXMLRequestConfig &request);
    void callCompleted(const QString &method, const QVariant &response, const Error &error);
    void callForPhotos(qint64 hotelId);
    void photosArrived(const DescriptionPhotosByHotel &photos, const Error &error);
    void fetchReviewsPhotos(qint64 hotelId);

    Weak<HotelCallDelegate> delegate_;
    std::map<QString, RequestHandle> calls_; // by method
    GetHotelDescriptionPhotosXMLCall descriptionPhotosXMLCall_;
    RequestHandle descriptionPhotosCall_, reviewsPhotosCall_;
    std::shared_ptr<Object> awaitingDescriptionPhotos_; // parsed photos are dropped once this is destroyed
};
