/*
 * Translates a reservation into the parameters of the reserving request and of the price breakdown
 * request. Small setters each fill one group of fields from the stay; requestForStay runs them in
 * order, and the public overloads then add the card. bookProcessInfoRequisites reuses some of the
 * setters and removes what its request shouldn't carry. Room data travels as parallel lists
 * matched by position, so their lengths and order must agree. The setters also track experiment
 * goals, which is why the experiment report is written after them.
 */
#include "Core/Reserving/ResvanaRequests.h"

#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Profile/RZUserProfile.h"
#include "Core/DataModel/Reservation/ResvanaPrices.h"
#include "Core/DataModel/Search/RZResvanaSearchSettings.h"
#include "Core/Localization/Currencies/CurrencyManager.h"
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Reserving/Form/FormOptions.h"
#include "Core/Reserving/ResvanaCreditCards.h"
#include "Core/Rooms/Recommendations/RecommendedRooms.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/RequestIdentity.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/FirstUse.h"
#include "Core/Tracking/IAdCampaignTracker.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Storage/UserDefaults.h"

#include <QLocale>

namespace {

using ProcessRequest = RZKProcessResvanaRequestConfig;

// Lists are comma-separated, so a comma would shift the entries of the following rooms.
QString asListEntry(QString text)
{
    // "A, B" becomes "A; B" and stays one entry.
    return text.replace(u',', u';');
}

QString trademobId()
{
    return UserDefaults::standard()->string("TMRandomSequence");
}

bool earnsBonus(const Resvana &stay)
{
    return RZBonusManager::sharedInstance().bonusProgramExperimentEnabledForTravelPurpose(
        stay.searchOptions()->travelPurpose());
}

bool hasDeal(const Resvana &stay, bool DealsProtocol::*deal)
{
    return std::ranges::any_of(stay.roomBlocks(), [deal](const auto &block) { return (*block).*deal; });
}

int guestQuantity(const BookedRoomInstance &room, const RZRoomBlock &block)
{
    // With room for 2, 3 guests are sent as 2, and 1 guest as 1 unless the experiment is on, which
    // sends 2. The experiment is asked only if the number fits.
    if (room.numberOfGuests > block.maxPersons || trackVariant("bp_send_correct_guests_number") != 0)
        return block.maxPersons;
    return room.numberOfGuests;
}

// "12:30.00;7:8.50"
QString addonPrices(const std::vector<RoomAddon> &addons, int guests, int nights)
{
    QStringList prices;
    for (const RoomAddon &addon : addons)
        prices += addon.ID + u':' + QString::number(addon.totalPriceWithNumberOfGuests(guests, nights), 'f', 2);
    // The placeholder gives a room without add-ons an entry of its own. Prices within a room are
    // joined by semicolons because commas separate the rooms.
    return prices.isEmpty() ? "NONE" : prices.join(u';');
}

// The block lists get one entry per block, the others one per room. Two blocks with 2 and 1 rooms
// give the quantities 2, 1 and three guest names, so the quantities tell which names belong to
// which block.
void setRooms(ProcessRequest &request, const Resvana &stay)
{
    for (const auto &block : stay.roomBlocks()) {
        const std::vector<BookedRoomInstance> &rooms = stay.bookedRoomInstancesForRoom(*block);
        request.blockId += block->blockId;
        request.blockQty.push_back(std::ssize(rooms));
        // The index counts the rooms within their block and starts again at 0 for the next one; it
        // finds the add-ons chosen for that room.
        for (size_t index = 0; const BookedRoomInstance &room : rooms) {
            const auto &beds = room.preferredBedConfigurationIndex;
            request.guestName += asListEntry(room.guestName);
            request.stayerEmail += asListEntry(room.guestEmail);
            request.guestQty.push_back(guestQuantity(room, *block));
            request.smoking += QString::number(int(room.smokingPreference));
            // Shifted by one, since 0 means that no preference was given: the first bed
            // configuration is sent as 1.
            request.bedPreference.push_back(beds ? qint64(*beds) + 1 : 0);
            // Priced for the number of guests as entered, not for the one that guestQuantity may
            // have changed.
            request.addonPrices +=
                addonPrices(stay.activeAddonsForRoom(*block, index++), room.numberOfGuests, stay.numberOfNights());
        }
    }
}

// Not by room, like those of a search.
void setChildren(ProcessRequest &request, const RZGuestInfo &guests)
{
    if (guests.childrenCount() == 0)
        return;
    // A list with a single total: children of 4 and 9 give the quantity 2 and the ages 4, 9.
    request.childrenQty = {guests.childrenCount()};
    request.childrenAge.assign(guests.agesOfChildren().begin(), guests.agesOfChildren().end());
}

void setPrices(ProcessRequest &request, const Resvana &stay)
{
    request.incrementalPrices = blockPrices(stay);
    // Logs the value read back from the request, so the prices must be set before this.
    EventLog::skrell("resvana_process_incremental_prices",
                     {{"blockPrices", request.objectForKeyedSubscript("incremental_prices")}});
}

void setDeals(ProcessRequest &request, const Resvana &stay)
{
    // A flash deal hides a last-minute deal of the same block, while the third kind is added
    // independently. A block with all three gives "flash" and "lumaro".
    for (const auto &block : stay.roomBlocks()) {
        if (block->isFlashDeal)
            request.showDeals += "flash";
        else if (block->isLastMinuteDeal)
            request.showDeals += "lastm";
        if (block->isLumaroDeal)
            request.showDeals += "lumaro";
    }
    // The list describes the reservation as a whole, so two flash blocks count once and entries
    // don't match blocks by position.
    request.showDeals.removeDuplicates();
}

void setBooker(ProcessRequest &request, const Resvana &stay)
{
    const RZGuestDetails &booker = stay.guestDetails;
    request.bookerFirstname = booker.firstName;
    request.bookerLastname = booker.lastName;
    request.comments = specialRequest(stay);
    request.guestCity = booker.city;
    request.guestStreet = booker.street;
    request.guestZip = booker.zip;
    request.guestLanguage = ResvanaI18N::currentLanguageCode();
    // Left out if the operator's country isn't known.
    if (const CountryCode carrier = ApplicationServices::shared().operatorCountryCode())
        request.carrierCountry = carrier.code();
    if (trackVariant("ios_pay_in_your_own_currency") != 0)
        request.currencyCode = CurrencyManager::instance()->currency();
}

// Dereferences the hotel, so the stay must have one.
void setStayOptions(ProcessRequest &request, const Resvana &stay)
{
    const Hotel &hotel = *stay.hotel();
    request.allowPast = isResvanaAfterMidnightAvailable();
    request.sameDayNoCcReservation = !isCreditCardRequiredForTonight(hotel);
    request.useDirectPayment = isRMPHotel(hotel);
    request.requestPreTripEmail = stay.requestPreTripEmail;
    if (stay.requestPreTripEmail)
        trackCustomGoal(1, "bbse_pretrip_email_request_bp_iphone");

    // The hour is sent only if the hotel asks for it, even if the stay holds one. An hour of 0 is
    // sent too, but doesn't count for the goal.
    if (asksForArrivalTime(hotel)) {
        request.hourOfArrival = stay.hourOfArrival;
        if (stay.hourOfArrival > 0)
            trackCustomGoal(1, "rhpb_ios_collect_checkin_bp1");
    }
}

void setBusinessDetails(ProcessRequest &request, const Resvana &stay)
{
    const RZSearchOptions &search = *stay.searchOptions();
    // The inferred purpose decides about the invoice, whereas the purpose sent below is the one
    // given by the user, if any.
    request.bbWantInvoice = stay.requestInvoice && search.inferredTravelPurpose() == TravelPurpose::Business;
    if (search.travelPurpose() != TravelPurpose::NotGiven)
        request.travelPurpose = travelPurposeToString(search.travelPurpose());

    // The provider and the user's ID with it are sent as a pair or not at all.
    if (earnsBonus(stay) && !stay.bonusProviderId.isEmpty() && !stay.bonusProviderUserId.isEmpty()) {
        request.bbRewardsPartnerId = stay.bonusProviderId.toLongLong();
        request.bbRewardsProgramIdentifier = stay.bonusProviderUserId;
    }
}

void setSearchedPlace(ProcessRequest &request, const Location &place)
{
    // The experiment is asked before the type of place is looked at, so it is evaluated for other
    // places too.
    if (trackVariant("bb_pb_confirmation_search_location_iphone") == 0
        || place.locationType() != LocationType::ReverseGeocoded)
        return;
    request.placeId = QString::number(place.ID());
    request.placeIdSs = place.string();
    // Writes the fewest digits that still read back as the same number, in plain decimal notation.
    request.placeIdLat = QString::number(place.latitude(), 'f', QLocale::FloatingPointShortest);
    request.placeIdLon = QString::number(place.longitude(), 'f', QLocale::FloatingPointShortest);
}

void setAttribution(ProcessRequest &request)
{
    // The click's details are sent only for a valid affiliate; the parameters after this block
    // don't depend on it.
    if (const auto affiliate = DeepLinkingAffiliate::instance(); affiliate.isValid()) {
        request.deeplinkAffiliateId = affiliate.affiliateId;
        request.tripId = affiliate.thirdPartyIdentifier;
        request.deeplinkSecSinceClick = affiliate.timeSinceRegistered();
    }
    request.setParameters(
        {{"app", "resvana.iPhone"}, {"first_use", firstUseInSeconds()}, {"idfa", advertisingIdentifier()}});
    if (const QString id = trademobId(); !id.isEmpty())
        request.setObject(id, "trademob_id");
}

void setExperimentReport(ProcessRequest &request)
{
    const QVariantMap experiments =
        RZFlatExperimentsController::sharedController().etlib().experimentTrackingPayloadDictionary();
    request.setParameters(experiments);
    // Besides being set as a parameter, the name of each experiment is listed among those for the
    // post.
    for (const QString &name : experiments.keys())
        request.parametersForPost += name;
}

void requestConfirmationFields(ProcessRequest &request)
{
    request.returnNextTrips = 10;
    request.showWayfinderInfo = 1;
    for (const char *name :
         {"new_hotel_type", "optimized_call", "show_direct_payment_info", "show_last_reservation_text"})
        request.setObject(true, name);
}

ProcessRequest emptyRequest(const Resvana &stay, const QString &requestId)
{
    Q_ASSERT(stay.hotel());
    const RZGuestDetails &booker = stay.guestDetails;
    // The values are matched by position, so their order must follow that of the request type: the
    // two dates, and likewise country, email and telephone, are easily swapped unnoticed.
    return {affiliateIdentifier().toULongLong(),
            stay.checkin(),
            stay.checkout(),
            booker.country,
            booker.email,
            booker.telephone,
            stay.hotel()->hotel_id,
            requestId};
}

// Everything but the card.
ProcessRequest requestForStay(const Resvana &stay, const QString &requestId)
{
    ProcessRequest request = emptyRequest(stay, requestId);
    setRooms(request, stay);
    setChildren(request, stay.searchOptions()->guestInfo());
    // Needs the entries made by setRooms. Tracks once per room: goal 1 for a room with an email,
    // goal 0 for one without.
    for (const QString &email : std::as_const(request.stayerEmail))
        trackCustomGoal(email.isEmpty() ? 0 : 1, "bbse_stayer_email_explanation_iphone");
    setPrices(request, stay);
    setDeals(request, stay);
    setBooker(request, stay);
    setStayOptions(request, stay);
    setBusinessDetails(request, stay);
    setSearchedPlace(request, orEmpty(stay.searchLocation()));
    requestConfirmationFields(request);
    request.saveMyCard = saveCC(stay);
    request.affiliateLabel = affiliateLabelHandleUniversalLinks(stay, true);
    setAttribution(request);
    // Last, so that it includes the goals tracked above.
    setExperimentReport(request);
    return request;
}

// The type and the business flag are sent even for an empty card, so that the request always has a body.
void describeCard(ProcessRequest &request, const CreditCard &card)
{
    request.ccCardholder = card.cardholder;
    request.ccExpirationDate = card.expirationDate;
    request.ccType = quint64(card.typeID());
    request.ccIsBusiness = card.businessCreditCard;
}

void identifyCard(ProcessRequest &request, const CreditCard &card)
{
    if (card.isStoredCard())
        request.ccId = card.storedCardId.toULongLong();
    else
        request.ccNumber = card.number;
    request.ccCvc = card.cvc;
}

} // namespace

ProcessRequest processResvanaRequestConfigWithID(const Resvana &stay, const QString &requestId)
{
    ProcessRequest request = requestForStay(stay, requestId);
    const CreditCard &card = orEmpty(stay.creditCard);
    identifyCard(request, card);
    // A stored card is identified by its ID and CVC alone; a newly entered one also needs its
    // holder, expiry and type.
    if (!card.isStoredCard())
        describeCard(request, card);
    return request;
}

// Builds the request from the stay, then overwrites the contact details with the profile's. The
// goals and the experiment report therefore still reflect the stay's own emails, not the
// profile's.
ProcessRequest processResvanaRequestConfigWithID(const Resvana &stay, const QString &requestId, const CreditCard &card,
                                                 const RZUserProfile &profile)
{
    ProcessRequest request = requestForStay(stay, requestId);
    // Filling keeps the length of the list, so there is still one entry per room: three rooms get
    // the same name three times.
    request.guestName.fill(asListEntry(profile.fullName()));
    request.stayerEmail.fill(asListEntry(profile.email()));
    request.bookerFirstname = profile.firstName;
    request.bookerLastname = profile.lastName;
    request.guestCity = profile.city;
    // Overrides the choice that requestForStay took from the stay's own card, which isn't the one
    // being used here.
    request.saveMyCard = false;
    request.guestStreet = profile.street;
    request.guestZip = profile.zipCode;
    request.guestCountry = profile.country;
    request.guestEmail = profile.email();
    request.guestTelephone = profile.phone;
    identifyCard(request, card);
    // Unlike in the other overload, a stored card is described too.
    describeCard(request, card);
    return request;
}

RZKBookProcessInfoRequestConfig bookProcessInfoRequest(const Resvana &stay)
{
    RZKBookProcessInfoRequestConfig request;
    request.beginDate = stay.checkin();
    request.endDate = stay.checkout();
    request.hotelId = stay.hotel()->hotel_id;
    for (const auto &block : stay.roomBlocks()) {
        request.blockId += block->blockId;
        request.blockQty.push_back(stay.bookedCountForRoom(*block));
        // Uses the offered price and not blockPrices, which would read from a breakdown that this
        // request is meant to fetch.
        request.incrementalPrices.push_back(totalPriceForRoom(stay, *block));
    }
    request.showTest = stay.hotel()->isTestHotel();
    // Set whatever the hotel, whereas setStayOptions makes direct payment depend on it.
    request.includePriceAndBreakdown = request.useDirectPayment = true;
    // The provider comes from the current program, as the user's own choice of provider isn't
    // consulted here.
    if (earnsBonus(stay))
        request.bbRewardsPartnerId = RZBonusManager::sharedInstance().program()->providerID;
    if (isPaymentScheduleClear())
        request.appSupportsNrPaymentSchedule = true;
    if (trackVariant("ios_pay_in_your_own_currency") != 0)
        request.currencyCode = CurrencyManager::instance()->currency();
    return request;
}

// Fills a reserving request with an empty ID, turns it into a map and prunes that. Prices, stay
// options and the experiment report are left out, so no price event is logged and no arrival or
// email goal is tracked.
QVariantMap bookProcessInfoRequisites(const Resvana &stay)
{
    ProcessRequest request = emptyRequest(stay, {});
    setRooms(request, stay);
    setDeals(request, stay);
    setBooker(request, stay);
    setBusinessDetails(request, stay);
    requestConfirmationFields(request);
    setAttribution(request);
    request.affiliateLabel = affiliateLabelHandleUniversalLinks(stay, false);
    // Replaces the counts per room from setRooms with a single 0, so it must come after that call.
    request.guestQty = {0};
    request.isFlashDeal = hasDeal(stay, &DealsProtocol::isFlashDeal);
    request.allowPast = isResvanaAfterMidnightAvailable();
    request.sameDayNoCcReservation = !isCreditCardRequiredForTonight(*stay.hotel());
    request.saveMyCard = saveCC(stay);

    QVariantMap arguments = request.requisites();
    // These were filled in by the shared setters but don't belong in this request. Whatever a
    // setter newly adds will appear here unless it is listed.
    for (const char *name : {"addon_prices", "stayer_email", "show_direct_payment_info", "bb_want_invoice",
                             "bb_rewards_partner_id", "bb_rewards_program_identifier"})
        arguments.remove(name);
    // These flags are sent only when true. Looking up a missing name inserts an empty value, which
    // counts as false and is removed again.
    for (const char *flag : {"is_flash_deal", "allow_past", "same_day_no_cc_reservation", "save_my_card"}) {
        if (!arguments[flag].toBool())
            arguments.remove(flag);
    }
    return arguments;
}

QString affiliateLabelHandleUniversalLinks(const Resvana &stay, bool handlesUniversalLinks)
{
    const auto affiliate = DeepLinkingAffiliate::instance();
    const QString source = affiliate.isValid() ? affiliate.source : QString();
    // A known source replaces the whole label, with the originating link after a semicolon if
    // there is one. Otherwise the label is built from the parts below, where the source is just
    // one of them.
    if (handlesUniversalLinks && !source.isEmpty())
        return affiliate.originatingURL.isEmpty() ? source : source + u';' + affiliate.originatingURL;

    QStringList parts{"version=" + appVersionWithDevice(), "device_id=" + RequestIdentity::current().deviceID,
                      "first_use=" + QString::number(firstUseInSeconds())};
    if (IAdCampaignTracker::currentStatus() == IAdCampaignTracker::Status::Attributed)
        parts += "utm_source=nn:iAd";
    if (!source.isEmpty())
        parts += "search_source=" + source;
    // Tests for null, not for empty: a term that is empty but set still adds "search_term=".
    if (!stay.searchTerm.isNull())
        parts += "search_term=" + stay.searchTerm;
    if (const QString id = trademobId(); !id.isEmpty())
        parts += "tm=" + id;
    // One flash block anywhere decides for "deals=01", even if other blocks are last-minute deals.
    parts += hasDeal(stay, &DealsProtocol::isFlashDeal)   ? "deals=01"
        : hasDeal(stay, &DealsProtocol::isLastMinuteDeal) ? "deals=02"
                                                          : "deals=00";
    return parts.join(u';');
}

std::vector<double> blockPrices(const Resvana &stay)
{
    std::vector<double> prices;
    for (const auto &block : stay.roomBlocks()) {
        // Without a breakdown, or if it doesn't know the block, this has no prices and the offered
        // total is used below.
        const RZBlockPrice quoted =
            stay.priceBreakdown() ? stay.priceBreakdown()->blocks.value(block->blockId) : RZBlockPrice();
        // The entry at n - 1 is the price for n rooms: 3 booked rooms read entry 2. With no room
        // booked, -1 wraps to a huge index, fails the range check and leads to the offered total.
        const auto index = size_t(stay.bookedCountForRoom(*block) - 1);
        prices.push_back(index < quoted.incrementalPrices.size() ? quoted.incrementalPrices[index]
                                                                 : totalPriceForRoom(stay, *block));
    }
    return prices;
}
