/*
 * Shows the reservation that belongs to a guide in a bordered box below a heading. viewDidLoad()
 * builds the scroll view, puts another controller's view into the box as a child, and ties
 * heading, box and scroll view together with constraints. Each appearance is reported in
 * viewWillAppear().
 */
#include "iPhoneUI/ViewControllers/Guides/Facts/Property/GuidePracticalsViewController.h"

#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/Guides/GuideLabel.h"
#include "UI/Presentation/ChildViewController.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/PracticalsTracking.h"
#include "iPhoneUI/ViewControllers/Guides/Facts/Property/GuideResvanaViewController.h"

GuidePracticalsViewController::GuidePracticalsViewController(const CityGuide &guide)
    : CityGuideDetailViewController(guide)
{
    showTranslation(*this, "ios_welcome_need_to_know");
}

void GuidePracticalsViewController::viewDidLoad()
{
    view()->setBackgroundColor(QColor(229, 234, 238));
    const auto scroll = std::make_shared<UIScrollView>();
    addFillingSubview(*view(), scroll);

    const auto heading = std::make_shared<GuideLabel>();
    showTranslation(*heading, "ios_explorer_your_reservation");
    heading->setTextColor(QColor(51, 95, 153));
    // A long translation shrinks to as little as half its size, as the heading has little room
    // above the box.
    heading->setMinimumScaleFactor(0.5);
    heading->setAccessibilityTraits(TraitHeader);
    const auto box = std::make_shared<UIView>();
    box->setBackgroundColor(Qt::white);
    box->layer()->setBorderColor(QColor(219, 219, 219));
    box->layer()->setBorderWidth(1);
    attachChildViewController(*this, std::make_shared<GuideResvanaViewController>(guide()), *box);

    constexpr double headingHeight = 50, lowestBox = 290;
    addConstrainedSubviews(*scroll, {heading, box});
    // Top and bottom tie the box to the scrolled content, so its height decides how far one can
    // scroll. Its width is tied to the scroll view's own: at 375 points it is 359, which with 8 on
    // each side fills the width exactly, so nothing scrolls sideways.
    activate({
        heading->top() == scroll->top() + 20, heading->leading() == box->leading() + 20,
        heading->trailing() == box->trailing() - 20, box->top() == scroll->top() + headingHeight,
        box->bottom() == scroll->bottom(), box->leading() == scroll->leading() + 8,
        box->trailing() == scroll->trailing() - 8, box->width() == scroll->width() - 16,
        (box->height() == lowestBox).withPriority(UILayoutPriorityDefaultLow), // or higher, as its content needs
    });
}

// Also runs when the user comes back from a screen that covered this one, and that counts as
// another viewing.
void GuidePracticalsViewController::viewWillAppear(bool animated)
{
    CityGuideDetailViewController::viewWillAppear(animated);
    trackPracticals(guide());
}
