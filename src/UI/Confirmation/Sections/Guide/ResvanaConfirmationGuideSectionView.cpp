/*
 * Presents the city guide that serves a property, with a title and a button text that depend on
 * what the guide store holds. The constructor lays out empty labels and guidesUpdated() fills
 * them, at once and again after each reload of the guides. Taps on the button and on the rest of
 * the section both end in viewTapped(), which asks the store afresh instead of relying on the text
 * shown.
 */
#include "UI/Confirmation/Sections/Guide/ResvanaConfirmationGuideSectionView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/Gestures/UITapGestureRecognizer.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/Guides/GuideSellingPoints.h"
#include "UI/Guides/Opening/DownloadConsent.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"

// A city may be served by the guide of another one. If city 7 is served by the guide of city 5,
// the title names the city of guide 5; with its own guide, or none, it is the general text.
static QString guideCardTitle(qint64 city)
{
    const auto guide = CityGuideStore::shared().getCityGuideForUFI(city);
    return guide && guide->cityUFI != city ? localizedIosGuidesSuburbsConf(guide->cityName)
                                           : translatedStringForTag("ios_conf_banner_cg_free_banner");
}

// The hotel must be set unless the reservation is cancelled, which is tested first.
bool ResvanaConfirmationGuideSectionView::isShownFor(const RZCompletedResvana &resvana)
{
    return !resvana.cancelled
        && CityGuideStore::shared().stateOfGuideServing(resvana.hotel->city_id) != CityGuideState::NotAvailable;
}

ResvanaConfirmationGuideSectionView::ResvanaConfirmationGuideSectionView(const RZCompletedResvana &resvana,
                                                                         Weak<UIViewController> presenter)
    : cityUFI_(resvana.hotel->city_id), presenter_(std::move(presenter)),
      title_(confirmationLabel({}, resvanaHeader2())), downloadsButton_(sectionButton({}))
{
    std::vector<std::shared_ptr<UIView>> sellingPoints;
    for (size_t index = 0; index < 3; ++index)
        sellingPoints.push_back(guideSellingPointView(index, resvanaBodySmallerLight(), resvanaNavyBlueColor()));
    const auto features = rowOf(sellingPoints, 8, UIStackViewAlignment::Top);
    // Equal widths keep the three columns even, however long their texts are.
    features->setDistribution(UIStackViewDistribution::FillEqually);
    const auto offer = columnOf({title_, features}, 6);
    addFillingSubview(*contentView(), sectionRowWithButtons(offer, downloadsButton_, UIStackViewAlignment::Center));

    downloadsButton_->onTap([this] { viewTapped(); });
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { viewTapped(); }));
    // The callback captures `this`, so the subscription is kept in a member and doesn't outlive
    // the view.
    guidesReloads_ =
        NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { guidesUpdated(); });
    guidesUpdated();
}

void ResvanaConfirmationGuideSectionView::guidesUpdated()
{
    title_->setText(guideCardTitle(cityUFI_));
    const bool isStored = CityGuideStore::shared().stateOfGuideServing(cityUFI_) == CityGuideState::Stored;
    downloadsButton_->setTitle(
        translatedStringForTag(isStored ? "ios_conf_banner_cg_cta_downloaded"_tag : "ios_conf_banner_cg_cta"_tag));
}

void ResvanaConfirmationGuideSectionView::viewTapped()
{
    // The guide may have gone since the last update, and the presenter is held weakly. Without
    // either, the tap is ignored.
    const auto guide = CityGuideStore::shared().getCityGuideForUFI(cityUFI_);
    if (!guide || !presenter_)
        return;
    // From here on the guide's own city counts, which may differ from the property's.
    const CityGuideState state = CityGuideStore::shared().validateGuideStateForCity(guide->cityUFI);
    if (state == CityGuideState::Stored) {
        open(*presenter_.get(), CityGuideRoute{guide->cityUFI});
        return;
    }
    // The list opens before consent is asked for. For guide 5 it gets 5 to scroll to on a phone,
    // and 0 on a tablet.
    open(*presenter_.get(), CityGuidesListRoute{.scrollToUfi = Device::isTablet() ? 0 : guide->cityUFI});
    // A download under way isn't started twice. The city is captured by value because the answer
    // may come after the guide pointer and this view are gone.
    if (state != CityGuideState::Downloading)
        downloadGuideWithConsent([city = guide->cityUFI] { CityGuideStore::shared().downloadCityGuide(city); });
}
