/*
 * Registers the feedback poll as a menu entry and tracks a goal when the menu appears. Both depend
 * on isPollOffered(), so the goal is tracked only where the poll is on offer.
 */
#include "Core/Localization/ResvanaI18N.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "UI/Navigation/FeatureRegistry.h"
#include "UI/Navigation/RZTabBarController.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnifiedFeedbackTVC.h"
#include "iPhoneUI/ViewControllers/FeedbackPoll/RZUnififedFeedbackManager.h"

static bool isPollOffered()
{
    // The experiment is asked last: && stops at the first failed condition, so a tablet or another
    // language never reaches trackVariant(). Variant 0 means no poll.
    return !Device::isTablet() && RZTabBarController::isTabControllerDisplay()
        && ResvanaI18N::currentLanguageCode().isEnglish() && trackVariant("unified_app_feedback_loop_iphone") != 0;
}

void installFeedbackPoll(FeatureRegistry &app)
{
    // isListed receives the function itself, not a result worked out during installation.
    app.addMenuEntry({.order = 1200,
                      .identifier = "unified-feedback",
                      .title = "improve_our_app"_tag,
                      .icon = "ricon-chat",
                      .make = [] { return std::make_shared<RZUnifiedFeedbackTVC>(); },
                      .isListed = isPollOffered});
    app.on(LaunchPhase::Connect, [&app] {
        app.keep(NotificationCenter::observe(MoreMenuDidAppearNotification, [](const auto &) {
            if (isPollOffered())
                RZUnififedFeedbackManager::sharedInstance().trackGoal(1);
        }));
    });
}
