/*
 * Keeps a banner in step with the user's profile and the model's images. Changes to either end in
 * update, which refreshes the texts and images and opens or closes the banner only if its state is
 * wrong. setCollapsed then either animates the change or makes it at once and corrects the scroll
 * position.
 */
#include "iPhoneUI/ViewControllers/Loyalty/StartScreen/AspiringLumaroViewController.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Loyalty/RZAspiringLumaroController.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Scrolling/UIScrollView.h"
#include "Platform/Storage/UserDefaults.h"
#include "Platform/Views/Arrangement.h"
#include "Platform/Views/UIWindow.h"
#include "UI/Loyalty/Aspiring/RZAspiringLumaroView.h"
#include "UI/ViewUtilities/LayerEffects.h"
#include "UI/ViewUtilities/ViewTree.h"

// A missing value counts as true. It becomes false with the first animated opening, and later
// changes are made without animation.
static const QString shouldAnimateKey = QStringLiteral("RZAspiringLumaroViewShouldAnimate");

static RZAspiringLumaroController &model()
{
    return RZAspiringLumaroController::sharedAspiringLumaroController();
}

void AspiringLumaroViewController::viewDidLoad()
{
    banner_ = std::make_shared<RZAspiringLumaroView>();
    banner_->setBackgroundColor(Qt::white);
    // The view starts both hidden and collapsed. The two change together, so update only has to
    // look at the collapsed state.
    banner_->setCollapsed(true);
    view()->setHidden(true);
    showAsCard(*view());
    banner_->layer()->setCornerRadius(view()->layer()->cornerRadius());
    addFillingSubview(*view(), banner_);
    observers_ += model().observe("images", [this] { update(); });
    observers_.on(UserProfileChangedNotification, [this] { update(); });
    update();
}

void AspiringLumaroViewController::update()
{
    const RZUserProfileService &account = RZUserProfileService::instance();
    const std::vector<UIImage> &images = model().images();
    const bool isShown = account.seesAspiringLumaroView() && !images.empty();
    if (isShown) {
        const int remaining =
            RZAspiringLumaroView::staysForMembership - account.userProfile()->lumaroInfo.resvanasCount;
        banner_->titleLabel()->setText(RZAspiringLumaroView::titleForNumberOfRemainingStays(remaining));
        banner_->messageLabel()->setText(RZAspiringLumaroView::messageForNumberOfRemainingStays(
            remaining, RZAspiringLumaroController::localizedAspiringLumaroExpiryDate()));
        // A profile change also leads here, and then the images are often the same.
        if (images != banner_->images())
            banner_->setImages(images);
    }
    // Equal values mean the banner is out of step: due to be shown but collapsed, or open but no
    // longer due.
    if (isShown == banner_->isCollapsed())
        setCollapsed(!isShown);
}

void AspiringLumaroViewController::setCollapsed(bool collapsed)
{
    UIWindow *window = view()->window();
    const auto defaults = UserDefaults::standard();
    if (window && (!defaults->contains(shouldAnimateKey) || defaults->boolean(shouldAnimateKey))) {
        // Only an opening uses up the animation; closing leaves the flag as it is.
        if (!collapsed)
            defaults->set(shouldAnimateKey, false);
        return animate(collapsed);
    }
    UIScrollView *scroll = superviewOfClass<UIScrollView>(view().get());
    // Has to be read before the banner changes the height of the content.
    const double heightBefore = scroll ? scroll->contentSize().height() : 0;
    view()->setHidden(collapsed);
    banner_->setCollapsed(collapsed);
    banner_->setImagesInvisible(collapsed);
    if (!window || !scroll)
        return;
    // Brings contentSize up to date. If opening raises it from 1000 to 1200 while the offset is
    // 300, the offset becomes 500 and the same content stays in view.
    window->layoutIfNeeded();
    // Below the banner, the content stays where the user has scrolled it.
    if (view()->convertPointTo({}, scroll).y() < scroll->contentOffset().y())
        scroll->setContentOffset(scroll->contentOffset() + QPointF(0, scroll->contentSize().height() - heightBefore));
}

// Needs the view to be in a window, which setCollapsed has checked.
void AspiringLumaroViewController::animate(bool collapsed)
{
    UIView::animate(
        {.duration = collapsed ? 0.45 : 0.55, .springDamping = collapsed ? 0.75 : 0.65, .springVelocity = 1},
        [this, collapsed] {
            view()->setHidden(collapsed);
            banner_->setCollapsed(collapsed);
            // Layout has to run inside the block, so that the resulting frame changes are animated
            // too.
            view()->window()->layoutIfNeeded();
        },
        guarded(this, [this, collapsed](bool) {
            // The images stay visible while the banner closes and are hidden only afterwards,
            // ready to be animated in at an opening.
            if (collapsed)
                banner_->setImagesInvisible(true);
            else
                banner_->animateImagesIn();
        }));
}
