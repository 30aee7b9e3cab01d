/*
 * Builds the texts that a confirmation shows about one reservation and decides which of them
 * apply. Several choices hang on experiment variants, and some functions report a stage as well.
 * Sentences about key collection and payment are divided among the arrival text, the card
 * guarantee note and the important information, so the conditions of these three have to stay in
 * step.
 */
#include "Core/Confirmation/Details/ConfirmationTexts.h"

#include "Core/Confirmation/Summary/PriceSummary.h"
#include "Core/Confirmation/Summary/PropertyPolicies.h"
#include "Core/Confirmation/Summary/StayStatus.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Locations/City.h"
#include "Core/Localization/DisplayFormat.h"
#include "Core/Localization/RZCJKMarketsHelper.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

#include <QTextBoundaryFinder>

static constexpr std::string_view paymentClarityExperiment = "rhpb_ios_better_clarity_for_payments";

// A reservation without home data gets a default ResvanaHome, so callers can compare its segment
// and group without a check.
static ResvanaHome homeOf(const RZCompletedResvana &resvana)
{
    return resvana.resvanaHome.value_or(ResvanaHome());
}

QString homeGreeting(const RZCompletedResvana &resvana)
{
    // The variant is asked for last, so only home rentals that aren't cancelled reach the
    // experiment.
    if (resvana.cancelled || !resvana.isHomeRental()
        || trackVariant("rhpb_ios_congrats_message_confirmation_screen") == 0)
        return {};
    // Any group other than house_like gets the apartment wording.
    return translatedStringForTag(homeOf(resvana).group == u"house_like"
                                      ? "ios_mdot_rhpb_confirm_header_non_personal_hh"_tag
                                      : "ios_rhpb_confirm_header_non_personal_apt"_tag);
}

QString statusText(const RZCompletedResvana &resvana)
{
    // A past stay is marked only under the experiment, while a cancelled or missed one is marked
    // regardless. isPast() comes first so that other stays don't reach the experiment.
    const bool marksPast = resvana.isPast() && trackVariant(tagForDevice("pb_conf_screen_past_resvana")) != 0;
    return resvana.cancelled || resvana.noShow || marksPast ? stayStatusText(resvana) : QString();
}

QString confirmedOnText(const RZCompletedResvana &resvana)
{
    if (!resvana.confirmation_date.isValid())
        return {};
    return translatedStringForTag("confirmed_on") + u' '
        + inDisplayFormat(resvana.confirmation_date, DisplayFormat::EEEdMMMyjmm, dateStyleWeekdayDateTime);
}

static bool showsLocalScript(const Hotel &hotel)
{
    return RZCJKMarketsHelper::showAddressInLocalScript(LanguageCode(hotel.language), city(hotel)->countryCode());
}

static QString withLocalScript(const QString &text, const QString &local)
{
    // Both values go into one arg() call, so a "%1" or "%2" within a name isn't taken for a
    // placeholder.
    return local.isEmpty() ? text : QString("%1 (%2)").arg(text, local);
}

QString propertyNameText(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    if (showsLocalScript(hotel))
        return withLocalScript(resvana.hotelName, resvana.hotelLocalizedName);
    // Outside the local script case the hotel's localized name wins, and the name kept with the
    // reservation is the fallback.
    return hotel.localizedName().isEmpty() ? resvana.hotelName : hotel.localizedName();
}

QString propertyAddressText(const RZCompletedResvana &resvana)
{
    const Hotel &hotel = orEmpty(resvana.hotel);
    return showsLocalScript(hotel) ? withLocalScript(resvana.hotelAddress, resvana.hotelLocalizedFullAddress)
                                   : fullAddress(hotel);
}

static QString roomCountText(const ResvanaHome &home, int count)
{
    // Other segments, the control variant and groups not named here all end at the plain room
    // count below.
    if (home.segment == ResvanaHome::kRegularResvanaHome
        && trackVariant("rhpb_ios_dehotelize_room_confirmation_page") != 0) {
        if (home.group == u"house_like")
            return pluralizedStringForTag("ios_conf_num_hh", count);
        if (home.group == u"apartment_like")
            return pluralizedStringForTag("ios_conf_num_apts", count);
    }
    return pluralizedStringForTag("ios_sr_group_plurals_rooms", count);
}

QString nightsAndRoomsText(const RZCompletedResvana &resvana)
{
    const QString nights = pluralizedStringForTag("ios_x_nights_w_plurals", resvana.numberOfNights());
    // The room count is dropped for this segment, so the result then has no second line.
    if (homeOf(resvana).segment == ResvanaHome::kSUPResvanaHome)
        return nights;
    return nights + u'\n' + roomCountText(homeOf(resvana), roomsWithCharges(resvana));
}

QString arrivalInformationText(const RZCompletedResvana &resvana)
{
    constexpr std::string_view experiment = "rhpb_ios_add_rh_key_collection_fields";
    if (!resvana.isHomeRental() || trackVariant(experiment) == 0)
        return {};
    // Reported before any line is found, and also when importantInformationText() calls this
    // function, so an empty result can count too.
    trackStage(1, experiment);
    QStringList lines{resvana.resvanaHome->keyCollection, resvana.resvanaHome->keyLocation};
    for (const HotelImportantInformation &sentence : resvana.hotelImportantInformation) {
        if (sentence.isAboutKeyCollection())
            lines << sentence.phrase;
    }
    // A null QString equals an empty one, so this drops both kinds of blank. The home's fields and
    // the hotel's sentences can say the same thing, hence the next step.
    lines.removeAll(QString());
    lines.removeDuplicates();
    return lines.join(u'\n');
}

// The one test behind both cardGuaranteeNote(), which adds the payment sentences, and
// importantInformationText(), which then drops them. If the two used different conditions, the
// sentences would appear twice or not at all.
static bool guaranteeHasPaymentSentences(const RZCompletedResvana &resvana)
{
    return orEmpty(resvana.hotel).ccRequired && !resvana.resvanaManagedPayment && resvana.isHomeRental()
        && trackVariant(paymentClarityExperiment) != 0;
}

QString importantInformationText(const RZCompletedResvana &resvana)
{
    const auto &sentences = resvana.hotelImportantInformation;
    if (trackVariant(paymentClarityExperiment) != 0) {
        // Each flag lets a kind of sentence in only if no other text has it: payment unless the
        // guarantee note carries it, arrival if the arrival text is empty.
        return importantInformation(sentences, !guaranteeHasPaymentSentences(resvana),
                                    arrivalInformationText(resvana).isEmpty());
    }
    constexpr qint64 importantInformationType = 7;
    const auto &descriptions = orEmpty(resvana.hotel).descriptions;
    const auto description = descriptions.find(importantInformationType);
    // In the control variant the hotel's ready description wins, and the sentences, with none held
    // back for another text, are the fallback.
    return description != descriptions.end() ? description->second : importantInformation(sentences, true, true);
}

QString cardGuaranteeNote(const RZCompletedResvana &resvana)
{
    return guaranteeHasPaymentSentences(resvana)
        ? importantInformationWithPaymentInfoOnly(resvana.hotelImportantInformation)
        : QString();
}

void trackPaymentDetailsShown(const RZCompletedResvana &resvana)
{
    // The return ends the function here, so a reservation without managed payment reports nothing
    // to the two experiments below.
    if (!resvana.resvanaManagedPayment)
        return trackStage(1, paymentClarityExperiment);
    trackStage(2, "payment_transfer_by_resvana_clarity_p2_iphone");
    trackStage(3, "rmp_properties_payment_schedule_clarity_iphone");
}

QMap<QString, QString> resvanaPoliciesForResvana(const RZCompletedResvana &resvana)
{
    const auto &rooms = resvana.roomReservations;
    // Only the first room's policies are used. A reservation without room reservations gets an
    // empty map.
    const auto policies = rooms.empty() ? QMap<QString, QString>() : policiesOfRoom(*rooms.front());
    trackStage(3, "room_custom_policy_support");
    return policies;
}

QString policiesPreview(const QMap<QString, QString> &policies)
{
    constexpr qsizetype length = 50;
    const QString all = policies.values().join(u' ');
    QTextBoundaryFinder words(QTextBoundaryFinder::Word, all);
    // Looks for the first word boundary at or after 50 characters. If position 50 falls inside a
    // word that ends at 54, all 54 are kept. A text of 20 characters stays whole, and the dots
    // follow all the same.
    words.setPosition(std::min(length, all.size()));
    if (!words.isAtBoundary())
        words.toNextBoundary();
    return all.left(words.position()).trimmed() + "...";
}
