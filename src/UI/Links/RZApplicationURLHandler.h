#pragma once

#include "Core/Links/DeepLink.h"
#include "Core/Localization/TranslationTag.h"
#include "Core/Support/LoadingToken.h"
#include "Platform/Foundation/Object.h"
#include "Platform/Foundation/RequestHandle.h"

class Location;

// Opens links: those of the application's own scheme, and those to our websites. Main thread only.
class RZApplicationURLHandler : public Object
{
public:
    static const std::shared_ptr<RZApplicationURLHandler> &shared();

    // Returns false if the link isn't for the application. An invalid one is answered with a message. While a loading
    // sheet covers the application, such as that of a reservation being sent, the link waits.
    bool handleLaunchURL(const QUrl &url);

private:
    using DestinationFound = std::function<void(const std::shared_ptr<const Location> &)>;
    struct PendingSignIn
    {
        SignInLink link;
        bool isConfirmed = false;
    };

    void openUniversalLink(const QUrl &url);
    void openDeepLink(const QUrl &url);
    void open(const HotelLink &link);
    void open(const DestinationPickerLink &link);
    void open(const SearchResultsLink &link);
    void open(const LandingPageLink &link) { presentUFILandingPageWithParameters(link); }
    void open(const ReservationLink &link);
    void open(const SignInLink &link);
    void presentUFILandingPageWithParameters(const LandingPageLink &link);

    void findDestination(const UfiWithType &place, const DestinationFound &found);
    void signIn(const std::shared_ptr<PendingSignIn> &pending);
    void showLoading();
    void cancel();

    RequestHandle request_;
    LoadingToken loading_;
    Subscription waiting_;
    std::weak_ptr<const PendingSignIn> pendingSignIn_; // owned by its question, and then by its login
};

// For a link that nothing here can open.
void showInvalidLink(TranslationTag message = "link_invalid_message"_tag);
