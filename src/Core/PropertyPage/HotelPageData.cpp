/*
 * Loads a property's details and merges them into `hotel_`. fetchHotelData() schedules a load,
 * timedCall() sends it through HotelCall, and received() sets the bit of the detail that came in
 * and tells the delegate. When the stay or the account no longer matches, regetHotelAvailability()
 * looks the property up again and hands the delegate a new object. `needsRefetch_` then stays set
 * until setHotel() is called, so loads scheduled before that repeat the lookup.
 */
#include "Core/PropertyPage/HotelPageData.h"

#include "Core/DataModel/Hotel/HotelPhotos.h"
#include "Core/DataModel/Hotel/OutdatedOffers.h"
#include "Core/DataModel/Reviews/ReviewPhotoURLs.h"
#include "Core/Networking/HotelCalls/HotelResponses.h"
#include "Core/Photos/RoomPhotos.h"
#include "Core/PropertyPage/HotelPageTexts.h"
#include "Core/PropertyPage/HotelVisitors.h"
#include "Core/PropertyPage/PageDataRetention.h"
#include "Core/Stores/Hotels/HotelCloud.h"
#include "Core/Stores/Results/HotelResults.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Errors/ResvanaError.h"
#include "Core/Tracking/RKKPITimer.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/NotificationCenter.h"

// A method that isn't listed gives 0, which sets no bit in received() but still notifies the
// delegate.
static unsigned detailLoadedBy(const QString &method)
{
    static const QHash<QString, unsigned> details{
        {"resvanas.getBlockAvailability", HotelPageData::Availability},
        {"resvanas.getHotelDescriptionTranslations", HotelPageData::Descriptions},
        {"resvanas.getPolicies", HotelPageData::Policies},
        {"resvanas.getCreditcards", HotelPageData::CreditCards},
        {"resvanas.getHotelFacilities", HotelPageData::Facilities},
        {"resvanas.getHotelReviews", HotelPageData::Reviews},
    };
    return details.value(method);
}

HotelPageData::HotelPageData(std::shared_ptr<Resvana> stay, bool showsUserPhotos, Weak<HotelPageDataDelegate> delegate)
    : stay_(std::move(stay)), showsUserPhotos_(showsUserPhotos), delegate_(std::move(delegate))
{
}

void HotelPageData::setHotel(std::shared_ptr<Hotel> hotel)
{
    cancel();
    if (hotel_)
        hotel_->clean();
    hotel_ = std::move(hotel);
    retention_ = hotel_ ? retainPageData(hotel_) : Subscription();
    outdatedOffers_ =
        NotificationCenter::observe(HotelOffersAreOutdatedNotification, [this](const Notification &offers) {
            const auto *hotel = dynamic_cast<const Hotel *>(offers.object.get());
            // Availability already requested for the present stay will bring fresh offers, so the
            // notification is ignored. After a failure it may no longer be coming, and the lookup
            // starts.
            const bool areOnTheirWay = isLoadCurrent() && awaits(Availability) && !hasFailed_;
            if (hotel && hotel_ && *hotel == *hotel_ && !areOnTheirWay)
                regetHotelAvailability();
        });
    visitorsCount_ = 0;
    needsRefetch_ = false;
    fetchHotelData();
}

// Facilities and reviews aren't waited for. Without guest photos the bits needed are 0x03E, with
// them 0x83E; `flags_` of 0x01E still lacks the descriptions.
bool HotelPageData::hotelDownloaded() const
{
    return has(Availability | Photos | CreditCards | Policies | Descriptions)
        && (!showsUserPhotos_ || has(GuestPhotos));
}

bool HotelPageData::hasRoomsToSelect() const
{
    return hotel_ && !hotel_->soldout && !(has(Availability) && hotel_->rooms().empty());
}

bool HotelPageData::isLoadCurrent() const
{
    return stay_->pricedStay() == requestedStay_ && !pricesAreStale_;
}

bool HotelPageData::isRequesting() const
{
    return hotelCall_.inProgress() || hotelCall_.isLoadingPhotos() || refetch_.inProgress();
}

// Loading

void HotelPageData::cancel()
{
    callTimer_.end();
    hotelCall_.cancel();
    refetch_.cancel();
    countVisitorsCall_.cancel();
}

// Each call restarts the one-second timer, which is why several in quick succession cause one
// load. Facilities already present get their bit at once, since HotelCall won't request them.
void HotelPageData::fetchHotelData()
{
    constexpr double delay = 1;
    cancel();
    flags_ = hotel_ && !hotel_->facilities.empty() ? Facilities : 0U;
    hasFailed_ = false;
    requestedStay_ = stay_->pricedStay();
    if (hotel_ && ApplicationServices::shared().online())
        callTimer_ = Clock::after(delay, [this] { timedCall(); });
}

void HotelPageData::fetchNowIfNotInProgress()
{
    if (isRequesting())
        return;
    // A load that is only scheduled isn't counted as running, so it is replaced here. The timer is
    // set only with a property and online, hence it tells whether there is anything to send.
    fetchHotelData();
    if (callTimer_)
        timedCall();
}

void HotelPageData::timedCall()
{
    callTimer_.end();
    if (needsRefetch_) {
        regetHotelAvailability();
    } else {
        requestedStay_ = stay_->pricedStay();
        requestedIn_ = AccountSession::current();
        hotelCall_.callWithHotel(*hotel_, stay_->checkin(), stay_->checkout(), stay_->searchOptions()->guestInfo(),
                                 this, showsUserPhotos_);
    }
    delegate_->hotelPageDataDidChange();
}

void HotelPageData::hotelCallFinished(HotelCall &, const QVariant &response, const QString &method)
{
    const unsigned detail = detailLoadedBy(method);
    // The offers belong to the stay and account recorded with the request, which may differ from
    // the present ones by now.
    if (detail == Availability)
        hotel_->setOfferedStay(requestedStay_, requestedIn_);
    fillHotel(*hotel_, response, method);
    if (detail == Availability)
        availabilityArrived();
    else if (detail == Descriptions)
        hotel_->descriptions.erase(shortDescriptionType); // shown as the property's `info`
    received(detail);
}

void HotelPageData::availabilityArrived()
{
    countVisitors();
    if (trackVariant("deprecate_hotel_review_score_iphone") == 0)
        loadHotelLocationScore();
    if (!hotel_->rooms().empty())
        NotificationCenter::post(HotelHasRoomsAvailableNotification, hotel_.get());
}

void HotelPageData::didFinishParsingHotelDescriptionPhotos(const DescriptionPhotosByHotel &photos)
{
    // Photos count as received even if the response has none for this property; otherwise
    // hotelDownloaded() would stay false.
    if (const auto own = photos.find(hotel_->hotel_id); own != photos.end())
        appendPhotos(*hotel_, own->second);
    received(Photos);
}

void HotelPageData::didFinishParsingHotelReviewsPhotos(const RZJSONList<RZJSONHotelReviewsPhotosDescription> &reviews)
{
    for (const auto &review : reviews) {
        appendPictures(hotel_->reviewPictureFullURLs, fullPhotoURLs(*review));
        appendPictures(hotel_->reviewPicture60URLs, squarePhotoURLs(*review));
        appendPictures(hotel_->reviewPictureHighResURLs, hiresPhotoURLs(*review));
    }
    received(GuestPhotos);
}

void HotelPageData::received(unsigned detail)
{
    flags_ |= detail;
    const HotelResults &results = HotelResults::instance();
    const auto result = results.hotelForID(hotel_->hotel_id);
    if (result && results.areFor(*stay_->searchOptions()))
        hotel_->isLumaroDeal = result->isLumaroDeal;
    // Responses may arrive in any order, so this is checked after each. One that comes after the
    // last required detail, such as the facilities, saves the property again.
    if (hotelDownloaded()) {
        HotelCloud::instance()->saveHotel(*hotel_, HotelCollection::Viewed);
        RKKPITimer::sharedKPITimer().stopTimingKPI(timerName);
    }
    delegate_->hotelPageDataDidChange();
}

void HotelPageData::failed(const Error &error)
{
    // std::exchange() returns the old value: false at the first failure, which is reported as the
    // first, and true at later ones until a new load resets it.
    delegate_->hotelPageDataDidFail(error, !std::exchange(hasFailed_, true));
}

// The highest count is kept until setHotel() is called: after 15, a count of 12 is ignored and 18
// is reported.
void HotelPageData::countVisitors()
{
    countVisitorsCall_ = ::countVisitors(hotel_->hotel_id, [this](int count) {
        if (count > visitorsCount_) {
            visitorsCount_ = count;
            delegate_->hotelPageDataDidCountVisitors(count);
        }
    });
}

void HotelPageData::loadHotelLocationScore()
{
    // Captures the property rather than `this`, so a late score goes to the property it was
    // requested for, even if the page has another by then.
    const auto store = [hotel = hotel_](const std::optional<HotelReviewQuestionScoreObject> &result, const Error &) {
        if (!result)
            return;
        hotel->locationReviewScore = float(result->score);
        hotel->locationReviewCount = int(result->total);
    };
    locationScoreLoader_.loadReviewScoreForHotelId(hotel_->hotel_id, "hotel_location", store);
}

// New prices

void HotelPageData::handleDatesChange()
{
    if (!hotel_)
        return;
    datesHaveChanged_ = true;
    hotel_->clean();
    regetHotelAvailability();
}

// A replaced stay with an equal priced stay keeps the loaded offers, unless the prices are stale.
// Otherwise the booked counts are cleared, as they refer to offers that are about to be dropped.
void HotelPageData::checkStay(const std::shared_ptr<Resvana> &current)
{
    stay_ = current;
    if (isLoadCurrent())
        return;
    stay_->clearBookedCountForAllRooms();
    handleDatesChange();
}

void HotelPageData::regetHotelAvailability()
{
    cancel();
    requestedStay_ = stay_->pricedStay();
    // Only the availability bit is cleared, so other details still count as received: 0x03E
    // becomes 0x03C.
    flags_ &= ~Availability;
    hasFailed_ = false;
    pricesAreStale_ = false;
    needsRefetch_ = true;
    NotificationCenter::post(HotelHasNoRoomsAvailableNotification, hotel_.get());
    refetch_.getHotel(hotel_->hotel_id, *stay_->searchOptions(),
                      [this](const std::shared_ptr<Hotel> &hotel, const Error &error) {
                          // A lookup that finds nothing but has no error is reported as a failure
                          // too.
                          if (hotel)
                              delegate_->hotelPageDataDidRefetch(hotel);
                          else
                              failed(error ? error : errorWithResvanaCode(kURLErrorNoHotelsFound));
                      });
}
