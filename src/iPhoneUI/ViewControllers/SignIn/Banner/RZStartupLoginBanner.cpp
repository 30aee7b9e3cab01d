/*
 * Shows a banner that invites the user to sign in, greets them after they do and then folds away.
 * Two stored flags, closed by the user and ever authenticated, outlast the banner and announce
 * their first change by notification. Taps and profile changes set the flags, and the observers
 * call updateCollapsedStatus, which works out the state again and folds or unfolds. The texts
 * depend on the greeting's stage, so bindTexts has to follow each change that affects them.
 */
#include "iPhoneUI/ViewControllers/SignIn/Banner/RZStartupLoginBanner.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/Localization/RZSettings.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Support/Identity/UserProfileNotification.h"
#include "Core/Support/Storage/KeyValueStorage.h"
#include "Core/Tracking/RZFlatExperimentsController.h"
#include "Platform/Controls/UIButton.h"
#include "Platform/Controls/UILabel.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Device.h"
#include "Platform/Foundation/NotificationCenter.h"
#include "Platform/Views/Arrangement.h"
#include "ServerDrivenViews/Layouts/SSVUnusedOutlet.h"
#include "UI/DesignSystem/Buttons/IconButton.h"
#include "UI/DesignSystem/Icons/IconLabel.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/DesignSystem/Text/RZAttributedStringProvider.h"
#include "UI/ViewUtilities/LayerEffects.h"

namespace {

// A stored flag that starts out false and can only be turned on here; nothing in the struct clears
// it.
struct StoredFlag
{
    QString key, notification;

    bool isSet() const
    {
        return KeyValueStorage::defaultStorage().objectForKey(key, RZStartupLoginBannerDomain).toBool();
    }
    // Writes without a notification, for callers that are already working out the folded state.
    void store() const
    {
        KeyValueStorage::defaultStorage().storeObject(true, key, RZStartupLoginBannerDomain);
        KeyValueStorage::defaultStorage().synchronizeOnBackground();
    }
    // Posts only on the change from unset to set, and only after storing, because the observers
    // read the flag again.
    void set() const
    {
        if (isSet())
            return;
        store();
        NotificationCenter::post(notification);
    }
};

const StoredFlag closedFlag{"wasClosedByTheUser", "RZStartupLoginBannerWasClosedByTheUserChanged"};
const StoredFlag authenticatedFlag{"wasEverAuthenticated", "RZStartupLoginBannerWasEverAuthenticatedChanged"};

} // namespace

const SSVShippedLayout RZStartupLoginBanner::shippedLayout("RZStartupLoginBanner", &RZStartupLoginBanner::makeLayout);

RZStartupLoginBanner::RZStartupLoginBanner(Weak<RZStartupLoginBannerDelegate> delegate)
    : SSVContainerView("RZStartupLoginBanner"), delegate_(std::move(delegate))
{
    // Closing merely sets a flag; the fold happens here, and so in every banner that exists at the
    // time.
    observers_.on({closedFlag.notification, authenticatedFlag.notification}, [this] { updateCollapsedStatus(true); });
    observers_.on(UserProfileChangedNotification,
                  [this](const Notification &change) { userProfileChanged(UserProfileChange(change.info)); });
    addAction("close", [] { closedFlag.set(); });
    addAction("login", [this] { login(); });
    loadServerSideView();
    // Runs after the layout is loaded, so the label can be filled and the delegate told the
    // initial state. The class name makes plain that a constructor doesn't dispatch to subclasses.
    RZStartupLoginBanner::languageDidChange();
}

void RZStartupLoginBanner::languageDidChange()
{
    bindTexts();
    updateCollapsedStatus(false);
}

// Adds the label to the base class's fields and lists the outlets that have no member here. The
// table is static, so it is built once.
const Fields &RZStartupLoginBanner::fields() const
{
    // The delegate gives the banner its space, so the constraints needn't change.
    static const Fields table = SSVContainerView::fields().with({
        field("label", &RZStartupLoginBanner::label_),
        unusedOutlet("contentView"),
        unusedOutlet("containerView"),
        unusedOutlet("heightConstraint"),
        unusedOutlet("centerXConstraint"),
        unusedOutlet("boundingConstraints", FieldKind::List),
        unusedOutlet("rtlHelperTrailingConstraint"),
    });
    return table;
}

std::shared_ptr<UIView> RZStartupLoginBanner::makeLayout()
{
    const auto icon = labelWithCustomFont(resvanaFontWithSize(24), "ricon-deal", resvanaYellowColor());
    label_ = styledLabel(resvanaSubtitle(), resvanaGrayColor01(), 0);
    // Tied by name to the values that bindTexts sets: "labelText" here, "hideButton" for both
    // buttons below.
    declareBinding(*label_, "attributedTextKeypath", "labelText");
    const auto signIn = std::make_shared<UIButton>(UIButtonType::System);
    signIn->titleLabel()->setFont(resvanaHeader2());
    signIn->setContentEdgeInsets({12, 4, 12, 4});
    signIn->setTintColor(resvanaBrightBlueColor());
    signIn->onTap([this] { login(); });
    declareBinding(*signIn, "hiddenKeypath", "hideButton");
    const auto close = closeButton(resvanaFontWithSize(16), resvanaGrayColor());
    close->onTap([] { closedFlag.set(); });
    declareBinding(*close, "hiddenKeypath", "hideButton");
    // Only this layout sets the button, so bindTexts checks it for null.
    signInButton_ = signIn;
    for (UIView *view : std::initializer_list<UIView *>{icon.get(), signIn.get()}) {
        // Icon and button keep their natural width, which leaves the rest to the label, and long
        // texts wrap there.
        view->setContentHuggingPriority(UILayoutPriorityRequired - 1, UILayoutConstraintAxis::Horizontal);
        view->setContentCompressionResistancePriority(UILayoutPriorityRequired - 1, UILayoutConstraintAxis::Horizontal);
    }
    // The width is just below required so that it can give way when the stack view shrinks the
    // hidden close button to nothing.
    activate({(close->width() == 32).withPriority(UILayoutPriorityRequired - 1), close->height() == 44});

    const auto card = std::make_shared<UIView>();
    showAsCard(*card);
    addFillingSubview(*card, rowOf({icon, label_, signIn, close}, 8, UIStackViewAlignment::Center), {10, 14, 10, 6});
    activate({card->height() >= 64});
    return card;
}

void RZStartupLoginBanner::login()
{
    if (const auto delegate = delegate_.lock())
        delegate->startupLoginBannerDidTapLogin(*this);
}

bool RZStartupLoginBanner::wasClosedByTheUser()
{
    return closedFlag.isSet();
}

// Also catches a user who was signed in before the flag existed. It uses store and not set:
// shouldCollapse calls this, and a notification would start updateCollapsedStatus again in the
// middle of its own run.
bool RZStartupLoginBanner::wasEverAuthenticated()
{
    if (!authenticatedFlag.isSet() && RZUserProfileService::instance().isAuthenticated())
        authenticatedFlag.store();
    return authenticatedFlag.isSet();
}

// Texts

void RZStartupLoginBanner::setPercent(int percent)
{
    // Appears in the text only while there is no greeting.
    percent_ = percent;
    bindTexts();
}

QString RZStartupLoginBanner::labelMarkup() const
{
    if (greeting_ == Greeting::None)
        return translatedStringForTag("ios_sign_in_to_save_up_to", percent_);
    QString name;
    // The private display name wins over the full name; without a profile or with both empty, the
    // greeting goes without a name.
    if (const auto &profile = RZUserProfileService::instance().userProfile())
        name = profile->privateDisplayName.isEmpty() ? profile->fullName() : profile->privateDisplayName;
    if (name.isEmpty())
        return translatedStringForTag("ios_search_login_success_without_name");
    // The name is escaped because bindTexts passes the result on as markup, where special
    // characters in a name could be taken for formatting.
    return translatedStringForTag("ios_search_login_success_with_name")
        .replace("{user_name}", RZAttributedStringProvider::escapeString(name));
}

void RZStartupLoginBanner::bindTexts()
{
    // Without a label in the layout, the default subtitle font is used.
    const UIFont font = label_ ? label_->font() : resvanaSubtitle();
    boundObjects()->set("labelText", RZAttributedStringProvider::attributedStringForTag(labelMarkup(), font));
    // Both buttons are hidden from the start of the greeting, when there is nothing left to sign
    // in to.
    boundObjects()->set("hideButton", greeting_ != Greeting::None);
    if (signInButton_)
        showTranslation(*signInButton_, "ios_wish_lists_sign_in_cta");
    // The values set above reach the views only through this call.
    rebindProperties();
}

// Greeting and folding

void RZStartupLoginBanner::userProfileChanged(const UserProfileChange &change)
{
    if (!change.isSignedIn) {
        if (greeting_ != Greeting::None)
            bindTexts(); // removes the user's name
        return;
    }
    // The greeting starts first, so that the flag's notification doesn't fold the banner.
    if (change.hasSignedIn() && !isCollapsed_)
        showWelcomeMessage();
    // If no greeting was started, the notification from this call folds the banner.
    authenticatedFlag.set();
}

void RZStartupLoginBanner::showWelcomeMessage()
{
    greeting_ = Greeting::Showing;
    bindTexts();
    welcomeMessageTimer_ = Clock::after(3, [this] {
        // Over and not None, so that the text doesn't jump back to the sign-in offer while the
        // banner folds.
        greeting_ = Greeting::Over;
        updateCollapsedStatus(true);
    });
}

bool RZStartupLoginBanner::shouldCollapse() const
{
    // A past sign-in folds the banner except while the greeting shows; closing it folds it even
    // then.
    if ((wasEverAuthenticated() && greeting_ != Greeting::Showing) || wasClosedByTheUser())
        return true;
    // Right-to-left languages fold it on tablets, and on phones unless the experiment says
    // otherwise. The experiment is asked only when the earlier checks haven't decided.
    return RZSettings::shared()->isRTL()
        && (Device::isTablet() || !trackVariant("ios_uf_funnel_sign_in_banner_rtl_iphone"));
}

// Works out the folded state again and shows it. Without animation, fold runs even if nothing
// changed, so the delegate hears the initial state; with animation, an unchanged state ends early.
void RZStartupLoginBanner::updateCollapsedStatus(bool animated)
{
    const bool wasCollapsed = std::exchange(isCollapsed_, shouldCollapse());
    if (!animated)
        return fold();
    if (wasCollapsed == isCollapsed_)
        return;
    // The unused bool is there so that this can serve as the completion handler of the slide
    // below.
    const auto animateFold = guarded(this, [this](bool) { UIView::animate(0.3, [this] { fold(); }); });
    // Unfolding, and folding after a greeting, just fade; only a banner folded without a greeting
    // slides out first.
    if (!isCollapsed_ || greeting_ != Greeting::None)
        return animateFold(true);
    const auto slideOut = [this] {
        // Moves the banner left by its right edge in window coordinates: an edge at 360 gives a
        // shift of -360, which puts the banner just outside the window.
        setTransform(QTransform::fromTranslate(-convertRectTo(bounds(), nullptr).right(), 0));
    };
    UIView::animate({.duration = 0.2, .curve = CAMediaTimingFunction::easeIn()}, slideOut, animateFold);
}

// Applies isCollapsed_ to the view. The delegate gives up or restores the space, within the same
// animation if there is one.
void RZStartupLoginBanner::fold()
{
    setAlpha(isCollapsed_ ? 0 : 1);
    if (delegate_)
        delegate_->startupLoginBannerDidBecomeVisible(*this, !isCollapsed_);
}
