/*
 * Decides which optional questions a reservation form asks, from the stay, the property, the app's
 * language, the device and experiments. Nothing is cached here, so an answer can change while the
 * form is open, for instance when the user changes the travel purpose. Only setBonusNumber()
 * writes to the reservation.
 */
#include "Core/Reserving/Form/FormOptions.h"

#include "Core/Account/SignedInProfile.h"
#include "Core/Bonus/RZBonusManager.h"
#include "Core/DataModel/Hotel/HotelPlace.h"
#include "Core/DataModel/Hotel/ResvanaHome.h"
#include "Core/DataModel/References/OfficialLanguage.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"

static bool isChosenForBusiness(const Resvana &stay)
{
    return stay.searchOptions()->travelPurpose() == TravelPurpose::Business;
}

bool asksForArrivalTime(const Hotel &hotel)
{
    // The experiment is consulted only for properties that pass the first test, so the order
    // matters if its calls are counted.
    return orEmpty(hotel.resvanaHome).segment != ResvanaHome::kNonResvanaHome
        && trackVariant("rhpb_ios_collect_checkin_bp1") != 0;
}

bool asksForLatinNames(const Hotel &hotel)
{
    const LanguageCode language = ResvanaI18N::currentLanguageCode();
    if (!language.isNonLatin())
        return false;
    const CountryCode country = city(hotel)->countryCode();
    // Asks unless the user's language is official where the property is. A Greek text is fine for
    // a property in Greece, but one in Spain needs Latin letters. A country without listed
    // languages leads to the question too.
    return std::ranges::none_of(OfficialLanguageCache::instance().all(), [&](const auto &official) {
        return CountryCode(official->country()) == country
            && language.isEqualIgnoringDialects(LanguageCode(official->languageCode()));
    });
}

bool offersInvoice(const Resvana &stay)
{
    // The country of the network connection, not that of the property or the guest's address.
    const QString country = ApplicationServices::shared().ipCountryCode().code();
    return isChosenForBusiness(stay) && country != "jp" && country != "da"
        && ResvanaI18N::currentLanguageCode().code() != "da";
}

bool offersPreTripEmail(const Resvana &stay)
{
    return isChosenForBusiness(stay) && !Device::isTablet()
        && trackVariant("bbse_pretrip_email_request_bp_iphone") != 0;
}

bool asksForBonusNumber(const Resvana &stay)
{
    return RZBonusManager::sharedInstance().bonusProgramInnerExperimentEnabledForTravelPurpose(
        stay.searchOptions()->travelPurpose());
}

void setBonusNumber(Resvana &stay, const QString &number)
{
    const auto &program = RZBonusManager::sharedInstance().program();
    // Provider and number are set or cleared together, so the reservation never names a partner
    // without a member number, or the reverse. Without a current programme, a typed number is
    // dropped.
    const bool isMember = program && !number.isEmpty();
    stay.bonusProviderId = isMember ? QString::number(program->providerID) : QString();
    stay.bonusProviderUserId = isMember ? number : QString();
}

QString travelPurposeDisclaimerTitle(const Resvana &stay)
{
    const RZUserProfile &profile = signedInProfile();
    // The text contains the company's name, so there is nothing to show without one.
    if (!profile.isBusinessToolUser || profile.companyName.isEmpty())
        return {};
    return translatedStringForTag(isChosenForBusiness(stay) ? "bb_ios_tool_company_resvana"_tag
                                                            : "bb_ios_tool_private_resvana"_tag,
                                  profile.companyName);
}
