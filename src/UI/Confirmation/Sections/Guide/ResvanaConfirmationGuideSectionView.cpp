#include "UI/Confirmation/Sections/Guide/ResvanaConfirmationGuideSectionView.h"

#include "Core/DataModel/CompletedReservation/RZCompletedResvana.h"
#include "Core/DataModel/Hotel/Hotel.h"
#include "Core/Localization/Strings/GuideStrings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Stores/Destinations/CityGuideStore.h"
#include "Core/Support/ApplicationServices.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UITapGestureRecognizer.h"
#include "Platform/Views/UIViewController.h"
#include "UI/Confirmation/Sections/SectionParts.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

static QString guideCardTitle(qint64 city)
{
    const auto guide = CityGuideStore::shared().getCityGuideForUFI(city);
    return guide && guide->cityUFI != city ? localizedIosGuidesSuburbsConf(guide->cityName)
                                           : translatedStringForTag("ios_conf_banner_cg_free_banner");
}

static std::shared_ptr<UIView> guideCardFeature(char16_t glyph, const QColor &color, TranslationTag caption)
{
    const auto icon = labelWithCustomFont(cityGuideFontWithSize(40), QChar(glyph), color);
    icon->setTextAlignment(TextAlignment::Center);
    return columnOf({icon, centeredConfirmationLabel(translatedStringForTag(caption), resvanaBodySmallerLight())});
}

// Asks first unless the device is on Wi-Fi.
static void downloadGuideWithConsent(qint64 city)
{
    if (ApplicationServices::shared().networkType() == NetworkType::WiFi)
        return CityGuideStore::shared().downloadCityGuide(city);
    showMessage(translatedStringForTag("ios_explorer_no_wifi_description"),
                translatedStringForTag("ios_explorer_no_wifi_header"),
                translatedStringForTag("ios_explorer_no_wifi_no"), {translatedStringForTag("ios_explorer_no_wifi_yes")},
                [city](int index) {
                    if (index == 1)
                        CityGuideStore::shared().downloadCityGuide(city);
                });
}

bool ResvanaConfirmationGuideSectionView::isShownFor(const RZCompletedResvana &resvana)
{
    return CityGuideStore::shared().stateOfGuideServing(resvana.hotel->city_id) != CityGuideState::NotAvailable;
}

ResvanaConfirmationGuideSectionView::ResvanaConfirmationGuideSectionView(const RZCompletedResvana &resvana,
                                                                         Weak<UIViewController> presenter)
    : cityUFI_(resvana.hotel->city_id), presenter_(std::move(presenter)), downloadsButton_(sectionButton({}))
{
    const auto features = rowOf({guideCardFeature(0xe632, resvanaYellowColor01(), "ios_explorer_download_usp_3"_tag),
                                 guideCardFeature(0xe61f, QColor(0xb2, 0x8c, 0xf9), "ios_explorer_download_usp_4"_tag),
                                 guideCardFeature(0xe64c, resvanaGreenColor(), "ios_explorer_download_usp_5"_tag)},
                                8, UIStackViewAlignment::Top);
    features->setDistribution(UIStackViewDistribution::FillEqually);
    const auto offer = columnOf({confirmationLabel(guideCardTitle(cityUFI_), resvanaHeader2()), features}, 6);
    addFillingSubview(*contentView(), sectionRowWithButtons(offer, downloadsButton_, UIStackViewAlignment::Center));

    downloadsButton_->onTap([this] { viewTapped(); });
    addGestureRecognizer(std::make_shared<UITapGestureRecognizer>([this] { viewTapped(); }));
    guidesReloads_ =
        NotificationCenter::observe(kNFCityGuidesReloaded, [this](const Notification &) { guidesUpdated(); });
    guidesUpdated();
}

void ResvanaConfirmationGuideSectionView::guidesUpdated()
{
    const bool isStored = CityGuideStore::shared().stateOfGuideServing(cityUFI_) == CityGuideState::Stored;
    downloadsButton_->setTitle(
        translatedStringForTag(isStored ? "ios_conf_banner_cg_cta_downloaded"_tag : "ios_conf_banner_cg_cta"_tag));
}

void ResvanaConfirmationGuideSectionView::viewTapped()
{
    const auto guide = CityGuideStore::shared().getCityGuideForUFI(cityUFI_);
    if (!guide || !presenter_)
        return;
    const CityGuideState state = CityGuideStore::shared().validateGuideStateForCity(guide->cityUFI);
    if (state == CityGuideState::Stored) {
        open(*presenter_.get(), CityGuideRoute{guide->cityUFI});
        return;
    }
    open(*presenter_.get(), CityGuidesListRoute{.scrollToUfi = Device::isTablet() ? 0 : guide->cityUFI});
    if (state != CityGuideState::Downloading)
        downloadGuideWithConsent(cityUFI_);
}
