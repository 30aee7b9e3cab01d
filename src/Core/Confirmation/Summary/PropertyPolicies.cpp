/*
 * Collects policy texts by title, for one room or for the property as a whole. propertyPolicies
 * uses the first room record if there is one and otherwise the first offer, so policies of further
 * rooms don't appear. A map holds one text per title, so a later policy with the same title
 * replaces an earlier one.
 */
#include "Core/Confirmation/Summary/PropertyPolicies.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

QMap<QString, QString> policiesOfRoom(const RZRoomReservation &room)
{
    if (trackVariant("room_custom_policy_support") != 0)
        return room.policyTranslationsTitleToTextDictionary();
    QMap<QString, QString> policies;
    // A policy without a title is listed under the name of its type.
    for (const RZRoomTranslatedPolicy &policy : room.policyTranslations)
        policies.insert(policy.title.isEmpty() ? HotelPolicy(policy.type).localizedTypeString() : policy.title,
                        policy.desc);
    return policies;
}

QMap<QString, QString> propertyPolicies(const RZCompletedResvana &resvana)
{
    QMap<QString, QString> policies;
    if (!resvana.roomReservations.empty()) {
        policies = policiesOfRoom(*resvana.roomReservations.front());
    } else if (const RZRoomBlocks offers = resvana.roomBlocks(); !offers.empty()) {
        for (const HotelPolicy &policy : offers.front()->policies()) {
            if (!policy.text.isEmpty())
                policies.insert(areCustomPoliciesShown() ? policy.localizedTitleString() : policy.localizedTypeString(),
                                policy.text);
        }
    }
    trackStage(3, "room_custom_policy_support");
    // The offer branch has already skipped empty texts, but those from a room record are dropped
    // only here.
    policies.removeIf([](const auto &policy) { return policy.value().isEmpty(); });
    return policies;
}
