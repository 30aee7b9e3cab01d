/*
 * Decides what a tap on a heart does and builds the popover for it. toggleFavorite() changes the
 * place at once for a signed-in user and otherwise calls presentFavoritesMenu(), which gives the
 * menu its four callbacks; their work continues from the screen below. The menu builds three sets
 * of views, of which viewDidLoad() shows one: the sign-in invitation, the actions or the start
 * invitation. A place chosen before the sign-in is kept in the subject and added afterwards.
 */
#include "iPhoneUI/ViewControllers/Discovery/Favorites/FavoritesMenuViewController.h"

#include "Core/Discovery/DestinationFavorites.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Tracking/GoogleAnalyticsHelper.h"
#include "Platform/Views/Arrangement.h"
#include "UI/DesignSystem/Buttons/RUIButton.h"
#include "UI/DesignSystem/Labels/LabelStyles.h"
#include "UI/DesignSystem/Labels/TranslatedText.h"
#include "UI/DesignSystem/ResvanaColors.h"
#include "UI/DesignSystem/ResvanaFonts.h"
#include "UI/Navigation/Router.h"
#include "UI/Navigation/Routes/AccountRoutes.h"
#include "UI/Navigation/Routes/DiscoveryRoutes.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Popovers/RZPopoverViewController.h"

static constexpr double menuWidth = 264, menuMargin = 16;

// The button keeps a reference to action, not a copy, so the function has to live as long as the
// button and may still be replaced later. The callbacks passed here are members of the controller;
// a lambda passed directly would be gone before the first tap.
static std::shared_ptr<RUIButton> menuButton(const TranslationTag &title, RUIButtonStyle style,
                                             const std::function<void()> &action)
{
    auto button = std::make_shared<RUIButton>(style);
    showTranslation(*button, title);
    button->onTap([&action] { action(); });
    return button;
}

static std::shared_ptr<UIView> invitation(const TranslationTag &title, const QString &message,
                                          const std::shared_ptr<UIView> &button)
{
    const auto heading = centeredLabel(title, resvanaTitleMedium(), resvanaGrayColor01());
    heading->setAccessibilityTraits(TraitHeader);
    return columnOf({heading, centeredLabel(message, resvanaBody(), resvanaGrayColor()), button}, 10);
}

FavoritesMenuViewController::FavoritesMenuViewController(FavoritesMenuSubject subject) : subject_(std::move(subject)) {}

void FavoritesMenuViewController::viewDidLoad()
{
    view()->setBackgroundColor(Qt::white);
    addSet(Actions, makeActions());
    addSet(SignInInvitation,
           invitation("ios_dest_recommend_favorites_sign_in_cta_title"_tag,
                      translatedStringForTag("ios_dest_recommend_favorites_sign_in_cta_message"),
                      menuButton("ios_dest_recommend_favorites_sign_in_cta"_tag, RUIButtonStylePrimary, signIn)));
    const QString start = subject_.theme.isEmpty()
        ? translatedStringForTag("ios_dest_recommend_favorites_subtitle")
        : translatedStringForTag("ios_dest_recommend_favorites_start_cta_message", subject_.theme);
    addSet(StartInvitation,
           invitation("ios_dest_recommend_favorites_start_cta_title"_tag, start,
                      menuButton("ios_dest_recommend_favorites_start_cta"_tag, RUIButtonStylePrimary, findPlaces)));

    const DestinationFavorites &favorites = *DestinationFavorites::instance();
    // With a place there is something to add or remove even if the list is empty; without one, the
    // actions are useful only if there are favourites to view.
    const bool hasActions = subject_.place || !favorites.favorites().empty();
    switcher_.setCurrentSet(!favorites.isSignedIn() ? SignInInvitation : hasActions ? Actions : StartInvitation);
}

// Pins the content at the top and sides, 264 - 2 * 16 = 232 wide. The bottom goes to the switcher
// instead, because the sets can differ in height and all sit in the same view: only the current
// one should set the view's height.
void FavoritesMenuViewController::addSet(Set set, const std::shared_ptr<UIView> &content)
{
    addConstrainedSubviews(*view(), {content});
    activate({
        content->leading() == view()->leading() + menuMargin,
        content->width() == menuWidth - 2 * menuMargin,
        content->top() == view()->top() + menuMargin,
    });
    switcher_.setViews(set, {content});
    switcher_.setConstraints(set, {content->bottom() == view()->bottom() - menuMargin});
}

std::shared_ptr<UIView> FavoritesMenuViewController::makeActions()
{
    std::vector<std::shared_ptr<UIView>> buttons;
    if (subject_.place) {
        // The wording is settled when the menu is made; changeFavorite() looks at the list again
        // when the button is tapped.
        const bool isFavorite = DestinationFavorites::instance()->contains(subject_.place->ufiWithType());
        buttons.push_back(menuButton(
            isFavorite ? "ios_dest_recommend_remove_from_favorites"_tag : "ios_dest_recommend_add_to_favorites"_tag,
            isFavorite ? RUIButtonStylePrimaryOutlined : RUIButtonStylePrimary, toggleFavorite));
    }
    buttons.push_back(
        menuButton("ios_dest_recommend_view_favorites"_tag, RUIButtonStyleTertiaryRegular, viewFavorites));
    return columnOf(buttons, 8);
}

// The width is fixed at 264 and the height of 0 is only a weak wish, so the result is the lowest
// height that holds the current set.
QSizeF FavoritesMenuViewController::fittingSize()
{
    return view()->systemLayoutSizeFitting({menuWidth, 0}, UILayoutPriorityRequired, UILayoutPriorityFittingSizeLevel);
}

void FavoritesMenuViewController::textSizeDidChange()
{
    if (RZPopoverViewController *popover = rzPopoverViewController(*this))
        popover->setDesiredContentSize(fittingSize(), false);
}

// Opening

static void reportFavoriteFailure(const Error &error)
{
    if (error)
        showError(error);
}

static void changeFavorite(const FavoritesMenuSubject &subject)
{
    DestinationFavorites &favorites = *DestinationFavorites::instance();
    // Read before the change, as it decides both the call and the name of the tracked event. The
    // subject must have a place.
    const bool isFavorite = favorites.contains(subject.place->ufiWithType());
    if (isFavorite)
        favorites.remove(subject.place->ufiWithType(), reportFavoriteFailure);
    else
        favorites.add(*subject.place, subject.photo, reportFavoriteFailure);
    GoogleAnalyticsHelper::trackEvent(isFavorite ? "Remove favourite" : "Add favourite", "Destination Discovery",
                                      QString::number(subject.place->ID()));
}

// The place that the user wanted to save is added after the sign-in.
static void signInForFavorites(UIViewController &from, const FavoritesMenuSubject &subject)
{
    open(from, SignInRoute{.finished = guarded(&from, [&from, subject](bool isSignedIn) {
                               from.dismissViewController(true);
                               // changeFavorite() toggles, so a place that is already a favourite
                               // of the account must not reach it: it would be removed.
                               if (isSignedIn && subject.place
                                   && !DestinationFavorites::instance()->contains(subject.place->ufiWithType()))
                                   changeFavorite(subject);
                           })});
}

void presentFavoritesMenu(UIViewController &from, const std::shared_ptr<UIView> &heart,
                          const FavoritesMenuSubject &subject)
{
    // Passes the work to the dismissal as its completion, so that a next screen isn't opened while
    // the popover is still up. next is copied, since it runs after this function has returned.
    const auto closing = [&from](std::function<void()> next) {
        return guarded(&from, [&from, next] { from.dismissViewController(true, next); });
    };
    presentScreen(from, [&] {
        const auto menu = std::make_shared<FavoritesMenuViewController>(subject);
        menu->toggleFavorite = closing([subject] { changeFavorite(subject); });
        menu->viewFavorites = closing(guarded(&from, [&from] { open(from, DestinationFavoritesRoute{}); }));
        menu->signIn = closing(guarded(&from, [&from, subject] { signInForFavorites(from, subject); }));
        menu->findPlaces = closing([] {});
        const auto popover = std::make_shared<RZPopoverViewController>(menu);
        popover->setSourceView(heart);
        popover->setSourceRect(heart->bounds());
        popover->setDesiredContentSize(menu->fittingSize(), false);
        return popover;
    });
}

void toggleFavorite(UIViewController &from, const std::shared_ptr<UIView> &heart, const FavoritesMenuSubject &subject)
{
    if (DestinationFavorites::instance()->isSignedIn())
        changeFavorite(subject);
    else
        presentFavoritesMenu(from, heart, subject);
}
