/*
 * Requests the extras for a reservation's destination screen and turns the answer into typed
 * values. An answer passes three checks in turn: for an error, for being an object at all, and for
 * malformed entries in its two main lists. Each failure ends in one call of the completion with
 * null and an error, and only a fully read answer delivers extras.
 */
#include "Core/DestinationExtras/RZDestinationOSExtrasLoader.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/ReservationCalls/StayRequests.h"
#include "Core/Support/TypedValues.h"
#include "Core/Support/WebURL.h"
#include "Core/Tracking/Attribution/ReservationEvents.h"

namespace {

// Nullopt if an entry isn't an object.
std::optional<QList<QVariantMap>> objectsForKey(const QVariantMap &response, const QString &key)
{
    const QVariantList entries = arrayForKey(response, key);
    const QList<QVariantMap> objects = arrayOfDictsForKey(response, key);
    // Compares the count of all entries with that of the objects among them: three entries of
    // which one is a string give 3 and 2, so the list is refused. An empty list gives 0 and 0 and
    // passes.
    return objects.size() == entries.size() ? std::optional(objects) : std::nullopt;
}

QVariantMap actionArguments(const QVariantMap &json)
{
    // Landmarks and buttons both keep the target of a tap here, under different keys.
    return dictionaryForKey(dictionaryForKey(json, "action"), "args");
}

RZDestinationOSExtraCard readCard(const QVariantMap &json)
{
    // Flattens the sections into one list in display order. Two sections with two landmarks and
    // one, plus a button, become six items: title, landmark, landmark, title, landmark, button.
    // Entries inside a card aren't counted as those of the outer lists are, so a bad one there
    // doesn't reject the whole answer.
    RZDestinationOSExtraCard card;
    for (const QVariantMap &section : arrayOfDictsForKey(json, "sections")) {
        card.items.push_back(RZDestinationOSExtraCardSectionItem{stringForKey(section, "title")});
        for (const QVariantMap &item : arrayOfDictsForKey(section, "items")) {
            card.items.push_back(RZDestinationOSExtraCardItem{
                stringForKey(item, "title"), stringForKey(item, "text"), webURL(QUrl(stringForKey(item, "photo"))),
                stringForKey(actionArguments(item), "attraction_id"), arrayOfStringsForKey(item, "tags")});
        }
    }
    // The button belongs to the card and not to a section, so it comes last, and at most once.
    if (const QVariantMap button = dictionaryForKey(json, "button"); !button.isEmpty()) {
        card.items.push_back(RZDestinationOSExtraCardButtonItem{stringForKey(button, "text"),
                                                                stringForKey(actionArguments(button), "ufi")});
    }
    return card;
}

// Null if an entry is malformed.
std::shared_ptr<const RZDestinationOSExtras> readExtras(const QVariantMap &response)
{
    const auto facts = objectsForKey(response, "location_extra_info"), cards = objectsForKey(response, "extra_cards");
    if (!facts || !cards)
        return nullptr;
    const auto extras = std::make_shared<RZDestinationOSExtras>();
    for (const QVariantMap &fact : *facts)
        extras->locationExtraInfos.push_back({stringForKey(fact, "text"), stringForKey(fact, "icon_unicode")});
    std::ranges::transform(*cards, std::back_inserter(extras->extraCards), readCard);
    const QVariantMap galleries = dictionaryForKey(response, "galleries");
    extras->headerGallery = arrayOfStringsForKey(galleries, "header");
    extras->footerGallery = arrayOfStringsForKey(galleries, "footer");
    return extras;
}

} // namespace

RequestHandle RZDestinationOSExtrasLoader::loadDestinationOSExtrasForResvana(const RZCompletedResvana &resvana,
                                                                             Completion completion)
{
    // The number and the city are copied for the error events, as the answer can arrive after the
    // reservation passed in is gone.
    return backend().send(
        destinationExtrasRequest({resvana.resvana_id, resvana.resvana_pincode}),
        [number = resvana.resvana_id, city = orEmpty(resvana.hotel).city_id,
         completion = std::move(completion)](const QVariant &response, const Error &error) {
            if (error) {
                skrellForReservation("destination_os_extras_error", error, number, city);
                return completion(nullptr, error);
            }
            // Without this check, a list or a plain value would convert to an empty map and look
            // like a stay without extras.
            if (response.typeId() != QMetaType::QVariantMap) {
                skrellForReservation("destination_os_extras_error_bad_response", number, city,
                                     {{"response", response}});
                return completion(nullptr, badResponseError());
            }
            const auto extras = readExtras(response.toMap());
            completion(extras,
                       extras ? Error() : Error(RZDestinationOSExtrasErrorDomain, RZDestinationOSExtrasMalformedEntry));
        });
}
