/*
 * Turns a link into a screen. handleLaunchURL() turns foreign links away and has universal ones
 * decoded by the backend into deep links; openDeepLink() parses those, and std::visit picks the
 * open() for the type of link. The handler works on one link at a time: waiting_, request_ and
 * loading_ belong to the latest, and cancel() clears them before the next. A sign-in outlives
 * this, through pendingSignIn_. Links to search results and landing pages look up their place
 * before any screen is closed.
 */
#include "UI/Links/RZApplicationURLHandler.h"

#include "Core/Account/RZUserProfileService.h"
#include "Core/DataModel/Reservation/Resvana.h"
#include "Core/Links/LinkedDestination.h"
#include "Core/Links/UniversalLink.h"
#include "Core/Localization/TranslatedStrings.h"
#include "Core/Networking/RZMobileBackendService.h"
#include "Core/Networking/Requests/Content/RZKDecodeUniversalLinkRequestConfig.h"
#include "Core/Reserving/Submission/ResvanaSubmission.h"
#include "Core/Support/ApplicationServices.h"
#include "Core/Tracking/DeepLinkingAffiliate.h"
#include "Platform/Foundation/Clock.h"
#include "Platform/Foundation/Singletons.h"
#include "Platform/Views/UIApplication.h"
#include "UI/Links/OpenReservation.h"
#include "UI/Navigation/RZUIOpener.h"
#include "UI/Navigation/Routes/HotelRoutes.h"
#include "UI/Navigation/Routes/SearchRoutes.h"
#include "UI/Navigation/StartSearch.h"
#include "UI/Presentation/Alerts/ErrorAlerts.h"
#include "UI/Presentation/Alerts/QuickAlerts.h"

const std::shared_ptr<RZApplicationURLHandler> &RZApplicationURLHandler::shared()
{
    return singleton([] { return std::make_shared<RZApplicationURLHandler>(); });
}

bool RZApplicationURLHandler::handleLaunchURL(const QUrl &url)
{
    const bool isUniversal = isUniversalLink(url);
    if (!isUniversal && url.scheme() != applicationScheme)
        return false;
    // Comes before the check below, or the sheet of the previous link would make this one wait for
    // it.
    cancel();
    // A reservation on its way continues without its form. After it, the link would close the confirmation at once.
    if (ApplicationServices::shared().isLoading() && !ResvanaSubmission::instance().isSubmitting()) {
        constexpr double secondsBetweenAttempts = 0.5;
        // Starts over with the whole check, so it repeats every half second until the sheet is
        // gone. A newer link ends this wait through cancel() and takes its place.
        waiting_ = Clock::after(secondsBetweenAttempts, [this, url] { handleLaunchURL(url); });
        return true;
    }
    isUniversal ? openUniversalLink(url) : openDeepLink(url);
    return true;
}

// Also runs when the user cancels the sheet. A login that has started isn't stopped, which is why
// open(const SignInLink &) may find one pending.
void RZApplicationURLHandler::cancel()
{
    waiting_.end();
    request_.cancel();
    loading_.hide();
}

void RZApplicationURLHandler::showLoading()
{
    loading_ = ApplicationServices::shared().showLoading(translatedStringForTag("please_wait"),
                                                         guarded(this, [this] { cancel(); }));
}

void showInvalidLink(TranslationTag message)
{
    showMessage(translatedStringForTag(message), translatedStringForTag("link_invalid_title"));
}

void RZApplicationURLHandler::openDeepLink(const QUrl &url)
{
    // Stored before the link is parsed, so it is kept even if the link turns out to be invalid.
    if (const auto affiliate = DeepLinkingAffiliate::ofLink(url); affiliate.isValid())
        affiliate.store();
    if (const auto link = parseDeepLink(url))
        std::visit([this](const auto &screen) { open(screen); }, *link);
    else
        showInvalidLink();
}

void RZApplicationURLHandler::openUniversalLink(const QUrl &url)
{
    showLoading();
    const RZKDecodeUniversalLinkRequestConfig request(url.toString(QUrl::FullyEncoded));
    request_ = backend().send(request, [this, url](const QVariant &response, const Error &error) {
        loading_.hide();
        if (error)
            showError(error);
        else if (const QUrl link = linkFromUniversalLink(response.toMap()); parseDeepLink(link))
            openDeepLink(link);
        else // a page that only the website has
            UIApplication::shared().openURL(url);
    });
}

// Screens

static void applyToSearch(const LinkedStay &linked)
{
    // Changes the search in place, and only where the link says something. With guests but no
    // check-in, the dates stay as they are, the guests are replaced and the form is reset; an
    // empty stay leaves even the form alone.
    Resvana &stay = *Resvana::currentResvana();
    if (linked.checkin.isValid())
        stay.setDates(linked.checkin, linked.checkout);
    if (linked.guests)
        stay.setGuestInfo(*linked.guests);
    if (StartSearch *form = RZUI::shared().startSearch(); form && linked != LinkedStay())
        form->reset();
}

void RZApplicationURLHandler::open(const HotelLink &link)
{
    RZUI::shared().closeScreens([link] {
        applyToSearch(link.stay);
        RZUIOpener::openFromHomePage(HotelWithIDRoute{link.hotelID, link.followUp});
    });
}

void RZApplicationURLHandler::open(const DestinationPickerLink &link)
{
    RZUI::shared().closeScreens([text = link.text] { RZUI::shared().openDestinationPicker(text); });
}

void RZApplicationURLHandler::open(const SearchResultsLink &link)
{
    // The search and the open screens change only once the place is known, so a cancelled or
    // failed lookup leaves both as they were.
    findDestination(link.destination, [stay = link.stay](const auto &place) {
        RZUI::shared().closeScreens([stay, place] {
            applyToSearch(stay);
            RZUI::shared().openSearchResults(place);
        });
    });
}

// Unlike the links to hotels and search results, this one leaves the dates and guests of the
// current search alone.
void RZApplicationURLHandler::presentUFILandingPageWithParameters(const LandingPageLink &link)
{
    findDestination(link.destination, [](const auto &place) {
        RZUI::shared().closeScreens([place] { RZUIOpener::openFromHomePage(LandingPageRoute{place}); });
    });
}

void RZApplicationURLHandler::findDestination(const UfiWithType &place, const DestinationFound &found)
{
    showLoading();
    // Kept in request_, so that cancel() can stop the lookup. No error and no destination means
    // that the place is unknown.
    request_ = findLinkedDestination(place, [this, found](const auto &destination, const Error &error) {
        loading_.hide();
        if (error)
            showError(error);
        else if (destination)
            found(destination);
        else
            showInvalidLink("link_unknown_place_message"_tag);
    });
}

// findReservation() shows a sheet of its own, which cancel() doesn't hide.
void RZApplicationURLHandler::open(const ReservationLink &link)
{
    if (link.isForManaging)
        openManageReservation(link.number, link.pin);
    else
        openResvanaConfirmation(link.number, link.pin);
}

// Signing in

static QString withEmail(TranslationTag text)
{
    return withValues(translatedStringForTag(text), RZUserProfileService::instance().authEmail());
}

void RZApplicationURLHandler::open(const SignInLink &link)
{
    if (RZUserProfileService::instance().isAuthenticated())
        return showMessage(withEmail("link_already_signed_in"_tag));
    // A second login would cancel the first one, which has used up the password.
    if (const auto pending = pendingSignIn_.lock(); pending && pending->link == link) {
        if (pending->isConfirmed)
            showLoading(); // handleLaunchURL() has just hidden it
        // Either the question is still open, or the login is running and will answer by itself.
        return;
    }
    const auto pending = std::make_shared<PendingSignIn>(PendingSignIn{link});
    // Weak: if the user declines, nothing owns it any more, and the same link asks again.
    pendingSignIn_ = pending;
    // Otherwise any page could sign the user in to another user's account, and collect what they then enter.
    showConfirmation(translatedStringForTag("link_sign_in_message"), translatedStringForTag("link_sign_in_title"),
                     guarded(this, [this, pending] { signIn(pending); }));
}

void RZApplicationURLHandler::signIn(const std::shared_ptr<PendingSignIn> &pending)
{
    // Checked again, as the user may have signed in while the question was open.
    if (RZUserProfileService::instance().isAuthenticated())
        return showMessage(withEmail("link_already_signed_in"_tag));
    pending->isConfirmed = true;
    showLoading();
    // Holding `pending` until the login ends lets the same link be recognized meanwhile. A
    // cancelled login gets no message.
    const auto finish = guarded(this, [this, pending](const Error &error) {
        loading_.hide();
        if (!error)
            showMessage(withEmail("link_signed_in"_tag));
        else if (!isLoginError(error, LoginError::Cancelled))
            showMessage(translatedStringForTag("link_sign_in_failed_message"),
                        translatedStringForTag("login_failed_title"));
    });
    RZUserProfileService::instance().loginWithOneTimePasswordId(pending->link.id, pending->link.token, finish);
}
