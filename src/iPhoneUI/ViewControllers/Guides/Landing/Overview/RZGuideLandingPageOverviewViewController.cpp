#include "iPhoneUI/ViewControllers/Guides/Landing/Overview/RZGuideLandingPageOverviewViewController.h"

#include "Core/Guides/Lists/TopAttractions.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Text/AttributedString.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/GuideRoutes.h"
#include "UI/Presentation/ChildViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/OfflineMapPrompt.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/OfflineMap/RZGuideDownloadPromptView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Overview/RZAttractionViewSubtitle.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Rows/GuideHotelView.h"

static std::shared_ptr<UIView> paragraph(const QString &text, const UIFont &font)
{
    const auto label = styledLabel(font, resvanaGrayColor01(), 0);
    label->setAttributedText(AttributedString(text, {.paragraphStyle = ParagraphStyle{.lineHeightMultiple = 1.2}}));
    return label;
}

RZGuideLandingPageOverviewViewController::RZGuideLandingPageOverviewViewController(const CityGuide &guide)
    : cityGuide_(guide), downloadPromptView_(std::make_shared<RZGuideDownloadPromptView>(
                             RZGuideDownloadPromptView::Colors{resvanaGrayColor01(), resvanaGreenColor05(),
                                                               resvanaGrayColor03(), resvanaGreenColor03()},
                             [this] { offlineMap_->act(); })),
      offlineMap_(std::make_shared<OfflineMapPrompt>(guide, [this] { downloadPromptView_->show(*offlineMap_); }))
{
}

UIScrollView &RZGuideLandingPageOverviewViewController::scrollView()
{
    return static_cast<UIScrollView &>(*view());
}

void RZGuideLandingPageOverviewViewController::loadView()
{
    setView(std::make_shared<UIScrollView>());
    view()->setBackgroundColor(Qt::white);
    downloadPromptView_->setBackgroundColor(resvanaGrayColor05());
    std::vector<std::shared_ptr<UIView>> parts{downloadPromptView_, makeTexts(), makeMap()};
    std::ranges::copy(makeAttractions(), std::back_inserter(parts));
    const auto content = columnOf(parts);
    addFillingSubview(*view(), content);
    activate({content->width() == view()->width()});
}

std::shared_ptr<UIView> RZGuideLandingPageOverviewViewController::makeTexts()
{
    constexpr double margin = 24;
    const RZGuideCityOverview &overview = cityGuide_.content->overview;
    std::vector<std::shared_ptr<UIView>> parts{paragraph(overview.cityHeaderString, resvanaHeading2Light())};
    if (cityGuide_.resvana && !cityGuide_.isSuburbGuide()) {
        const auto hotel = std::make_shared<UIControl>();
        const auto summary =
            std::make_shared<GuideHotelView>(cityGuide_,
                                             GuideHotelView::Style{40, resvanaSubtitleLight(), resvanaSubtitleLight(),
                                                                   resvanaGrayColor01(), resvanaBrightBlueColor()});
        summary->setUserInteractionEnabled(false);
        addFillingSubview(*hotel, summary);
        hotel->setAccessibilityLabel(cityGuide_.resvana->hotelName);
        hotel->onTap([this] { presentMapViewController(); });
        parts.push_back(hotel);
    }
    parts.push_back(paragraph(overview.cityShortDescription, resvanaTitleLight()));

    return withMargins(columnOf(parts, margin), {margin, margin, 32, margin});
}

std::shared_ptr<UIView> RZGuideLandingPageOverviewViewController::makeMap()
{
    const auto map = std::make_shared<UIView>();
    if (const auto preview = makeGuideSection(GuideSection::MapPreview, cityGuide_)) {
        attachChildViewController(*this, preview, *map);
        preview->view()->setAccessibilityElementsHidden(true);
    }
    const auto mapButton = std::make_shared<UIButton>();
    setAccessibilityText(*mapButton, "map_title");
    mapButton->onTap([this] { presentMapViewController(); });
    addFillingSubview(*map, mapButton);
    activate({map->height() == 224});
    return map;
}

std::vector<std::shared_ptr<UIView>> RZGuideLandingPageOverviewViewController::makeAttractions()
{
    const auto landmarks = topThreeAttractionsFromGuide(cityGuide_);
    std::vector<std::shared_ptr<UIView>> cards;
    if (landmarks.size() < 3)
        return cards;
    for (const auto &landmark : landmarks) {
        const auto card = std::make_shared<RZAttractionViewSubtitle>(cityGuide_, *landmark);
        card->onTap([this, landmark] { openTopAttraction(*landmark); });
        activate({card->height() == 240});
        cards.push_back(card);
    }
    return cards;
}

void RZGuideLandingPageOverviewViewController::openTopAttraction(const RZGuideLandmark &landmark)
{
    trackCustomGoal(3, "guide_tabbed_navigation_iphone");
    open(*this,
         GuidePlaceRoute{cityGuide_.city.cityUFI, landmark.locationRecord.type, landmark.locationRecord.identifier});
}

void RZGuideLandingPageOverviewViewController::presentMapViewController()
{
    open(*this, GuideMapRoute{.cityUFI = cityGuide_.city.cityUFI});
}

void RZGuideLandingPageOverviewViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    offlineMap_->startObserving();
}

void RZGuideLandingPageOverviewViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    offlineMap_->stopObserving();
}
