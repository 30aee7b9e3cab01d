/*
 * Turns a tap on a listed guide into a landing page, a download or a message. openGuide settles
 * the language first on a tablet, openInLanguage then chooses by the guide's stored state, and
 * downloadGuide splits by device: a tablet downloads in place once the user consents, a phone goes
 * to the landing page. downloads_ keeps a progress subscription for a city from the start of its
 * download until the index stops loading.
 */
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/GuidesListActions.h"

#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/RightToLeftText.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Support/Identity/AccountSession.h"
#include "Core/Tracking/RZCrashlyticsWrapper.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/UIAccessibility.h"
#include "UI/Guides/Opening/DownloadConsent.h"
#include "UI/Guides/Opening/RZGuidesLauncher.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"
#include "iPhoneUI/ViewControllers/Guides/Lists/Guides/GuidesListTracking.h"

void GuidesListActions::explainLockedGuide(const ListedGuide &guide)
{
    showMessage(translatedStringForTag("ios_explorer_download_book_destination"),
                translatedStringForTag("ios_explorer_download_book_destination_header"));
    trackTappedGuide("Tapped not-booked cell", "tapped_not_booked_cell", guide);
}

void GuidesListActions::openGuide(const ListedGuide &guide)
{
    if (!Device::isTablet())
        return openInLanguage(guide); // the landing page's route asks
    // The answer comes through a callback, so the guide is captured as a copy and not as the
    // caller's reference.
    RZGuidesLauncher::chooseLanguage(guide.city.cityUFI, guarded(this, [this, guide](bool isChosen) {
                                         if (isChosen)
                                             openInLanguage(guide);
                                     }));
}

void GuidesListActions::openInLanguage(const ListedGuide &guide)
{
    const qint64 ufi = guide.city.cityUFI;
    const CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
    const CityGuideState state = guides.validateGuideStateForCity(ufi);
    // A tablet opens a stored guide only if it is in the chosen language; one stored in another
    // language falls through to downloadGuide. A phone opens whatever is stored.
    if (state == CityGuideState::Stored && (!Device::isTablet() || guides.isStoredInChosenLanguage(ufi))) {
        showLandingPage(guide);
    } else if (state == CityGuideState::Downloading && Device::isTablet()) {
        trackTappedGuide("Tapped downloading guide cell", "tapped_downloading_cell", guide);
        CityGuidesPersistence::sharedPersistence()->downloadCityGuide(ufi); // the language may have changed
    } else {
        // Also reached by a phone whose guide is still downloading, since the branch above is for
        // tablets.
        downloadGuide(guide);
    }
}

void GuidesListActions::showLandingPage(const ListedGuide &guide)
{
    RZCrashlyticsWrapper::setSelector("openGuide", *this);
    open(screen_, CityGuideRoute{.cityUFI = guide.city.cityUFI, .isFromList = true, .opened = [guide] {
                                     trackOpenedGuide(guide);
                                 }});
}

void GuidesListActions::downloadGuide(const ListedGuide &guide)
{
    const qint64 ufi = guide.city.cityUFI;
    trackTappedGuide("Tapped downloadable guide cell", "city_guides_tapped_downloadable_guide_cell", guide);
    if (Device::isTablet()) {
        // Read before the question is put, because the network may have changed by the time the
        // user answers.
        const bool isAsked = !ApplicationServices::shared().isOnWiFi();
        const auto download = [this, ufi, isAsked] {
            if (isAsked)
                trackGuidesListEvent("OK after no-Wifi alert", ufi);
            initializeCityGuideDownload(ufi);
        };
        return downloadGuideWithConsent(guarded(this, download),
                                        [ufi] { trackGuidesListEvent("Cancel after no-Wifi alert", ufi); });
    }
    if (!canDownloadGuide())
        return;
    showLandingPage(guide);
    trackGuidesListEvent("Initialized Download", ufi);
}

// Empty if the store has no guide for the city.
static QString nameOfCity(qint64 ufi)
{
    const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(ufi);
    return guide ? guide->city.cityName : QString();
}

void GuidesListActions::initializeCityGuideDownload(qint64 ufi)
{
    CityGuidesPersistence::sharedPersistence()->downloadCityGuide(ufi);
    // Assigning to the city's key replaces an earlier subscription, so a repeated download leaves
    // one observer per city. The session is taken at the start: if the account has changed by the
    // end, the finished guide is not announced.
    downloads_[ufi] = RZTravelGuidesDownloader::defaultDownloader().addProgressObserverForGuide(
        ufi, [this, ufi, session = AccountSession::current()](const RZOfflineGuideIndex &index) {
            // Progress reports are skipped; the first report that is no longer loading ends the
            // observation, be it a success or an error.
            if (index.isLoading())
                return;
            downloads_.erase(ufi);
            const CityGuidesPersistence &guides = *CityGuidesPersistence::sharedPersistence();
            if (const Error error = index.error())
                showError(error);
            else if (session.isCurrent() && guides.validateGuideStateForCity(ufi) == CityGuideState::Stored)
                announceToAccessibility(nameOfCity(ufi) + listSeparator()
                                        + translatedStringForTag("ios_conf_banner_cg_cta_downloaded"));
        });
    // CityGuidesMenuItem listens to this and counts its badge anew.
    NotificationCenter::post(kNFCityGuidesReloaded);
    announceToAccessibility(translatedStringForTag("ios_explorer_downloading_media") + ' ' + nameOfCity(ufi));
    trackGuidesListEvent("Initialized Download", ufi);
}

void GuidesListActions::deleteGuide(const ListedGuide &guide)
{
    showMessage(translatedStringForTag("ios_explorer_warning_delete_question"),
                translatedStringForTag("ios_explorer_warning_delete_header"),
                translatedStringForTag("ios_explorer_warning_delete_no"),
                {translatedStringForTag("ios_explorer_warning_delete_yes")}, [ufi = guide.city.cityUFI](int index) {
                    // Index 1 is the "yes" button. Any other answer leaves the guide stored.
                    if (index == 1)
                        CityGuidesPersistence::sharedPersistence()->deleteCityGuide(ufi);
                });
}
