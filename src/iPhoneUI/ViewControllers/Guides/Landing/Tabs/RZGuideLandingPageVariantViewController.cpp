/*
 * Shows the parts of a guide as tabs that share one collapsing header. A tap on the tab line
 * reaches activateTab, which creates the tab's controller if needed, attaches it to contentView_
 * and connects its scroll view to both the CollapsingHeader and the ListDraggingView. Scrolling
 * then comes back through moveHeader, which shifts the header and fades in the bar. The header's
 * position is shared by the tabs, while each controller is kept with its own content.
 */
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageVariantViewController.h"

#include "Core/Guides/Goals/RZTravelGuidesGoalTracking.h"
#include "Core/Guides/SavedPlaces/RZTripAssistant.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Containers/Navigation/UINavigationController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Shapes/RZGradientView.h"
#include "UI/Guides/GuideSections.h"
#include "UI/Guides/RZNestedScrollViewController.h"
#include "UI/Presentation/ChildViewController.h"
#include "UI/Presentation/NavigationSteps.h"
#include "UI/Presentation/RZArtificialNavigationBar.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/LandingPageTracking.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Overview/RZGuideLandingPageOverviewViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/CollapsingHeader.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/GuideTabLine.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/ListDraggingView.h"
#include "iPhoneUI/ViewControllers/Guides/Landing/Tabs/RZGuideLandingPageNavigationView.h"

namespace {

constexpr double headerViewMaxHeight = 320, headerViewMinHeight = 64, menuHeight = 52;
// 320 - 64 = 256 points, after which just a strip as high as the navigation bar is left of the
// header.
constexpr double headerTravel = headerViewMaxHeight - headerViewMinHeight;
constexpr auto tabsExperiment = "guide_tabbed_navigation_iphone";

// One entry of the tab line together with what it opens.
struct GuideTab
{
    TranslationTag title;
    std::optional<GuideSection> section; // null for the overview, which isn't a section of its own
};

// The order here is the order on screen. The index is also the key into viewControllers_, and
// loadView opens entry 0.
const std::vector<GuideTab> guideTabs{
    {"ios_guides_nav_header_overview"_tag, std::nullopt},
    {"ios_welcome_attractions"_tag, GuideSection::Landmarks},
    {"ios_welcome_city_secrets"_tag, GuideSection::CitySecrets},
    {"ios_guides_lp_practical_tips_header"_tag, GuideSection::PracticalInformation},
    {"ios_guides_lp_restaurants_header"_tag, GuideSection::Restaurants},
    {"ios_guides_lp_districts_header_v1"_tag, GuideSection::Districts},
    {"ios_welcome_transport"_tag, GuideSection::Transport},
    {"ios_guides_savedplaces_name"_tag, GuideSection::SavedPlaces},
};

QStringList tabTitles()
{
    QStringList titles;
    for (const GuideTab &tab : guideTabs)
        titles += translatedStringForTag(tab.title);
    return titles;
}

} // namespace

RZGuideLandingPageVariantViewController::RZGuideLandingPageVariantViewController(const CityGuide &guide)
    : GuideScreen(guide), cityGuide_(guide), viewControllers_(guideTabs.size()),
      header_(std::make_shared<CollapsingHeader>(headerTravel, [this](double distance) { moveHeader(distance); })),
      artificialNavBar_(std::make_shared<RZArtificialNavigationBar>()), contentView_(std::make_shared<UIView>())
{
    setTitle(guide.city.cityName);
    // CollapsingHeader sets the list's insets itself, and automatic ones would shift its
    // calculation.
    setAutomaticallyAdjustsScrollViewInsets(false);
}

// View

void RZGuideLandingPageVariantViewController::loadView()
{
    // activateTab casts the view to this type without a check, so the root must stay a
    // ListDraggingView.
    setView(std::make_shared<ListDraggingView>());
    view()->setBackgroundColor(Qt::black);
    contentView_->setBackgroundColor(Qt::white);
    artificialNavBar_->titleLabel()->setText(cityGuide_.city.cityName);
    artificialNavBar_->titleLabel()->setHidden(false);
    artificialNavBar_->leftButton()->onTap([this] { buttonBackAction(); });

    const auto header = std::make_shared<RZGuideLandingPageNavigationView>(cityGuide_);
    const auto tabLine = std::make_shared<GuideTabLine>(
        tabTitles(),
        GuideTabLine::Actions{[this](size_t tab) { tabTapped(tab); }, [] { trackCustomGoal(2, tabsExperiment); }});
    const auto shadow = std::make_shared<RZGradientView>();
    shadow->setLocationsAndAlphas({{0, 0.1}, {1, 0}});

    const auto root = view();
    // Later views lie over earlier ones: the header slides over the content, and the navigation
    // bar with its back button stays on top of the header.
    addConstrainedSubviews(*root, {contentView_, header, shadow, tabLine, artificialNavBar_});
    for (const auto &part : root->subviews())
        activate({part->leading() == root->leading(), part->trailing() == root->trailing()});
    // Kept apart from the other constraints because moveHeader changes its constant.
    headerTop_ = header->top() == root->top();
    // The content starts at 64 + 52 = 116, just below the collapsed header and tab line. With the
    // header fully shown the tab line ends at 320 + 52 = 372, and the list's inset of 256 puts its
    // first row there too: 116 + 256 = 372.
    activate({
        headerTop_,
        header->height() == headerViewMaxHeight,
        tabLine->top() == header->bottom(),
        tabLine->height() == menuHeight,
        shadow->top() == tabLine->bottom(),
        shadow->height() == 4,
        contentView_->top() == root->top() + (headerViewMinHeight + menuHeight),
        contentView_->bottom() == root->bottom(),
        artificialNavBar_->top() == root->top(),
        artificialNavBar_->height() == headerViewMinHeight,
    });
    // CollapsingHeader starts at 0 and reports only changes, so the bar has to be made transparent
    // here.
    moveHeader(0);
    activateTab(0);
}

// At a distance of 128 the header is 128 points higher and the bar's background and title have an
// alpha of 0.5; at 256 they are opaque. The back button isn't faded.
void RZGuideLandingPageVariantViewController::moveHeader(double distance)
{
    headerTop_->setConstant(-distance);
    artificialNavBar_->backgroundView()->setAlpha(distance / headerTravel);
    artificialNavBar_->titleLabel()->setAlpha(distance / headerTravel);
    // CollapsingHeader may call this inside an animation, and a changed constraint is animated
    // only if the layout happens there as well.
    view()->layoutIfNeeded();
}

// Tabs

void RZGuideLandingPageVariantViewController::tabTapped(size_t tab)
{
    // Counted here and not in activateTab, because opening the first tab in loadView isn't an
    // action of the user.
    trackGuideEngagement();
    activateTab(tab);
}

std::shared_ptr<UIViewController> RZGuideLandingPageVariantViewController::makeTab(size_t tab) const
{
    const auto section = guideTabs[tab].section;
    return section ? makeGuideSection(*section, cityGuide_)
                   : std::make_shared<RZGuideLandingPageOverviewViewController>(cityGuide_);
}

void RZGuideLandingPageVariantViewController::activateTab(size_t tab)
{
    // There is no active controller on the first call, from loadView.
    if (activeViewController_)
        detachChildViewController(*activeViewController_);
    // Tabs are created when first opened and then kept, so coming back to one doesn't build it
    // again.
    if (!viewControllers_[tab])
        viewControllers_[tab] = makeTab(tab);
    activeViewController_ = viewControllers_[tab];
    attachChildViewController(*this, activeViewController_, *contentView_);
    // The list needs its final size before follow sets its inset and offset.
    view()->layoutIfNeeded();
    // Each section's controller must be an RZNestedScrollViewController; for another type this
    // cast throws std::bad_cast.
    UIScrollView &list = dynamic_cast<RZNestedScrollViewController &>(*activeViewController_).scrollView();
    header_->follow(list);
    std::static_pointer_cast<ListDraggingView>(view())->setList(list);
}

// Appearance

void RZGuideLandingPageVariantViewController::viewWillAppear(bool animated)
{
    UIViewController::viewWillAppear(animated);
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(true);
    // Passes only when the screen is being added to its container, so returning from a screen
    // above it neither counts the goal again nor synchronises again.
    if (!isMovingToParentViewController())
        return;
    trackCustomGoal(4, tabsExperiment);
    RZTripAssistant::forUFI(cityGuide_.city.cityUFI)->synchronise();
}

void RZGuideLandingPageVariantViewController::viewDidAppear(bool animated)
{
    UIViewController::viewDidAppear(animated);
    // Unlike the goal in viewWillAppear, this runs on each appearance, also on the way back from
    // another screen.
    trackGuideVisit(cityGuide_);
}

void RZGuideLandingPageVariantViewController::viewWillDisappear(bool animated)
{
    UIViewController::viewWillDisappear(animated);
    // The bar belongs to the whole navigation stack, so the next screen would lack it if it stayed
    // hidden.
    if (auto *navigation = navigationController(*this))
        navigation->setNavigationBarHidden(false);
}

void RZGuideLandingPageVariantViewController::buttonBackAction()
{
    popOrDismiss(*this);
    RZTravelGuidesGoalTracking::sharedInstance().trackLandingScreenBounceBack();
}
