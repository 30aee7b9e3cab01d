/*
 * Lists the international number, then the local numbers of the operator's country, and below them
 * one row that leads to the full list. makeSections() builds both sections from the number cache,
 * and a tap on the last row runs showAllLocalNumbers(), which pushes the next page and logs it.
 */
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCarePhoneViewController.h"

#include "Core/DataModel/References/CSNumbersCache.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/EventLog.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "iPhoneUI/ViewControllers/Help/CustomerCare/CustomerCareLocalPhonesViewController.h"

CustomerCarePhoneViewController::CustomerCarePhoneViewController()
    : ContactTableViewController("call_phone"_tag, "Customer Care Phone Numbers View")
{
}

std::vector<ContactTableViewController::Section> CustomerCarePhoneViewController::makeSections()
{
    const CSNumbersCache &cache = CSNumbersCache::instance();
    Section numbers;
    // The number is dereferenced in the body, so a missing one has to skip the row.
    if (const auto number = cache.internationalNumber())
        numbers.rows.push_back(numberRow(translatedStringForTag("call_international_number"), *number, {}));
    // Without a country the cache would return the international numbers.
    if (const CountryCode country = ApplicationServices::shared().operatorCountryCode()) {
        for (const auto &number : cache.localNumbersInCountry(country)) {
            const QString language = number->languageCode.spokenName();
            // A language named French gives the note " (French)"; an empty name gives no note
            // instead of empty brackets.
            numbers.rows.push_back(numberRow(translatedStringForTag("call_local_number"), *number,
                                             language.isEmpty() ? QString() : " (" + language + ')'));
        }
    }
    // Below variant 1 the header keeps its empty default.
    if (trackVariant("cs_help_center_v2_iphone") >= 1)
        numbers.header = {translatedStringForTag("ios_dont_forget"),
                          {.font = resvanaBodyBold(), .color = resvanaGrayColor()}};

    // The action captures a bare this, so it must not run after the controller is gone.
    const Section allNumbers{
        .rows = {{.title = translatedStringForTag("all_local_numbers_title"),
                  .description = translatedStringForTag("all_local_numbers_description"),
                  .open = [this] { showAllLocalNumbers(); }}},
        .footer = {translatedStringForTag("customer_service_charges_explanation"),
                   {.font = resvanaBodySmallerLight(), .color = resvanaNavyBlueColor()}},
    };
    // The first section is returned even when it has no rows, so the row for all numbers stays in
    // section 1.
    return {numbers, allNumbers};
}

void CustomerCarePhoneViewController::showAllLocalNumbers()
{
    RZCrashlyticsWrapper::setSelector("showAllLocalNumbers", *this);
    // The event is logged only when pushScreen() reports success, so a push that did not happen is
    // not counted.
    if (pushScreen(*this, [] { return std::make_shared<CustomerCareLocalPhonesViewController>(); }))
        EventLog::skrell("cuca_page_open_all_phones");
}
