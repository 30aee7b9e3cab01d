/*
 * Looks up a hotel's policies and renders them as HTML for display. policiesDescription() joins
 * sections built by the static helpers, and a section without content is an empty string that
 * simply disappears from the result. Plain text becomes HTML through htmlFromText(), once per
 * piece, before markup is put around it. Several sections also depend on experiments, whose
 * variants are read while the HTML is built.
 */
#include "Core/DataModel/Policies/HotelPolicies.h"

#include "Core/DataModel/Hotel/HotelCheckIn.h"
#include "Core/DataModel/Hotel/HotelPayment.h"
#include "Core/DataModel/Payments/AcceptedCreditCardsFormatting.h"
#include "Core/DataModel/References/HotelDescriptionType.h"
#include "Core/Localization/LabelText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "FoundationExtensions/StringUtilities.h"
#include "Platform/Foundation/Device.h"

// Returns the first group with exactly this name, or null. The pointer refers into the hotel's own
// groups, so it must not outlive them or a change to that container.
const HotelPolicyGroup *policyGroupForName(const Hotel &hotel, const QString &name)
{
    const auto group = std::ranges::find(hotel.policyGroups, name, &HotelPolicyGroup::name);
    return group == hotel.policyGroups.end() ? nullptr : &*group;
}

QString policyOfType(const Hotel &hotel, HotelPolicyType type)
{
    QStringList texts;
    for (const HotelPolicyGroup &group : hotel.policyGroups) {
        for (const HotelPolicy &policy : group.policies) {
            if (policy.policyType() == type)
                texts << policy.text;
        }
    }
    // Trimming affects only the ends of the joined text; an empty policy between two others still
    // leaves a blank line.
    return texts.join('\n').trimmed();
}

// Searches the rooms in their order and stops at the first match, so differing policies of later
// rooms are not seen. Null if no room has one.
static const HotelPolicy *preauthorizePolicy(const Hotel &hotel)
{
    for (const auto &room : hotel.rooms()) {
        if (const HotelPolicy *policy = room->policyForType(HotelPolicyType::Preauthorize))
            return policy;
    }
    return nullptr;
}

QString preauthorizePolicyString(const Hotel &hotel)
{
    return orEmpty(preauthorizePolicy(hotel)).text;
}

QString htmlFromText(const QString &text)
{
    // Escaping has to come first, or it would also escape the inserted tags: "a<b", a line break
    // and "c" become "a&lt;b<br />c".
    return stringByRemovingDoubleSpaces(text.toHtmlEscaped().replace('\n', "<br />"));
}

// The heading is plain text and is escaped here, but the second argument is inserted as it is, so
// callers must pass finished HTML.
static QString paragraph(const QString &heading, const QString &html)
{
    return "<p><b>" + htmlFromText(heading) + "</b><br/>" + html + "</p>";
}

static QString remark(const QString &text)
{
    return "<p><i>" + htmlFromText(text) + "</i></p>";
}

static QString policyParagraph(const HotelPolicy &policy)
{
    trackStage(1, "room_custom_policy_support");
    return paragraph(policy.localizedTitleString(), htmlFromText(policy.text));
}

static QString checkInParagraph(const Hotel &hotel)
{
    const QString checkIn = checkInString(hotel), checkOut = checkOutString(hotel);
    if (checkIn.isEmpty() && checkOut.isEmpty())
        return {};
    QStringList lines;
    if (!checkIn.isEmpty())
        lines << htmlFromText(labelled(translatedStringForTag("check_in"), checkIn));
    if (!checkOut.isEmpty())
        lines << htmlFromText(labelled(translatedStringForTag("check_out"), checkOut));
    const bool isFlexible = hotel.lumaroFreebies.lateCheckout() || hotel.lumaroFreebies.earlyCheckin();
    // The hotel's freebies are tested first, so the experiment isn't evaluated for hotels that
    // offer neither late checkout nor early check-in.
    if (isFlexible && trackVariant(tagForDevice("lumaro_checkin_checkout")) != 0) {
        const QString times = "<b>" + htmlFromText(translatedStringForTag("lumaro_cico_time")) + "</b>";
        // The message is escaped before the times are filled in, because escaping afterwards would
        // turn their bold tags into visible text. The leading break adds to the one from join()
        // and leaves a blank line above.
        lines << "<br /><i>" + withValues(htmlFromText(translatedStringForTag("lumaro_cico_msg")), times) + "</i>";
    }
    return paragraph(translatedStringForTag("check_in_out_times"), lines.join("<br/>"));
}

static QString generalPolicies(const Hotel &hotel)
{
    constexpr int general = 1;
    // Only the first group of this type is used. Without one, the breakfast remark below can still
    // be added.
    const auto group = std::ranges::find(hotel.policyGroups, general, &HotelPolicyGroup::type_id);
    QString html;
    bool includesMealPrices = false;
    if (group != hotel.policyGroups.end()) {
        for (const HotelPolicy &policy : group->policies) {
            html += policyParagraph(policy);
            if (policy.policyType() == HotelPolicyType::Children && policy.isExtraBedAvailable)
                html += remark(translatedStringForTag("extra_beds_addition"));
            includesMealPrices |= policy.policyType() == HotelPolicyType::MealPlan;
        }
    }
    const auto includesBreakfast = [](const auto &room) { return room->breakfastIncluded; };
    // A meal plan policy already covers breakfast, so the remark appears only without one, and
    // then a single room with breakfast is enough.
    if (!includesMealPrices && std::ranges::any_of(hotel.rooms(), includesBreakfast))
        html += remark(translatedStringForTag("breakfast_included_general"));
    return html;
}

bool hidesAcceptedCards(const Hotel &hotel)
{
    // Read before the other experiment decides, so both are evaluated on each call, although this
    // result counts only when the other variant is 0.
    const bool isTransferExplained = trackVariant(tagForDevice("payment_transfer_by_resvana_clarity_p2")) != 0;
    if (trackVariant(tagForDevice("rmp_properties_payment_schedule_clarity")) != 0)
        return allBookableCreditCardsAreForDirectPaymentOnly(hotel) && isCashOnly(hotel);
    return isTransferExplained && hotel.usesTransferByResvana && isCashOnly(hotel);
}

static QString paymentPolicies(const Hotel &hotel)
{
    QString html;
    const QString cards =
        AcceptedCreditCardsFormatting::acceptedCreditCardsStringForCreditCardTypes(payableCreditCards(hotel));
    if (!hidesAcceptedCards(hotel) && !cards.isEmpty())
        html += paragraph(translatedStringForTag("accepted_creditcards"), htmlFromText(cards));
    if (const HotelPolicy *policy = preauthorizePolicy(hotel))
        html += policyParagraph(*policy);
    return html;
}

static QString descriptions(const Hotel &hotel)
{
    QString html;
    for (const auto &[id, text] : hotel.descriptions) {
        // Descriptions whose ID has no known type are left out, as there would be no heading for
        // them.
        if (const auto type = HotelDescriptionTypesCache::instance().forID(id))
            html += "<h1>" + htmlFromText(type->string()) + "</h1><p>" + htmlFromText(text) + "</p>";
    }
    return html;
}

QString policiesDescription(const Hotel &hotel)
{
    const QString disclaimer = remark(translatedStringForTag("policy_disclaimer", hotel.name));
    // Tablets get the hotel's descriptions in place of the check-in and payment sections, so the
    // experiments in those sections aren't evaluated here.
    if (Device::isTablet())
        return disclaimer + generalPolicies(hotel) + descriptions(hotel);
    return disclaimer + checkInParagraph(hotel) + generalPolicies(hotel) + paymentPolicies(hotel);
}
