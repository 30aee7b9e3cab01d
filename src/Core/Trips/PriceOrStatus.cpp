/*
 * Picks the text beside a reservation in the list. The price in the hotel's currency comes first,
 * and a status replaces it. If the experiment is on and the converted price reads differently,
 * that becomes the main line and the price or status moves to the second.
 */
#include "Core/Trips/PriceOrStatus.h"

#include "Core/DataModel/CompletedReservation/CompletedResvanaPrices.h"
#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Currencies/PriceText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"

static std::optional<TranslationTag> statusOf(const RZCompletedResvana &resvana)
{
    const std::string experiment = tagForDevice("pb_cancelled_resvana_by_property");
    // Read before the reservation is looked at, so stays that aren't cancelled count as exposures
    // too.
    const int variant = trackVariant(experiment);
    if (variant != 0 && resvana.cancelledByHotel)
        trackStage(2, experiment);

    // Must precede the general check, which would also match and hide the special text.
    if (resvana.cancelled && resvana.cancelledByHotel && variant == 2)
        return "ios_pb_resvana_list_cxl_by_property"_tag;
    if (resvana.cancelled)
        return "ios_pb_resvana_status_cancelled"_tag;
    if (resvana.noShow)
        return "ios_pb_resvana_status_no_show"_tag;
    return {};
}

PriceOrStatus priceOrStatusForResvana(const RZCompletedResvana &resvana)
{
    const CurrencyCode &currency = orEmpty(resvana.hotel).currencyCode;
    const double total = totalPrice(resvana);
    // Without a positive total both texts stay empty and thus equal, so no converted price is
    // shown.
    const bool hasPrice = total > 0;
    const QString price = hasPrice ? formatPriceWithDigits(currency, 0, total) : QString();
    const QString converted = hasPrice ? formatPriceConverted(currency, total) : QString();

    PriceOrStatus::Line line{price};
    if (const auto status = statusOf(resvana))
        line = {translatedStringForTag(*status).toUpper(), true};
    // The texts are compared first, so the exposure is recorded only where the variant could
    // change something.
    if (converted != price && trackVariant("pb_show_user_currency_resvana_list_iphone") != 0)
        return {.main = {converted}, .secondary = line};
    return {line};
}
