/*
 * Prepares a city's guide in two steps: the language question, if it applies, and then the content
 * download. The order matters, because the second step checks for the guide in the chosen
 * language. Running downloads share one map, keyed by city, whose entries hold the loading sheet
 * together with the progress subscription.
 */
#include "UI/Guides/Opening/RZGuidesLauncher.h"

#include "Core/Guides/Content/GuideContentStore.h"
#include "Core/Guides/Download/RZTravelGuidesDownloader.h"
#include "Core/Guides/Store/CityGuidesPersistence.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "UI/Guides/Opening/RZGuideLanguageSelectionViewController.h"
#include "UI/Navigation/RZUI.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/ResvanaNavigationController.h"

namespace {

using Completion = std::function<void(bool isStored)>;

struct ContentDownload
{
    LoadingToken sheet;
    Subscription progress;
};

std::map<qint64, ContentDownload> &contentDownloads()
{
    return singleton<std::map<qint64, ContentDownload>>();
}

void contentDidLoad(qint64 ufi, const Error &error, const Completion &completion)
{
    contentDownloads().erase(ufi);
    // Storing comes before the check at the end, which asks the store and not the download. After
    // an error the result is therefore still true if the store has content for the city.
    RZTravelGuidesDownloader::defaultDownloader().storeContentNow(ufi); // the user is waiting for it
    RZTravelGuidesDownloader::defaultDownloader().resetIndexForUFI(ufi);
    if (error)
        showError(error);
    completion(GuideContentStore::instance().hasContentForUFI(ufi));
}

void downloadContent(qint64 ufi, const Completion &completion)
{
    // Nothing to fetch: the completion runs before this function returns, and no loading sheet
    // appears.
    if (CityGuidesPersistence::sharedPersistence()->isStoredInChosenLanguage(ufi))
        return completion(true);
    CityGuidesPersistence::sharedPersistence()->downloadCityGuide(ufi);
    auto advanced = [ufi, completion](const RZOfflineGuideIndex &index) {
        const RZTravelGuideDownloadStatus content = index.statusOfComponent(GuideComponent::Content);
        // Progress reports are ignored while the content is loading. The first one after that ends
        // the wait, on success and failure alike.
        if (!content.isLoading())
            contentDidLoad(ufi, content.error, completion);
    };
    contentDownloads()[ufi] = {
        ApplicationServices::shared().showLoadingWithoutCancel(translatedStringForTag("loading")),
        RZTravelGuidesDownloader::defaultDownloader().addProgressObserverForGuide(ufi, advanced)};
}

} // namespace

void RZGuidesLauncher::chooseLanguage(qint64 ufi, std::function<void(bool isChosen)> completion)
{
    const auto guide = CityGuidesPersistence::sharedPersistence()->getCityGuideForUFI(ufi);
    constexpr auto experiment = "guides_alternative_languages";
    // The order of the tests counts. The null check protects the calls after it, and the
    // experiment is asked last, so only users to whom the question applies reach it. Variant 0
    // skips the question. Each of these cases completes with true, as there is nothing to ask.
    if (!guide || guide->isCurrentLanguageAvailable() || guide->guideLanguages().isEmpty()
        || trackVariant(experiment) == 0)
        return completion(true);

    const auto selection = std::make_shared<RZGuideLanguageSelectionViewController>(*guide, [=](bool isChosen) {
        // Tracked when the screen has closed, whether or not a language was chosen.
        trackStage(1, experiment);
        completion(isChosen);
    });
    RZUI::shared().visibleScreen()->presentViewController(std::make_shared<ResvanaNavigationController>(selection),
                                                          true);
}

void RZGuidesLauncher::downloadGuideWithCityUFI(qint64 ufi, Completion completion)
{
    chooseLanguage(ufi, [=](bool isChosen) {
        if (isChosen)
            downloadContent(ufi, completion);
        else
            completion(false);
    });
}
